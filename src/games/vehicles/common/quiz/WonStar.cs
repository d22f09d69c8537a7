namespace Velundra.Games.Vehicles.Common;

/// <summary>The star of a race: it falls into the picture, shines, and flies up to the others.</summary>
public sealed class WonStar : Component
{
    public SceneObject rays = null!;
    public ParticleSystem? sparkles;
    public SoundClip? sound;

    public IEnumerator<Wait> Shine()
    {
        Object.ActiveSelf = true;
        var place = Need<Element>().AnchoredPosition;
        Sounds.PlayAt(sound);
        rays.LocalScale = Vector2.Zero;
        Object.TurnTo(0, 0.7f).From(-200).Ease(Ease.OutBack);
        Object.ScaleTo(1, 0.6f).From(new Vector2(0.2f)).Ease(Ease.OutBack);
        yield return Need<Element>().MoveTo(place, 0.6f).From(place + new Vector2(0, 700)).Ease(Ease.OutCubic);
        sparkles?.Play();
        Object.PunchScale(0.2f, 0.6f, 3);
        rays.ScaleTo(1, 0.5f).Ease(Ease.OutBack);
        yield return Wait.Seconds(1.3f);
        rays.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        Object.TurnBy(-360, 0.6f);
        Object.ScaleTo(0.3f, 0.6f).Ease(Ease.InOutSine);
        yield return Need<Element>().MoveTo(place + new Vector2(700, 620), 0.6f).Ease(Ease.InOutSine);
        Object.ActiveSelf = false;
    }

    protected override void OnFrame() => rays.LocalAngle -= 14 * Clock.Delta;
}
