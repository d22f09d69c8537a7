namespace Velundra.Games.Skill.Phone;

/// <summary>
/// A hen has come in from the rain and sits on the keys. With every tap she lays an egg; after the last she moves up onto the
/// receiver. In the end chicks look out.
/// </summary>
public sealed class WetHen : Component
{
    /// <summary>"Let her lay her eggs!"</summary>
    public SoundClip? task;

    public SceneObject receiver = null!;

    /// <summary>Where they come to lie.</summary>
    public List<SceneObject> eggs = [];
    public Picture chick = null!;
    public SoundClip? laying;
    public SoundClip? hatching;

    private int laid;

    /// <summary>Nobody can dial.</summary>
    public bool IsInTheWay => Object.IsActive && laid < eggs.Count;

    public void Lay()
    {
        var hen = Need<Animal>();
        hen.Answer();
        if (!IsInTheWay)
        {
            return;
        }
        HandTutorial.Here?.Succeed();
        Sounds.PlayAt(laying, Position, 0.6f, 1 + laid * 0.15f);
        var egg = eggs[laid++];
        var home = egg.Position;
        (egg.ActiveSelf, egg.Position) = (true, Position);
        egg.JumpTo(home, 1, 0.6f);
        if (!IsInTheWay)
        {
            Object.SetParent(receiver);
            Object.JumpLocalTo(new Vector2(0, 0.32f), 1.2f, 0.7f).Then(hen.Rest);
            Object.ScaleTo(0.66f, 0.7f);
            Find.First<PhoneGameController>()?.Dialled();
        }
    }

    public void Hatch()
    {
        foreach (var egg in eggs.Where(egg => egg.IsActive))
        {
            egg.Need<SpriteRenderer>().Picture = chick;
            egg.JumpTo(egg.Position, 0.7f, 0.8f, 3);
            Sounds.PlayAt(hatching, egg.Position, 0.6f);
        }
    }
}
