/*
 * Moves a cover between its home and a smaller, tilted place beside it. IsOpen changes before the
 * movements start, so a repeated call does nothing, and each opening is reported to the manager.
 */
namespace Velundra.Games.Daily.SearchAndFind;

/// <summary>A drawer, a lid, a curtain: a tap puts it aside, and when a mouse sneezes it falls shut again.</summary>
public sealed class Cover : Component
{
    private const float Aside = 0.42f;

    public SoundClip? sound;

    /// <summary>
    /// Both ways are reckoned from here and not from where the cover is just now, so shutting it in
    /// mid-movement cannot make it drift.
    /// </summary>
    private (Vector2 Place, Vector2 Scale, int Order) home;

    public bool IsOpen { get; private set; }

    public void Open()
    {
        if (IsOpen)
        {
            return;
        }
        IsOpen = true;
        // While aside it takes no touches, and so cannot block what it uncovered; Shut turns this
        // on again.
        Need<BoxCollider>().Enabled = false;
        Need<SpriteRenderer>().Order = 3;
        Object.MoveLocalTo(home.Place + new Vector2(0.55f, -0.42f), 0.3f).Ease(Ease.OutBack);
        Object.ScaleTo(home.Scale * Aside, 0.3f).Ease(Ease.OutBack);
        Object.TurnTo(-14, 0.3f);
        GameSounds.Effects?.PlayOneShot(sound);
        Find.First<SearchAndFindManager>()?.Opened(this);
    }

    public void Shut()
    {
        if (!IsOpen)
        {
            return;
        }
        IsOpen = false;
        Need<BoxCollider>().Enabled = true;
        Need<SpriteRenderer>().Order = home.Order;
        Object.MoveLocalTo(home.Place, 0.25f).Ease(Ease.OutBounce);
        Object.ScaleTo(home.Scale, 0.25f);
        Object.TurnTo(0, 0.25f);
    }

    protected override void OnCreate() => home = (LocalPosition, Object.LocalScale, Need<SpriteRenderer>().Order);

    protected override void OnPress(Touch touch) => Open();
}
