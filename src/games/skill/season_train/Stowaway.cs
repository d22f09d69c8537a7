namespace Velundra.Games.Skill.SeasonTrain;

/// <summary>The cat from the basket under the table. From the second journey on it sits in the suitcase until a touch wakes it.</summary>
public sealed class Stowaway : Component
{
    private const float Leap = 0.7f;

    public DropPlace suitcase = null!;

    /// <summary>How it sleeps, in its basket.</summary>
    public SceneObject asleep = null!;

    /// <summary>Says where it is.</summary>
    public SoundClip? told;
    public SoundClip? call;

    /// <summary>Nothing can be packed.</summary>
    [NotInScene]
    public bool IsIn { get; private set; }

    protected override void OnStart()
    {
        IsIn = Plays.Bring(2);
        (Object.ActiveSelf, asleep.ActiveSelf) = (IsIn, !IsIn);
        Open(!IsIn);
    }

    protected override void OnPress(Touch touch)
    {
        if (IsIn)
        {
            IsIn = false;
            Open(true);
            HandTutorial.Here?.Succeed();
            Run(GoHome());
        }
    }

    /// <summary>Shut, it feels no finger either: that is the cat's.</summary>
    private void Open(bool isOpen) => suitcase.Enabled = suitcase.Need<Collider>().Enabled = isOpen;

    private IEnumerator<Wait> GoHome()
    {
        GameSounds.Effects?.PlayOneShot(call);
        Need<SpriteRenderer>().Order = 42;
        yield return Object.JumpTo(asleep.Position, 2.6f, Leap);
        (Object.ActiveSelf, asleep.ActiveSelf) = (false, true);
        asleep.Hop(0.1f);
    }
}
