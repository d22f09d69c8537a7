namespace Velundra.Games.Science.Picnic;

/// <summary>A dish that the child may lay on the mat. While it is held, its shadow waits where it belongs.</summary>
public sealed class PicnicFood : ReturningItem
{
    private const float ghostFadeDuration = 0.25f;
    private const float SnapDuration = 0.4f;

    /// <summary>How the shadow looks from far, and when the dish would snap to it.</summary>
    private static readonly Color Far = new(0, 0, 0, 0.45f), Near = new(1, 1, 1, 0.85f);

    public float snapDistance = 2.4f;

    private SpriteRenderer? ghost;
    private DropPlace? spot;
    private bool isNear;

    public void Be(string dish, string kind)
    {
        (Object.Name, Object.Tag) = (dish, kind);
        Need<SpriteRenderer>().Picture = Content.Picture($"picnic/{dish}");
        Need<Called>().voice = Content.Sound($"picnic/{dish}");
        Need<Collider>().Enabled = false;
    }

    /// <summary>It has come to its stand.</summary>
    public void CanBeTaken()
    {
        StartPosition = Position;
        Need<Collider>().Enabled = true;
    }

    public void StandsStill()
    {
        IsAtHome = true;
        Need<Collider>().Enabled = false;
    }

    protected override void PickUp()
    {
        base.PickUp();
        spot = Find.All<DropPlace>().FirstOrDefault(place => place.Takes(Object));
        if (spot is null)
        {
            return;
        }
        ghost = new SceneObject($"{Object.Name}_Ghost") { Position = spot.Position }.Add<SpriteRenderer>();
        (ghost.Picture, ghost.Order, ghost.Tint, isNear) = (Need<SpriteRenderer>().Picture, 8, Far.WithAlpha(0), false);
        ghost.TintTo(Far, ghostFadeDuration).Ease(Ease.OutSine);
    }

    protected override void PutDown()
    {
        base.PutDown();
        ghost?.Object.Destroy();
        ghost = null;
    }

    protected override void OnFrame()
    {
        if (ghost is not null && spot is not null && Vector2.Distance(Position, spot.Position) <= snapDistance != isNear)
        {
            isNear = !isNear;
            ghost.StopTweens();
            ghost.TintTo(isNear ? Near : Far, ghostFadeDuration).Ease(Ease.OutSine);
        }
    }

    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        ItsGame?.zumi?.Clap();
        Need<Collider>().Enabled = false;
        // Who carried it slowly has seen its name go.
        Need<Called>().Write();
        Object.MoveTo(place.Position, SnapDuration).Ease(Ease.OutBack);
    }
}
