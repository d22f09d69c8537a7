namespace Velundra.Games.Skill.Common;

/// <summary>
/// Something new is in the way when the child plays again: a cloud before the sun, a cat on the map. A few touches send it off.
/// <code>&lt;InTheWay play="3" times="3" goes="Elsewhere" task="garden/ask-cloud" /&gt;</code>
/// </summary>
public sealed class InTheWay : FewTouches
{
    /// <summary>The play that brings it: 2, 3 or 5. Without, the game lets it <see cref="Come"/>.</summary>
    public int play;

    /// <summary>Where it goes, in a leap; without, it shrinks away.</summary>
    public SceneObject? goes;

    /// <summary>It flees from touch to touch, to one of these after the other.</summary>
    public List<SceneObject> hides = [];

    /// <summary>With each touch it is so much smaller.</summary>
    public float shrinks;

    /// <summary>Who or what comes out from behind it, and stays.</summary>
    public SceneObject? reveals;

    private Vector2? size;

    /// <summary>What is in the way now, if anything.</summary>
    public static InTheWay? Now => Find.All<InTheWay>().FirstOrDefault(thing => thing.IsAwaited);

    public void Come()
    {
        Begin();
        Object.LocalScale = size ??= Object.LocalScale;
        Object.ActiveSelf = true;
    }

    protected override void OnCreate()
    {
        reveals.Switch(false);
        if (play > 0 && Plays.Bring(play))
        {
            Come();
        }
        else if (play > 0)
        {
            Object.ActiveSelf = false;
        }
    }

    protected override void OnStart() => Run(Ask());

    protected override void Greet()
    {
        GameSounds.Effects?.PlayOneShot(sound);
        Object.Hop();
    }

    protected override void Answer()
    {
        if (!IsAwaited)
        {
            Leave();
        }
        else if (Left <= hides.Count)
        {
            Object.JumpTo(hides[^Left].Position, 1.4f, 0.5f);
        }
        else if (shrinks > 0)
        {
            Object.ScaleTo(Object.LocalScale - new Vector2(shrinks), 0.15f);
        }
        else
        {
            base.Answer();
        }
    }

    /// <summary>Of several, one after the other.</summary>
    private IEnumerator<Wait> Ask()
    {
        yield return Wait.Until(() => Now == this);
        if (task is not null)
        {
            GameSounds.Narrator.SayWhenQuiet(task, () => !IsAwaited);
        }
    }

    private void Leave()
    {
        if (goes is null)
        {
            Object.ScaleTo(0, 0.4f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = IsAwaited);
        }
        else
        {
            Object.JumpTo(goes.Position, 1.2f, 0.8f);
            Object.ScaleTo(goes.Scale, 0.8f);
        }
        reveals.Switch(true);
        reveals?.Hop(0.2f);
    }
}
