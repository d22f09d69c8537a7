/*
 * Plays Zumi's animation states by name and turns him to match: ahead when he idles or is glad,
 * along his way when he runs. Without an animator the calls do nothing, and the wait for his joy
 * ends by itself.
 */
namespace Velundra.Games.Daily.Pipes;

/// <summary>What Zumi does on the jetties.</summary>
public sealed class PlayerAnimationControllerIknowT : Component
{
    private const string Idle = "Idle_Front", Happy = "happy";

    /// <summary>Without one, that of its own object.</summary>
    public Animator? animator;

    private Zumi? zumi;

    public void PlayAnimation(string name) => animator?.Play(name, 0);

    public void PlayIdle()
    {
        zumi?.Turn(Vector2.Zero);
        PlayAnimation(Idle);
    }

    public void PlayHi() => PlayAnimation("Hi");

    public void PlayHappy()
    {
        zumi?.Turn(Vector2.Zero);
        PlayAnimation(Happy);
    }

    /// <param name="direction">Where he runs; he goes on running when he does so already.</param>
    public void PlayMove(Vector2 direction)
    {
        zumi?.Turn(direction);
        // The longer side decides, and a tie counts as up or down: (0.8, -0.6) gives Run_Right,
        // while a zero direction ends at Run_Back.
        var state = Math.Abs(direction.X) > Math.Abs(direction.Y)
            ? direction.X < 0 ? "Run_Left" : "Run_Right"
            : direction.Y < 0 ? "Run_Front" : "Run_Back";
        animator?.Play(state);
    }

    public IEnumerator<Wait> WaitForHappyToFinish()
    {
        // The new state may not show at once; without this wait the next one could see the old
        // state and end before the joy began.
        yield return Wait.Until(() => animator is not { State.Name: not Happy }, 1, "Zumi's joy");
        yield return Wait.Until(() => animator is not { State: { Name: Happy, Progress: < 1 } }, 5, "the end of Zumi's joy");
        PlayIdle();
    }

    protected override void OnCreate()
    {
        animator ??= Get<Animator>();
        zumi = animator?.Get<Zumi>();
    }
}
