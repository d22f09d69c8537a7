using Velundra.Games.Cooking.Common;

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

    /// <summary>Every ingredient by its index; 3 to 6 are the packets.</summary>
    public SceneObject[] allIngredients = [];

    /// <summary>Three ingredients, then the packet, as they lie on the tray.</summary>
    [NotInScene]
    public List<int> selectedIngredients { get; set; } = [];

    /// <summary>Pieces of each ingredient in the bowl, in the order of the chopping board.</summary>
    [NotInScene]
    public Dictionary<int, int> sliceCountPerIngredient { get; } = [];

    /// <summary>What the child laid into the bowl, and where.</summary>
    [NotInScene]
    public List<LaidPiece> Laid { get; } = [];

    /// <summary>That of the chosen packet, from red to violet, 0 to 3.</summary>
    public int JellyColor => Math.Max(0, selectedIngredients.Find(IsPacket) - FirstPacket);

    public static bool IsPacket(int ingredient) => ingredient is >= FirstPacket and < FirstPacket + Packets;

    /// <summary>Things from the fridge and the cupboard.</summary>
    public void SpawnRandomIngredients(PickUpStep step) => Run(OpenFridge(step));

    /// <summary>They come into the cupboard when all else has left it.</summary>
    public void SpawnPackets(PickUpStep step) => Run(OpenCupboard(step));

    /// <summary>What was chosen lies on the board.</summary>
    public void SpawnSelectedIngredients(DesignStep step)
    {
        sliceCountPerIngredient.Clear();
        Laid.Clear();
        for (var i = 0; i < step.choppingBoardSlots.Length; i++)
        {
            var index = selectedIngredients[i];
            var item = allIngredients[index].Copy(step.spwanParent, step.choppingBoardSlots[i].Position);
            item.LocalScale = new Vector2(index == Large ? 0.5f : 0.7f);
            item.Need<JellyGame_IngredientDrag>().type = itemType.design;
            // They move while the bowl stands still, and so belong after it.
            item.Need<SpriteRenderer>().Order = 7;
            sliceCountPerIngredient[index] = 0;
        }
    }

    /// <summary>The finished jelly shows every piece where the child laid it, seen from the front.</summary>
    /// <param name="jelly">It swings, and they with it.</param>
    /// <param name="jellyPoint">A place for a piece.</param>
    public List<SceneObject> DesignFinalJelly(Wobble jelly, SceneObject jellyPoint) => Laid.ConvertAll(piece =>
    {
        var point = jellyPoint.Copy(jelly.Object);
        point.LocalPosition = JellyMiddle + piece.Place * JellyRadius;
        point.LocalAngle = piece.Angle;
        point.LocalScale = new Vector2(piece.Size * JellySize);
        point.Need<SpriteRenderer>().Picture = point.Need<SpriteMask>().Picture = piece.Picture;
        jelly.Carry(point);
        return point;
    });

    /// <summary>Through the glass of a dish the same pieces are seen from the side, the nearest in front.</summary>
    public void FillDish(SceneObject dish)
    {
        foreach (var piece in Laid.OrderByDescending(piece => piece.Place.Y).TakeLast(SeenInGlass))
        {
            var seen = new SceneObject("Piece", dish) { LocalAngle = piece.Angle, LocalScale = new Vector2(piece.Size * 0.5f) };
            seen.LocalPosition = new Vector2(piece.Place.X * 1.15f, -0.12f + piece.Place.Y * 0.16f);
            var sprite = seen.Add<SpriteRenderer>();
            (sprite.Picture, sprite.Order, sprite.Alpha) = (piece.Picture, 4, 0.68f);
        }
    }

    private IEnumerator<Wait> OpenFridge(PickUpStep step)
    {
        step.refrigeratorDoor.Enabled = true;
        VoiceLineBank.Instance?.PlaySFX("DoorOpen");
        yield return Wait.Seconds(0.5f);
        Spawn(step, step.fridgeIngredients, step.leftSlots, 0, FridgePlaces);
        Spawn(step, step.cupboardIngredients[..^Packets], step.rightSlots, 0, CupboardPlaces);
    }

    private IEnumerator<Wait> OpenCupboard(PickUpStep step)
    {
        yield return Wait.Seconds(0.3f);
        foreach (var item in step.spwanParent.Children.ToArray())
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
        Spawn(step, step.cupboardIngredients[^Packets..], step.rightSlots, CupboardPlaces, Packets);
    }

    private static void Spawn(PickUpStep step, SceneObject[] templates, SceneObject places, int first, int count)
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
