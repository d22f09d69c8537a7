namespace Velundra.Games.Science.Microscope;

/// <summary>Something small: it is laid under the lens, and later its own picture has to be found.</summary>
public sealed class Specimen : ReturningItem
{
    /// <summary>Lying under the lens, as a share of its size.</summary>
    private const float UnderLens = 0.55f;
    private const float MedalSize = 0.2f;

    /// <summary>Its round picture, when the child has recognised it.</summary>
    public SpriteRenderer medal = null!;
    public SceneObject medalFrame = null!;

    [NotInScene]
    public string Thing { get; private set; } = "";

    public void Be(string thing)
    {
        Thing = Object.Name = thing;
        Object.Tag = "new";
        Need<SpriteRenderer>().Picture = Content.Picture($"microscope/{thing}");
    }

    /// <summary>Seen: it goes back to its place and is known by its name.</summary>
    public void GoHome()
    {
        Object.Tag = Thing;
        Object.JumpTo(StartPosition, 1, 0.5f).Then(() => IsAtHome = false);
        Object.ScaleTo(1, 0.5f);
    }

    /// <summary>Somebody else was taken for another: in the muddle it has to be recognised once more.</summary>
    public void LoseMedal()
    {
        IsAtHome = false;
        medalFrame.StopTweens();
        medalFrame.ScaleTo(0, 0.4f).Ease(Ease.InBack).Then(() => medalFrame.ActiveSelf = false);
        Object.Refuse();
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        if (Object.Tag == "new")
        {
            Object.MoveTo(place.Position, 0.2f).Ease(Ease.OutCubic);
            Object.ScaleTo(UnderLens, 0.2f);
            return;
        }
        Object.ScaleTo(0.3f, 0.25f);
        CallLater(WearMedal, 0.5f);
    }

    private void WearMedal()
    {
        medal.Picture = Content.Picture($"microscope/seen-{Thing}");
        medalFrame.ActiveSelf = true;
        Object.JumpTo(StartPosition, 1.2f, 0.55f);
        Object.ScaleTo(1, 0.55f);
        medalFrame.ScaleTo(MedalSize, 0.4f).From(Vector2.Zero).After(0.3f).Ease(Ease.OutBack);
    }
}
