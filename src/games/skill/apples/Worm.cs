namespace Velundra.Games.Skill.Apples;

/// <summary>Lives in an apple, which nobody wants as long as it is in there. A touch, and it moves to the hedgehog.</summary>
public sealed class Worm : Component
{
    /// <summary>Nothing takes an apple with this tag.</summary>
    public const string Inhabited = "inhabited";

    public SoundClip? sound;
    public SoundClip? hello;

    private string kind = "";

    [NotInScene]
    public bool IsIn { get; private set; }

    public void MoveIn()
    {
        var apple = Object.Parent!;
        kind = apple.Tag;
        apple.Tag = Inhabited;
        IsIn = Object.ActiveSelf = true;
        CallEvery(() => Object.Hop(0.14f), 1, 1.6f);
    }

    protected override void OnPress(Touch touch)
    {
        if (!IsIn)
        {
            return;
        }
        IsIn = false;
        CancelCalls();
        Object.Parent!.Tag = kind;
        HandTutorial.Here?.Succeed();
        GameSounds.Effects?.PlayOneShot(sound);
        Find.First<StageGame>()?.zumi?.Get<AudioSource>().Remark(hello);
        var hedgehog = Find.Named("Hedgehog")!;
        Object.SetParent(null);
        Need<SpriteRenderer>().Order = 45;
        Need<Collider>().Enabled = false;
        Object.JumpTo(hedgehog.Position + new Vector2(0.1f, 0.6f), 1.2f, 0.8f).Then(() => Object.SetParent(hedgehog));
    }
}
