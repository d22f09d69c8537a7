namespace Velundra.Games.Cooking.Common.Products;

/// <summary>Where a finished product goes: to the customer, into the fridge, or, where that is full, to the cooks themselves.</summary>
public sealed class Handover : Component
{
    public ProductView thing = null!;

    /// <summary>The order's note, which flies off first.</summary>
    public SceneObject note = null!;
    public Cooler cooler = null!;

    public SoundClip[] served = [];
    public SoundClip[] stored = [];
    public SoundClip[] fridgeFull = [];

    public void Tell(Delivery delivery)
    {
        GameSounds.Narrator.SayNext(Deck.Draw(delivery switch
        {
            Delivery.FridgeFull => fridgeFull,
            Delivery.Stored => stored,
            _ => served,
        }));
        if (note.ActiveSelf)
        {
            note.MoveBy(new Vector2(-4, 3), 0.6f).Ease(Ease.InBack).Then(() => note.ActiveSelf = false);
        }
    }

    public IEnumerator<Wait> Bring(Delivery delivery)
    {
        switch (delivery)
        {
            case Delivery.Served:
                yield return thing.Object.JumpTo(thing.Position + new Vector2(-14, 2), 2, 0.9f).Ease(Ease.InQuad);
                break;
            case Delivery.FridgeFull:
                yield return Run(thing.BeEaten());
                break;
            default:
                yield return Run(cooler.Take(thing));
                break;
        }
    }
}
