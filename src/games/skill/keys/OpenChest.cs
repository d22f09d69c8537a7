using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Keys;

/// <summary>
/// The key turns in its lock, the lid springs open, the treasure looks out. When the stage is done, chest and treasure
/// fly off.
/// </summary>
public sealed class OpenChest : Component
{
    /// <summary>Time to enjoy the last treasure before the stage clears.</summary>
    public const float Farewell = 1.6f;

    /// <summary>As long as the sound of the lock.</summary>
    private const float Turning = 0.22f;

    public Picture? open;
    public SoundClip? lid;
    public SoundClip[] voices = [];

    /// <summary>The key in the lock.</summary>
    public SceneObject? key;
    public ParticleSystem? sparkles;

    public static void LeaveAll()
    {
        foreach (var chest in Find.All<OpenChest>())
        {
            chest.CallLater(chest.Leave, Farewell);
        }
    }

    /// <param name="with">The key as the child has let it go.</param>
    public void Unlock(SceneObject with)
    {
        if (key is not null)
        {
            var keyhole = key.Position;
            (key.Position, key.Angle) = (with.Position, with.Angle);
            key.MoveTo(keyhole, Turning / 2).Ease(Ease.OutCubic);
            key.ScaleTo(0.5f, Turning / 2).Ease(Ease.OutCubic);
            key.TurnTo(90, Turning).Ease(Ease.InQuad);
        }
        CallLater(SpringOpen, Turning);
    }

    private void SpringOpen()
    {
        key?.Destroy();
        Need<SpriteRenderer>().Picture = open;
        sparkles?.Play();
        Object.PunchScale(0.16f, 0.6f, 3);
        GameSounds.Effects?.PlayOneShot(lid, 0.8f);
        if (Chance.OneIn(2))
        {
            Find.Named<ManagerKey>("GameManager")?.winzumy.Remark(voices);
        }
    }

    private void Leave() => Object.ScaleTo(0, 0.35f).Ease(Ease.InBack).Then(() => Object.Destroy());
}
