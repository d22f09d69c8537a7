using Velundra.Games.Cooking.Common;
using Velundra.Kit;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>Puts the ingredients in their places, and carries the child's choices from step to step.</summary>
public sealed class JellyGame_SpawnIngredients : Component
{
    public const int Gumdrop = 2;

    private const int FirstPacket = 3;
    private const int Packets = 4;
    private const int FridgePlaces = 6;
    private const int CupboardPlaces = 2;
    private const int PiecesInJelly = 7;

    /// <summary>Pineapples are larger than the others.</summary>
    private const int Large = 1;

    private int spawnRound;

    /// <summary>Three ingredients, then the packet, as they lie on the tray.</summary>
    [NotInScene]
    public List<int> selectedIngredients { get; set; } = [];

    /// <summary>Pieces of each ingredient in the bowl, in the order of the chopping board.</summary>
    [NotInScene]
    public Dictionary<int, int> sliceCountPerIngredient { get; } = [];

    private static JellyGame_TaskManager Step => Find.First<JellyGame_TaskManager>()!;

    public static bool IsPacket(int ingredient) => ingredient is >= FirstPacket and < FirstPacket + Packets;

    /// <summary>From red to violet, 0 to 3; null before the packet is chosen.</summary>
    public int? JellyColor =>
        selectedIngredients.Find(IsPacket) is var packet and >= FirstPacket ? packet - FirstPacket : null;

    public void SpawnRandomIngredients() => Run(spawnRound == 0 ? SpawnFirstRound(Step) : SpawnPackets(Step));

    public void SpawnSelectedIngredients()
    {
        var step = Step;
        sliceCountPerIngredient.Clear();
        for (var i = 0; i < step.choppingBoardSlots.Length; i++)
        {
            var index = selectedIngredients[i];
            var item = step.allIngredients[index].Copy(step.spwanParent, step.choppingBoardSlots[i].Position);
            item.LocalScale = new Vector2(index == Large ? 0.5f : 0.7f);
            item.Need<JellyGame_IngredientDrag>().type = itemType.design;
            // They move while the bowl stands still, and so belong after it.
            item.Need<SpriteRenderer>().Order = 7;
            sliceCountPerIngredient[index] = 0;
        }
    }

    /// <summary>The finished jelly shows seven pieces, shared out as the child laid them.</summary>
    public void DesignFinalJelly()
    {
        var step = Step;
        foreach (var (point, picture) in ShufflePoints(step).Zip(Pieces(step)))
        {
            point.Need<SpriteRenderer>().Picture = picture;
            point.Need<SpriteMask>().Picture = picture;
            point.LocalAngle = Chance.Range(0, 360);
        }
    }

    /// <summary>Through the glass of the dish some of the same pieces are seen.</summary>
    public void FillDishes(params IEnumerable<SceneObject> dishes)
    {
        var seen = Pieces(Step).ToList();
        seen.Shuffle();
        foreach (var (place, picture) in dishes.SelectMany(dish => dish.Children.Zip(seen)))
        {
            place.Need<SpriteRenderer>().Picture = picture;
        }
    }

    private static List<SceneObject> ShufflePoints(JellyGame_TaskManager step)
    {
        var points = step.jellyPoints.ToList();
        points.Shuffle();
        return points;
    }

    private IEnumerator<Wait> SpawnFirstRound(JellyGame_TaskManager step)
    {
        spawnRound = 1;
        step.refrigeratorDoor!.Enabled = true;
        VoiceLineBank.Instance?.PlaySFX("DoorOpen");
        yield return Wait.Seconds(1);
        Spawn(step, step.fridgeIngredients, step.leftSlots!, 0, FridgePlaces);
        Spawn(step, step.cupboardIngredients[..^Packets], step.rightSlots!, 0, CupboardPlaces);
    }

    private IEnumerator<Wait> SpawnPackets(JellyGame_TaskManager step)
    {
        yield return Wait.Seconds(0.5f);
        foreach (var item in step.spwanParent!.Children.ToArray())
        {
            // Also out of the hand of whoever still holds one.
            item.Need<JellyGame_IngredientDrag>().Enabled = false;
            Run(PopFloatAndDespawn(item, 1.2f, 1, 0.3f));
        }
        yield return Wait.Seconds(1);
        foreach (var door in step.cupboardDoors)
        {
            door.Enabled = true;
            VoiceLineBank.Instance?.PlaySFX("DoorOpen");
        }
        yield return Wait.Seconds(1);
        step.secondSpawnRound = true;
        Spawn(step, step.cupboardIngredients[^Packets..], step.rightSlots!, CupboardPlaces, Packets);
    }

    private static void Spawn(JellyGame_TaskManager step, SceneObject[] templates, SceneObject places, int first, int count)
    {
        var offered = templates.ToList();
        offered.Shuffle();
        for (var i = 0; i < Math.Min(count, offered.Count); i++)
        {
            offered[i].Copy(step.spwanParent, places.Children[first + i].Position);
        }
    }

    private IEnumerable<Picture?> Pieces(JellyGame_TaskManager step) =>
        from pair in Shares()
        from _ in Enumerable.Range(0, pair.Share)
        select pair.Index == Gumdrop ? Chance.Pick(step.allGumdrops) : step.allSlices[pair.Index].Need<SpriteRenderer>().Picture;

    /// <summary>Every ingredient that was used gets one place, and of the others as many as belong to its share.</summary>
    private List<(int Index, int Share)> Shares()
    {
        var used = sliceCountPerIngredient.Where(pair => pair.Value > 0).ToList();
        var total = used.Sum(pair => pair.Value);
        var free = PiecesInJelly - used.Count;
        var shares = used.ConvertAll(pair => (pair.Key, Share: 1 + (int)((float)pair.Value / total * free)));
        if (used.Count > 0)
        {
            var most = used.FindIndex(pair => pair.Value == used.Max(other => other.Value));
            shares[most] = (shares[most].Key, shares[most].Share + PiecesInJelly - shares.Sum(pair => pair.Share));
        }
        return shares;
    }

    private static IEnumerator<Wait> PopFloatAndDespawn(SceneObject thing, float pop, float floatTime, float shrinkTime)
    {
        var place = thing.Position;
        thing.StopTweens();
        yield return thing.ScaleTo(thing.LocalScale * pop, 1 / 3f).Ease(Ease.Linear);
        for (var time = 0f; time < floatTime; time += Clock.Delta)
        {
            thing.Position = place + new Vector2(0, 0.05f * MathF.Sin(6 * time));
            yield return Wait.Frame;
        }
        yield return thing.ScaleTo(0, shrinkTime).Ease(Ease.Linear);
        thing.Destroy();
    }
}
