namespace Velundra.Games.Skill.Keys;

/// <summary>The lid springs open, the treasure looks out; when the stage is done, chest and treasure fly off.</summary>
public sealed class OpenChest : Component
{
    /// <summary>Time to enjoy the last treasure before the stage clears.</summary>
    public const float Farewell = 1.6f;

    public SoundClip? lid;
    public SoundClip[] voices = [];

    public static void LeaveAll()
    {
        foreach (var chest in Find.All<OpenChest>())
        {
            chest.CallLater(chest.Leave, Farewell);
        }
    }

    protected override void OnStart()
    {
        Object.PunchScale(0.16f, 0.6f, 3);
        Find.Named<AudioSource>("SoundManager")?.PlayOneShot(lid, 0.8f);
        var zumi = Find.Named<ManagerKey>("GameManager")?.winzumy;
        if (zumi is not null && Sounds.Said is null && voices.Length > 0 && Chance.OneIn(2))
        {
            zumi.Play(Chance.Pick(voices));
        }
    }

    private void Leave()
    {
        Object.ScaleTo(0, 0.35f).Ease(Ease.InBack).Then(() => Object.Destroy());
    }
}
