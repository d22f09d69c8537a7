namespace Velundra.Games.Cooking.Jelly;

/// <summary>Puts the ingredients in their places, and carries the child's choices from step to step.</summary>
public sealed class JellyGame_SpawnIngredients : Component
{
    public const int Gumdrop = 2;

    private const int FirstPacket = 3;
    private const int Packets = 4;
    private const int FridgePlaces = 6;
    private const int CupboardPlaces = 2;
    private const int SeenInGlass = 9;

    /// <summary>The bowl, seen from above, fits so into the standing jelly.</summary>
    private static readonly Vector2 JellyMiddle = new(0, 1.72f);
    private const float JellyRadius = 1.42f;
    private const float JellySize = 0.62f;

    /// <summary>Pineapples are larger than the others.</summary>
    private const int Large = 1;

    private int spawnRound;

    /// <summary>Three ingredients, then the packet, as they lie on the tray.</summary>
    [NotInScene]
    public List<int> selectedIngredients { get; set; } = [];

    /// <summary>Pieces of each ingredient in the bowl, in the order of the chopping board.</summary>
    [NotInScene]
    public Dictionary<int, int> sliceCountPerIngredient { get; } = [];

    /// <summary>What the child laid into the bowl, and where.</summary>
    [NotInScene]
    public List<LaidPiece> Laid { get; } = [];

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
        Laid.Clear();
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

    /// <summary>The finished jelly shows every piece where the child laid it, seen from the front.</summary>
    public void DesignFinalJelly(JellyGame_TaskManager step)
    {
        var body = step.jelly!.Children[1];
        foreach (var piece in Laid)
        {
            var point = step.jellyPoint!.Copy(body);
            point.LocalPosition = JellyMiddle + piece.Place * JellyRadius;
            point.LocalAngle = piece.Angle;
            point.LocalScale = new Vector2(piece.Size * JellySize);
            point.Need<SpriteRenderer>().Picture = point.Need<SpriteMask>().Picture = piece.Picture;
            body.Need<Wobble>().Carry(point);
            step.jellyPoints.Add(point);
        }
    }

    /// <summary>Through the glass of a dish the same pieces are seen from the side, the nearest in front.</summary>
    public void FillDishes(params IEnumerable<SceneObject> dishes)
    {
        foreach (var dish in dishes)
        {
            foreach (var piece in Laid.OrderByDescending(piece => piece.Place.Y).TakeLast(SeenInGlass))
            {
                var seen = new SceneObject("Piece", dish) { LocalAngle = piece.Angle, LocalScale = new Vector2(piece.Size * 0.5f) };
                seen.LocalPosition = new Vector2(piece.Place.X * 1.15f, -0.12f + piece.Place.Y * 0.16f);
                var sprite = seen.Add<SpriteRenderer>();
                (sprite.Picture, sprite.Order, sprite.Alpha) = (piece.Picture, 4, 0.68f);
            }
        }
    }

    private IEnumerator<Wait> SpawnFirstRound(JellyGame_TaskManager step)
    {
        spawnRound = 1;
        step.refrigeratorDoor!.Enabled = true;
        VoiceLineBank.Instance?.PlaySFX("DoorOpen");
        yield return Wait.Seconds(0.5f);
        Spawn(step, step.fridgeIngredients, step.leftSlots!, 0, FridgePlaces);
        Spawn(step, step.cupboardIngredients[..^Packets], step.rightSlots!, 0, CupboardPlaces);
    }

    private IEnumerator<Wait> SpawnPackets(JellyGame_TaskManager step)
    {
        yield return Wait.Seconds(0.3f);
        foreach (var item in step.spwanParent!.Children.ToArray())
        {
            // Also out of the hand of whoever still holds one.
            item.Need<JellyGame_IngredientDrag>().Enabled = false;
            Run(PopFloatAndDespawn(item, 1.2f, 0.3f, 0.3f));
        }
        yield return Wait.Seconds(0.6f);
        foreach (var door in step.cupboardDoors)
        {
            door.Enabled = true;
            VoiceLineBank.Instance?.PlaySFX("DoorOpen");
        }
        yield return Wait.Seconds(0.5f);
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
