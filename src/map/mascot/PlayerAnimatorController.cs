/*
 * Picks the mascot's animation from the velocity of its body. In each frame without a lock,
 * DirectionOf turns the velocity into part of a state name such as Run_Left, PlayAnim starts that
 * state on the base layer, and Talk sets the mouth on a layer of its own. Both remember the state
 * they started last, so an unchanged one runs on instead of beginning again every frame.
 */
namespace Velundra.Map;

/// <summary>The mascot runs and stands in eight directions, as its body moves. Whoever has it do something else locks that first.</summary>
public sealed class PlayerAnimatorController : Component
{
    private static readonly string[] Directions = ["Right", "BackRight", "Back", "BackLeft", "Left", "FrontLeft", "Front", "FrontRight"];

    /// <summary>Talking mouths for who has a layer of its own for them; facing away there is none.</summary>
    private static readonly Dictionary<string, string> TalkStates = new()
    {
        ["FrontLeft"] = "Talk_Frontleft",
        ["Right"] = "Talk_right",
        ["Front"] = "Talk_Font",
        ["Left"] = "Talk_Side",
        ["FrontRight"] = "Talk_Frontright",
    };

    public Animator animator = null!;
    public TownBody rb = null!;
    public float moveThreshold = 0.1f;
    public string talkLayerName = "Talk";
    public string talkEmptyStateName = "New State";

    private int talkLayerIndex = -1;
    private string? baseState;
    private string? talkState;
    private string lastDirName = "Front";

    public bool IsLocked { get; private set; }

    /// <summary>Released, the mascot stands as it came.</summary>
    public void SetAnimationLocked(bool locked)
    {
        IsLocked = locked;
        if (!locked)
        {
            baseState = null;
            PlayAnim($"Idle_{lastDirName}");
        }
    }

    /// <returns>How long it takes.</returns>
    public float PlayHappy(string stateName)
    {
        // Forgets the base state, so that the next run or idle is started even if it is the one
        // from before. Without a lock the next OnFrame does that at once and cuts this animation
        // short.
        baseState = null;
        animator.FadeTo(stateName, 0.1f);
        var speed = animator.Speed;
        return speed > 0 ? animator.State.Length / speed : animator.State.Length;
    }

    public float PlayHi(string stateName) => PlayHappy(stateName);

    /// <summary>For whoever walks the locked mascot.</summary>
    public void ForceUpdateAnimation(Vector2 velocity)
    {
        var isRunning = velocity.LengthSquared() > moveThreshold * moveThreshold;
        // Below the threshold the last direction stays, because a velocity of zero would come out
        // of DirectionOf as Right.
        lastDirName = isRunning ? DirectionOf(velocity) : lastDirName;
        PlayAnim((isRunning ? "Run_" : "Idle_") + lastDirName);
        Talk();
    }

    protected override void OnStart()
    {
        talkLayerIndex = animator.LayerNamed(talkLayerName);
        Get<Puppet>()?.PrepareViews();
    }

    protected override void OnFrame()
    {
        if (!IsLocked)
        {
            ForceUpdateAnimation(rb.Velocity);
        }
        // The feet don't slide.
        if (Get<Puppet>() is { } puppet && rb.Velocity != Vector2.Zero)
        {
            puppet.Pace = 1;
            puppet.Pace = Math.Clamp(rb.Velocity.Length() / Math.Max(puppet.WalkSpeed, 0.1f), 0.8f, 1.5f);
        }
    }

    internal static string DirectionOf(Vector2 velocity)
    {
        var angle = MathF.Atan2(velocity.Y, velocity.X) * 180 / MathF.PI;
        // Adding 22.5 centres each sector of 45 degrees on its direction, and 360 keeps the sum
        // positive for negative angles. Velocity (0, 1) is 90 degrees: 472.5 / 45 is 10.5, floored
        // 10, modulo 8 gives 2, Back.
        return Directions[(int)MathF.Floor((angle + 360 + 22.5f) / 45) % 8];
    }

    private void PlayAnim(string state)
    {
        if (state != baseState)
        {
            baseState = state;
            animator.Play(state, 0, 0);
        }
    }

    private void Talk()
    {
        if (talkLayerIndex < 0)
        {
            return;
        }
        var state = VoiceManager_Map.Instance is { IsPlaying: true } ? TalkStates.GetValueOrDefault(lastDirName, talkEmptyStateName) : talkEmptyStateName;
        if (state != talkState)
        {
            talkState = state;
            animator.Play(state, 0, talkLayerIndex);
        }
    }
}
