namespace Velundra.Games.Skill.Gun;

/// <summary>The bubbles of one search: which things fly, where they come up, and how the rest bursts in the end.</summary>
public sealed partial class GunManager
{
    private const int Released = 9;

    /// <summary>With more of them, whoever pops without looking would find them as well.</summary>
    private const int MostWanted = 5;
    private const float Room = 1;

    /// <summary>A bubble that nobody looks for makes so long a gust; then the air is calm for as long.</summary>
    private const float Gust = 2.4f;

    private readonly List<Vector2> usedPositions = [];
    private double gustBegan = -2 * Gust;

    /// <summary>All bubbles whirl about, and what is looked for gets out of the way.</summary>
    public bool IsWindy => Clock.Now < gustBegan + Gust;

    public void Blow()
    {
        if (Clock.Now > gustBegan + 2 * Gust)
        {
            gustBegan = Clock.Now;
            Sounds.PlayAt(wind, Position, 0.7f);
        }
    }

    /// <summary>Lets the things rise, one after the other; sooner while the child pops whatever there is.</summary>
    private IEnumerator<Wait> LoadScenario2()
    {
        isLoadingScenario2 = true;
        usedPositions.Clear();
        taggedObjectCount = found = 0;
        Hint?.ResetValues();
        var child = new Impatience();
        foreach (var thing in Mixture())
        {
            var place = GetUniquePosition();
            yield return child.Seconds(Chance.Range(1f, 2f));
            Release(thing, place);
        }
        yield return Wait.EndOfFrame;
        owesHint = true;
        isLoadingScenario2 = false;
        if (!isResetCoroutineRunning)
        {
            Run(ResetWithDelay());
        }
    }

    private List<SceneObject> Mixture()
    {
        var wanted = Math.Min(MostWanted, (int)MathF.Ceiling(WeightedRandomRepeats() * 1.58f));
        var mixture = Enumerable.Repeat(taggedObject!, wanted).ToList();
        var others = listObjectGun.ToList();
        others.Remove(taggedObject!);
        others.Shuffle();
        mixture.AddRange(others.Take(Released - wanted));
        while (mixture.Count < Released)
        {
            mixture.Add(Chance.Pick(listObjectGun));
        }
        mixture.Shuffle();
        // Nobody waits long for the first thing to find.
        mixture.Remove(taggedObject!);
        mixture.Insert(Chance.Range(0, 2), taggedObject!);
        return mixture;
    }

    private static int WeightedRandomRepeats() => Chance.Range(0f, 1f) switch
    {
        < 0.1f => 1,
        < 0.3f => 2,
        < 0.5f => 3,
        < 0.7f => 4,
        _ => 5,
    };

    private Vector2 GetUniquePosition()
    {
        var place = Vector2.Zero;
        for (var tries = 0; tries < 5000; tries++)
        {
            place = new Vector2(Chance.Range(-8f, 4.25f), Chance.Range(-10f, -7.5f));
            if (!CheckPositionUsed(place))
            {
                break;
            }
        }
        usedPositions.Add(place);
        return place;
    }

    private bool CheckPositionUsed(Vector2 place) => usedPositions.Exists(used => Vector2.Distance(used, place) < Room);

    private void Release(SceneObject thing, Vector2 place)
    {
        var copy = thing.Copy(null, place);
        if (copy.Get<ClickableObject>() is null)
        {
            copy.Add<ClickableObject>();
        }
        (copy.Get<Body>() ?? copy.Add<Body>()).GravityScale = 0;
        var motion = copy.Get<MoveShape>() ?? copy.Add<MoveShape>();
        motion.moveSpeed = 3;
        motion.dirX = pace;
        motion.rotationSpeed = scenarioCount == 0 ? turning : tumbling;
        copy.Get<LostThing>()?.Wrap(inFront: thing == taggedObject);
        if (thing == taggedObject)
        {
            copy.Tag = Wanted;
            taggedObjectCount++;
        }
        spawnedObjects.Add(copy);
    }

    private IEnumerator<Wait> DestroyObjectsOneByOne()
    {
        foreach (var thing in spawnedObjects.Where(thing => thing.Exists()).ToArray())
        {
            if (pe is not null)
            {
                pe.Position = thing.Position;
                pe.Play();
            }
            Sounds.PlayAt(popSound, thing.Position, 0.4f, Chance.Range(0.8f, 1.3f));
            thing.Destroy();
            yield return Wait.Frame;
        }
        spawnedObjects.Clear();
    }
}
