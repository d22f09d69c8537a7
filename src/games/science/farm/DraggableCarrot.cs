namespace Velundra.Games.Science.Farm;

/// <summary>A carrot for one of the boxes; its ribbon has the colour of the right one. Later its leaves may lie.</summary>
public sealed class DraggableCarrot : ReturningItem
{
    /// <summary>How far it looks out of its box.</summary>
    private const float LooksOut = 0.75f;

    public SoundClip[] bigIn = [];
    public SoundClip[] smallIn = [];
    public SoundClip[] bigWrong = [];
    public SoundClip[] smallWrong = [];

    [NotInScene]
    public CarrotSizeType SizeType { get; private set; }

    /// <summary>It has come out of the basket.</summary>
    [NotInScene]
    public bool CanBeTaken { get; private set; }

    private bool IsBig => SizeType == CarrotSizeType.Big;

    public void Be(CarrotSizeType size, bool leavesLie)
    {
        SizeType = size;
        Object.Tag = Object.Name = IsBig ? "big" : "small";
        Need<SpriteRenderer>().Picture = Content.Picture($"farm/carrot-{Object.Name}{(leavesLie ? "-lies" : "")}");
        Need<Collider>().Enabled = false;
    }

    public void Arrive()
    {
        (StartPosition, CanBeTaken) = (Position, true);
        Need<Collider>().Enabled = true;
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Need<Collider>().Enabled = false;
        Need<SpriteRenderer>().Order = 6;
        // The second one sits beside the first.
        var side = Find.All<DraggableCarrot>().Count(other => other.IsAtHome && other.SizeType == SizeType) % 2 == 1 ? -1 : 1;
        Object.MoveTo(place.Position + new Vector2(side * (IsBig ? 0.85f : 0.5f), IsBig ? LooksOut : 0.5f), 0.22f).Ease(Ease.OutQuad);
        Object.TurnTo(-side * 7, 0.22f);
        ItsGame?.zumi?.Get<AudioSource>().Remark(IsBig ? bigIn : smallIn);
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        Find.First<SortingStep2Manager>()?.Crowd(place);
        ItsGame?.zumi?.Get<AudioSource>().Remark(IsBig ? bigWrong : smallWrong);
    }
}
