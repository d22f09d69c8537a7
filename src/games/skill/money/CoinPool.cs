/*
 * Plays one ending as a single routine: the sea rises, the pig jumps in with a splash and drifts
 * across. MoneySpawner runs it once the last feeding is over. The swaying isn't waited for, so it
 * goes on during the crossing.
 */
namespace Velundra.Games.Skill.Money;

/// <summary>So much has been saved that it can be swum in.</summary>
public sealed class CoinPool : Component
{
    /// <summary>
    /// In seconds. Bathe waits 1.5 + 0.9 + 3 = 5.4 of them; slower moves must still fit, since the
    /// finale is timed by this.
    /// </summary>
    public const float Length = 7;

    /// <summary>From the middle of the sea up to its waves.</summary>
    private const float Depth = 3.3f;

    public SceneObject sea = null!;
    public SceneObject surface = null!;
    public ParticleSystem? splash;
    public SoundClip? rising;
    public SoundClip? jump;
    public SoundClip? oink;

    public IEnumerator<Wait> Bathe(SceneObject pig)
    {
        sea.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(rising);
        yield return sea.MoveTo(surface.Position - new Vector2(0, Depth), 1.5f).Ease(Ease.OutCubic);
        GameSounds.Effects?.PlayOneShot(jump);
        pig.TurnBy(-360, 0.9f);
        yield return pig.JumpTo(surface.Position + new Vector2(-3, 0.5f), 3, 0.9f);
        splash?.Object.Position = pig.Position;
        splash?.Play();
        GameSounds.Effects?.PlayOneShot(rising);
        GameSounds.Effects?.PlayOneShot(oink);
        // Bobs in y while the crossing below moves x alone, so both can run at once.
        pig.MoveBy(new Vector2(0, 0.35f), 0.6f).Ease(Ease.InOutSine).BackAndForth();
        sea.MoveBy(new Vector2(0, 0.15f), 0.9f).Ease(Ease.InOutSine).BackAndForth();
        yield return pig.MoveXTo(surface.Position.X + 3, 3).Ease(Ease.InOutSine);
    }
}
