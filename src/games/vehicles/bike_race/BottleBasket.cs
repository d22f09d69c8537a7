namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>The drinks that were won look out of the basket at the handlebar.</summary>
public sealed class BottleBasket : Component
{
    private const float Apart = 0.17f;

    /// <summary>Copied for each.</summary>
    public SceneObject bottle = null!;

    private readonly List<SceneObject> bottles = [];

    public IReadOnlyList<SceneObject> Bottles => bottles;

    public void Add(Picture? drink)
    {
        var made = bottle.Copy(Object);
        made.ActiveSelf = true;
        made.Need<SpriteRenderer>().Picture = drink;
        bottles.Add(made);
        // They move together for the new one.
        for (var i = 0; i < bottles.Count; i++)
        {
            bottles[i].LocalPosition = bottle.LocalPosition + new Vector2((i - (bottles.Count - 1) / 2f) * Math.Min(Apart, 0.6f / bottles.Count), i % 2 * 0.05f);
            bottles[i].LocalAngle = (i - (bottles.Count - 1) / 2f) * -5;
        }
        made.PunchScale(0.08f, 0.4f, 3);
    }

    /// <summary>The last one jumps out again.</summary>
    public SceneObject? Lose()
    {
        if (bottles.Count == 0)
        {
            return null;
        }
        var lost = bottles[^1];
        bottles.RemoveAt(bottles.Count - 1);
        return lost;
    }
}
