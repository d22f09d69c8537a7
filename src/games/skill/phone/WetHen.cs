namespace Velundra.Games.Skill.Phone;

/// <summary>
/// A hen has come in from the rain and sits on the keys. She lays an egg whenever she is stroked; after the last she moves up onto
/// the receiver. In the end chicks look out.
/// </summary>
public sealed class WetHen : FewTouches
{
    public SceneObject receiver = null!;

    /// <summary>Where they come to lie.</summary>
    public List<SceneObject> eggs = [];
    public Picture chick = null!;
    public SoundClip? hatching;

    public void Hatch()
    {
        foreach (var egg in eggs.Where(egg => egg.IsActive))
        {
            egg.Need<SpriteRenderer>().Picture = chick;
            egg.JumpTo(egg.Position, 0.7f, 0.8f, 3);
            Sounds.PlayAt(hatching, egg.Position, 0.6f);
        }
    }

    protected override void OnEnable() => Begin();

    protected override void Greet() => Need<Animal>().Answer();

    protected override void Answer()
    {
        var hen = Need<Animal>();
        hen.Answer();
        var egg = eggs[Left];
        var home = egg.Position;
        (egg.ActiveSelf, egg.Position) = (true, Position);
        egg.JumpTo(home, 1, 0.6f);
        if (!IsAwaited)
        {
            Object.SetParent(receiver);
            Object.JumpLocalTo(new Vector2(0, 0.32f), 1.2f, 0.7f).Then(hen.Rest);
            Object.ScaleTo(0.66f, 0.7f);
            Find.First<PhoneGameController>()?.Dialled();
        }
    }
}
