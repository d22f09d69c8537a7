namespace Velundra.Games.Skill.Shadows;

/// <summary>Lays out a stage: foods on the cart, their shadows on the cloth, and some foods that only stand there.</summary>
public sealed class RandomiseFood2B : Component
{
    /// <summary>All foods; each has a tag of its own.</summary>
    public List<SceneObject> foods = [];

    /// <summary>What a shadow is, and what only stands there.</summary>
    public SceneObject shade = null!;
    public SceneObject plain = null!;

    /// <summary>For a shadow that walks.</summary>
    public SceneObject legs = null!;

    public List<SceneObject> whiteSpawnPoints = [];
    public List<SceneObject> blackSpawnPoints = [];
    public List<SceneObject> realOnesSpawnPoints = [];

    private readonly List<SceneObject> laidOut = [];

    /// <summary>Pairs of the next stage: who was quick gets more.</summary>
    public static int WhiteCount(float seconds) => seconds switch { < 10 => 4, < 20 => 3, < 30 => 2, _ => 1 };

    /// <returns>Each food with its shadow.</returns>
    public List<(MoveSystem Food, DropPlace Shadow)> ResetGame(int stage, int count)
    {
        var pairs = new List<(MoveSystem, DropPlace)>();
        var chosen = Deck.Draw("Shadows", foods, count + realOnesSpawnPoints.Count);
        // Few stand in the middle.
        var whites = Middle(whiteSpawnPoints, count);
        var blacks = Middle(blackSpawnPoints, count);
        blacks.Shuffle();
        for (var i = 0; i < count; i++)
        {
            var food = chosen[i].Copy<MoveSystem>(null, whites[i]);
            food.Need<ComeIn>().delay = 0.1f + i * 0.12f;
            var shadow = shade.Copy<Shade>(null, blacks[i]);
            var tilt = stage is 1 or 4 ? Chance.Range(35f, 75f) * (i % 2 * 2 - 1) : 0;
            shadow.Cast(chosen[i], tilt, stage == 3 ? 1.25f : 1, stage is 2 or 4 ? 0.34f : 0);
            if (stage == 1 && i == 0 && Plays.Bring(2))
            {
                shadow.Walk(legs);
            }
            pairs.Add((food, shadow.Need<DropPlace>()));
            laidOut.Add(shadow.Object);
        }
        for (var i = 0; i < realOnesSpawnPoints.Count; i++)
        {
            var thing = plain.Copy<SpriteRenderer>(null, realOnesSpawnPoints[i].Position);
            thing.Picture = chosen[count + i].Need<SpriteRenderer>().Picture;
            thing.Need<Called>().voice = chosen[count + i].Need<Called>().voice;
            laidOut.Add(thing.Object);
        }
        return pairs;
    }

    public void DestroyExistingObjects()
    {
        foreach (var thing in laidOut)
        {
            thing.Destroy();
        }
        laidOut.Clear();
    }

    private static List<Vector2> Middle(List<SceneObject> places, int count)
    {
        var chosen = places.Skip((places.Count - count) / 2).Take(count).ToList();
        var aside = places.Average(place => place.Position.X) - chosen.Average(place => place.Position.X);
        return chosen.ConvertAll(place => place.Position + new Vector2(aside, 0));
    }
}
