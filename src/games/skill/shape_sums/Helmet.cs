namespace Velundra.Games.Skill.ShapeSums;

/// <summary>Whoever wears it may fly along.</summary>
public sealed class Helmet : ReturningItem
{
    /// <summary>The head that it belongs on, as seen from the middle of the camel.</summary>
    public Vector2 head;

    public SoundClip? thanks;

    /// <summary>It lies there from the beginning, and its head comes last.</summary>
    protected override bool IsWrong => false;

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Enabled = false;
        Object.SetParent(place.Object.Parent);
        Object.MoveLocalTo(head, 0.2f).Ease(Ease.OutCubic);
        Need<Collider>().Enabled = false;
        GameSounds.Effects?.PlayOneShot(thanks);
        place.Object.Parent!.Hop(0.08f);
    }
}
