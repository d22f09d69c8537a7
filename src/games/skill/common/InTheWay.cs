namespace Velundra.Games.Skill.Common;

/// <summary>
/// Something new is in the way when the child plays again: a cloud before the sun, a cat on the map. A few touches send it off.
/// <code>&lt;InTheWay play="3" touches="3" goes="Elsewhere" asks="garden/ask-cloud" /&gt;</code>
/// </summary>
public sealed class InTheWay : Component
{
    /// <summary>The play that brings it: 2, 3 or 5.</summary>
    public int play = 2;

    public int touches = 1;

    /// <summary>Where it goes, in a leap; without, it shrinks away.</summary>
    public SceneObject? goes;

    /// <summary>It flees from touch to touch, to one of these after the other.</summary>
    public List<SceneObject> hides = [];

    /// <summary>Who or what comes out from behind it, and stays.</summary>
    public SceneObject? reveals;

    /// <summary>Says what to do.</summary>
    public SoundClip? asks;

    /// <summary>Its answer to each touch.</summary>
    public SoundClip? sound;

    public ParticleSystem? particles;

    /// <summary>What is in the way now, if anything.</summary>
    public static InTheWay? Now => Find.All<InTheWay>().FirstOrDefault(thing => thing.IsHere);

    public event Action? Left;

    [NotInScene]
    public bool IsHere { get; private set; }

    protected override void OnCreate()
    {
        Object.ActiveSelf = IsHere = Plays.Bring(play);
        reveals.Switch(false);
    }

    protected override void OnPress(Touch touch)
    {
        GameSounds.Effects?.PlayOneShot(sound);
        if (!IsHere)
        {
            Object.Hop();
            return;
        }
        HandTutorial.Here?.Succeed();
        particles?.Play();
        if (--touches > 0)
        {
            if (touches <= hides.Count)
            {
                Object.JumpTo(hides[^touches].Position, 1.4f, 0.5f);
                return;
            }
            Object.PunchScale(new Vector2(0.14f, -0.14f), 0.4f, 3);
            return;
        }
        IsHere = false;
        if (goes is null)
        {
            Object.ScaleTo(0, 0.4f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);
        }
        else
        {
            Object.JumpTo(goes.Position, 1.2f, 0.8f);
            Object.ScaleTo(goes.Scale, 0.8f);
        }
        reveals.Switch(true);
        reveals?.Hop(0.2f);
        Left?.Invoke();
    }
}
