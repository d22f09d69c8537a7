namespace Velundra.Games.Art.Runner;

/// <summary>
/// Lays out the way over the roofs: a piece with a letter for each letter of the words, mixed with others, and the finish behind
/// them. Whoever misses a letter gets another piece before the finish.
/// </summary>
public sealed class ZumiRunnerWorldGeneration : Component
{
    public float chunkLength = 12;

    /// <summary>Pieces without a letter.</summary>
    public int nonWordedChunkCount = 6;

    /// <summary>So many letters come again.</summary>
    public int wordedChunkCount = 6;

    /// <summary>Templates.</summary>
    public List<SceneObject> wordedChuncks = [];
    public List<SceneObject> chunkVariants = [];

    /// <summary>What may stand on the roofs.</summary>
    public List<RandomProp> props = [];

    /// <summary>Stands in the scene and is moved to its place.</summary>
    public SceneObject endingChunk = null!;

    /// <summary>Where the way begins, far behind the runner, and how long the finish is.</summary>
    public float begin = -36;
    public float endLength = 30;

    private readonly List<SceneObject> generatedChunVariants = [];
    private readonly List<SceneObject> ground = [];
    private float chunkStartPos;

    /// <param name="letters">So many pieces have one.</param>
    public void GenerateWorld(int letters)
    {
        chunkStartPos = chunkLength;
        // There the hand shows how one hops: who doesn't know it needn't wait long.
        Generate("Runner.first", wordedChuncks.FindAll(piece => piece.Need<ZumiRunnerChunk>().hop != Vector2.Zero));
        letters--;
        var plain = nonWordedChunkCount;
        while (letters + plain > 0)
        {
            if (letters > 0 && (plain == 0 || Chance.Range(0, letters + plain) < letters))
            {
                letters--;
                GenerateWordedChunck();
            }
            else
            {
                plain--;
                GenerateNonWordedChunck();
            }
        }
        GenerateEndingChunk();
    }

    /// <summary>
    /// A letter was missed: soon another one comes, in the first piece without a letter that nobody sees yet, or in one more
    /// before the finish. When the finish is in view, it stays.
    /// </summary>
    public void Again()
    {
        var seen = Camera.Main.Position.X + Camera.Main.HalfWidth;
        if (wordedChunkCount <= 0 || endingChunk.Position.X < seen)
        {
            return;
        }
        wordedChunkCount--;
        var next = generatedChunVariants.FindIndex(piece => piece.Position.X > seen && piece.Need<ZumiRunnerChunk>().Letter is null);
        if (next < 0)
        {
            GenerateWordedChunck();
            GenerateEndingChunk();
            return;
        }
        var plain = generatedChunVariants[next];
        generatedChunVariants[next] = Make("Runner.worded", wordedChuncks, plain.Position.X);
        plain.Destroy();
        LayGround();
    }

    /// <summary>The piece on which this place lies.</summary>
    public ZumiRunnerChunk? At(float x)
    {
        var piece = (int)MathF.Floor(x / chunkLength) - 1;
        return generatedChunVariants.ElementAtOrDefault(piece)?.Get<ZumiRunnerChunk>();
    }

    private void GenerateWordedChunck() => Generate("Runner.worded", wordedChuncks);

    private void GenerateNonWordedChunck() => Generate("Runner.plain", chunkVariants);

    private void Generate(string deck, List<SceneObject> templates)
    {
        generatedChunVariants.Add(Make(deck, templates, chunkStartPos));
        chunkStartPos += chunkLength;
    }

    private SceneObject Make(string deck, List<SceneObject> templates, float at)
    {
        var piece = Deck.Draw(deck, templates).Copy(null, new Vector2(at, 0));
        foreach (var place in piece.GetBelow<ZumiRunnerRandomProps>())
        {
            place.Put(props);
        }
        return piece;
    }

    private void GenerateEndingChunk()
    {
        endingChunk.Position = new Vector2(chunkStartPos, 0);
        endingChunk.ActiveSelf = true;
        LayGround();
    }

    /// <summary>One floor from alley to alley, so that nobody stumbles over the joints of the pieces.</summary>
    private void LayGround()
    {
        foreach (var floor in ground)
        {
            floor.Destroy();
        }
        ground.Clear();
        var from = begin;
        foreach (var piece in generatedChunVariants)
        {
            if (piece.Need<ZumiRunnerChunk>().gap is var gap && gap.Y > gap.X)
            {
                Lay(from, piece.Position.X + gap.X);
                from = piece.Position.X + gap.Y;
            }
        }
        Lay(from, chunkStartPos + endLength);
    }

    private void Lay(float from, float to)
    {
        const float Thick = 4;
        var floor = new SceneObject("Floor") { Layer = 1, Position = new Vector2((from + to) / 2, -Thick / 2) };
        floor.Add(new BoxCollider { Size = new Vector2(to - from, Thick) });
        ground.Add(floor);
    }
}
