namespace Velundra.Games.Cooking.Common.Products;

/// <summary>The shop's little fridge. It comes by, what was made hops into it, and its glass door falls shut.</summary>
public sealed class Cooler : Component
{
    private static readonly Vector2 Away = new(9, 0);

    public SceneObject inside = null!;

    /// <summary>Turns on its object's place.</summary>
    public SceneObject door = null!;
    public SoundClip? coming;
    public SoundClip? closing;

    [NotInScene]
    public bool IsClosed { get; private set; }

    public IEnumerator<Wait> Take(ProductView thing)
    {
        Object.ActiveSelf = true;
        door.LocalScale = new Vector2(-0.3f, 1);
        GameSounds.Effects?.PlayOneShot(coming);
        yield return Object.MoveTo(Position, 0.45f).From(Position + Away).Ease(Ease.OutBack);
        thing.Object.ScaleTo(thing.Product?.Kind == Product.Icecream ? 0.62f : 0.76f, 0.5f).Ease(Ease.InOutSine);
        yield return thing.Object.JumpTo(inside.Position, 1.6f, 0.5f).Ease(Ease.InOutSine);
        Object.PunchScale(new Vector2(0.05f, -0.05f), 0.4f, 3);
        yield return Wait.Seconds(0.25f);
        yield return door.ScaleTo(Vector2.One, 0.25f).Ease(Ease.InQuad);
        GameSounds.Effects?.PlayOneShot(closing);
        Object.PunchTurn(3, 0.5f, 4);
        IsClosed = true;
    }
}
