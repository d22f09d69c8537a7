namespace Velundra.Games.Skill.Candy;

/// <summary>The machine coughs up a chewing gum, right into Zumi's mouth. He blows a bubble, stands in it, floats, and it bursts.</summary>
public sealed class ChewingGum : Component
{
    private const float AroundHim = 1.3f;

    public SceneObject bubble = null!;

    /// <summary>Where it jumps out.</summary>
    public SceneObject machine = null!;
    public Zumi zumi = null!;
    public ParticleSystem? shreds;
    public SoundClip? cough;
    public SoundClip? blow;
    public SoundClip? burst;
    public SoundClip? voice;

    public const float Length = 7;

    public IEnumerator<Wait> Fly()
    {
        var (ground, height) = (zumi.Position, new Vector2(0, 2.4f));
        var mouth = ground + new Vector2(-0.1f, 2.7f);
        GameSounds.Effects?.PlayOneShot(cough);
        bubble.ActiveSelf = true;
        bubble.Position = machine.Position;
        yield return bubble.ScaleTo(0.12f, 0.25f).From(Vector2.Zero);
        yield return bubble.JumpTo(mouth, 2, 0.7f);
        zumi.Wonder();
        for (var breath = 1; breath <= 3; breath++)
        {
            GameSounds.Effects?.PlayOneShot(blow);
            yield return bubble.ScaleTo(0.12f + 0.14f * breath, 0.35f).Ease(Ease.OutBack);
        }
        // Beside the edge of the picture there is no room for it.
        var aside = new Vector2(-0.5f, 0);
        zumi.Object.MoveBy(aside, 0.5f).Ease(Ease.InOutSine);
        bubble.MoveTo(ground + aside + height, 0.5f).Ease(Ease.InOutSine);
        yield return bubble.ScaleTo(AroundHim, 0.5f).Ease(Ease.OutBack);
        zumi.Cheer();
        zumi.Get<AudioSource>().SayWhenQuiet(voice);
        var up = new Vector2(-0.4f, 3);
        bubble.MoveBy(up, 1.8f).Ease(Ease.InOutSine);
        zumi.Object.TurnTo(10, 0.6f).Ease(Ease.InOutSine).BackAndForth(3);
        yield return zumi.Object.MoveBy(up, 1.8f).Ease(Ease.InOutSine);
        yield return Wait.Seconds(0.4f);
        GameSounds.Effects?.PlayOneShot(burst);
        shreds?.Object.Position = bubble.Position;
        shreds?.Play();
        bubble.ActiveSelf = false;
        zumi.Object.TurnTo(0, 0.3f);
        yield return zumi.Object.MoveTo(ground + aside + new Vector2(up.X, 0), 0.5f).Ease(Ease.InQuad);
        zumi.Object.PunchScale(new Vector2(0.1f, -0.14f), 0.5f, 3);
    }
}
