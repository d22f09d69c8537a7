namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>Some rest on the deck from the start, others hang beside the tower, which can lean on them.</summary>
public sealed class SideBlocks : Component
{
    private const float Aside = 2.4f;

    public List<SceneObject> defaultBlock = [];
    public List<SceneObject> defaultBlockPos = [];

    /// <summary>The latest block beside the tower.</summary>
    public SceneObject assistBlock = null!;

    private int blockSkipped;
    private float blockPosY;

    /// <param name="highestY">The top of the tower.</param>
    public void GrowWith(float highestY)
    {
        blockPosY += 3;
        if (assistBlock.Position.Y - highestY > 5)
        {
            return;
        }
        if (blockSkipped < 3 && Chance.OneIn(2))
        {
            blockSkipped++;
            return;
        }
        blockSkipped = 0;
        var side = assistBlock.Position.X < 0 ? Aside : -Aside;
        assistBlock = Chance.Pick(defaultBlock).Copy(null, new Vector2(side, blockPosY));
        Hang(assistBlock);
    }

    protected override void OnStart()
    {
        blockPosY = assistBlock.Position.Y;
        Hang(assistBlock);
        var places = defaultBlockPos.ToList();
        places.Shuffle();
        foreach (var place in places.Take(Chance.Range(0, 3)))
        {
            Chance.Pick(defaultBlock).Copy(null, place.Position);
        }
    }

    /// <summary>What doesn't stand on the deck hangs on ropes.</summary>
    private static void Hang(SceneObject block) => block.Child("Cable").Switch(true);
}
