using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.FishFeeding;

/// <summary>A piece of food of one of three sizes. A fish that can't use it blows it away in a bubble.</summary>
public sealed class FoodDragger : RidingItem
{
    public SceneObject? bubble;
    public SoundClip? pop;

    /// <summary>The bubble that a fish has blown.</summary>
    public SceneObject? blown;

    /// <summary>Its size, said when it is taken.</summary>
    [NotInScene]
    public SoundClip? called;

    /// <summary>It drifts in a bubble until a finger takes it.</summary>
    [NotInScene]
    public bool IsInBubble
    {
        get => bubble?.ActiveSelf == true;
        set => bubble.Switch(value);
    }

    protected override void PickUp()
    {
        base.PickUp();
        GameSounds.Narrator.Remark(called);
        if (IsInBubble)
        {
            IsInBubble = false;
            GameSounds.Effects?.PlayOneShot(pop);
        }
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        blown.Switch(true);
        CallLater(() => blown?.Get<Cover>()?.Break(), refusedFor);
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        Object.Destroy();
    }
}
