/*
 * Each CollectableItem.OnItemCollected puts the animal's picture and light in here, then starts a
 * routine that fades the group in, holds it and fades it out.
 */
namespace Velundra.Games.Science.OceanAnimals;

/// <summary>Whoever has just joined is seen large for a moment, with its light behind it.</summary>
public sealed class RewardPopupUI : Component
{
    public ImageView picture = null!;
    public ImageView halo = null!;
    public float displayDuration = 1.6f;
    public float maxSize = 400;

    private Routine? showing;

    protected override void OnEnable() => CollectableItem.OnItemCollected += Show;

    protected override void OnDisable() => CollectableItem.OnItemCollected -= Show;

    protected override void OnStart() => Need<Group>().Alpha = 0;

    private void Show(CollectableItem item)
    {
        var kind = item.Kind;
        picture.Picture = kind.Picture;
        // Only the width is held to maxSize, and growth ends at 1.3: with 400, a width of 200
        // becomes 260, one of 800 becomes 400.
        picture.Element.Size = new Vector2(kind.Picture.Width, kind.Picture.Height) * Math.Min(1.3f, maxSize / kind.Picture.Width);
        halo.Color = kind.Light;
        // Left running, the routine of an earlier friend would fade out the new picture too soon.
        Stop(showing);
        showing = Run(Appear());
    }

    private IEnumerator<Wait> Appear()
    {
        var group = Need<Group>();
        group.FadeTo(1, 0.25f);
        Object.ScaleTo(1, 0.4f).From(new Vector2(0.5f)).Ease(Ease.OutBack);
        yield return Wait.Seconds(displayDuration);
        yield return group.FadeTo(0, 0.35f);
    }
}
