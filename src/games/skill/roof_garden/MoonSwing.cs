namespace Velundra.Games.Skill.RoofGarden;

/// <summary>The moon comes down with a swing of vines, and Zumi swings over the town.</summary>
public sealed class MoonSwing : Component
{
    private const float Down = 3;
    private const float Reach = 13;

    /// <summary>No pot hides him.</summary>
    private const int InFront = 20;

    public Zumi zumi = null!;
    public SceneObject moon = null!;
    public SceneObject seat = null!;
    public SoundClip? coming;
    public SoundClip? told;

    /// <returns>How many seconds it takes.</returns>
    public float Begin()
    {
        Run(Come());
        return 7;
    }

    private IEnumerator<Wait> Come()
    {
        moon.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(coming);
        yield return moon.MoveYTo(moon.Position.Y - Down, 1.3f).Ease(Ease.OutBack);
        zumi.Need<Puppet>().Order = InFront;
        yield return zumi.Object.JumpTo(seat.Position, 2.2f, 0.9f);
        zumi.Object.SetParent(seat);
        zumi.Get<AudioSource>().SayWhenQuiet(told);
        zumi.Cheer();
        yield return moon.TurnTo(Reach, 1.5f).Ease(Ease.InOutSine);
        moon.TurnTo(-Reach, 1.5f).Ease(Ease.InOutSine).BackAndForth(6);
    }
}
