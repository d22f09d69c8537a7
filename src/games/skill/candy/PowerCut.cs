namespace Velundra.Games.Skill.Candy;

/// <summary>Everything is dark but the lamps, until a finger presses one.</summary>
public sealed class PowerCut : Component
{
    public SpriteRenderer dark = null!;

    /// <summary>Around the lamps.</summary>
    public SceneObject glow = null!;

    public List<SugarLamp> lamps = [];
    public SoundClip? ask;
    public SoundClip? light;

    [NotInScene]
    public bool IsOn { get; private set; }

    public void Begin()
    {
        IsOn = true;
        dark.Object.ActiveSelf = glow.ActiveSelf = true;
        GameSounds.Narrator?.Play(ask);
        foreach (var lamp in lamps)
        {
            lamp.Need<SpriteRenderer>().SortingLayer = "Front";
            lamp.Pressed += End;
        }
    }

    private void End(SugarLamp pressed)
    {
        if (!IsOn)
        {
            return;
        }
        IsOn = glow.ActiveSelf = false;
        HandTutorial.Here?.Succeed();
        GameSounds.Effects?.PlayOneShot(light);
        // As old lamps do, it comes in three goes.
        dark.FadeTo(0.35f, 0.08f).Then(() => dark.FadeTo(0.75f, 0.1f).Then(() => dark.FadeTo(0, 0.5f).Then(() => dark.Object.ActiveSelf = false)));
        foreach (var lamp in lamps)
        {
            lamp.Need<SpriteRenderer>().SortingLayer = "Default";
        }
    }
}
