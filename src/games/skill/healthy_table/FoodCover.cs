namespace Velundra.Games.Skill.HealthyTable;

/// <summary>A copper cover over a plate. A finger lifts it off.</summary>
public sealed class FoodCover : Component
{
    public SoundClip? sound;

    /// <summary>What lies under it; the tallest would peep out.</summary>
    [NotInScene]
    public SpriteRenderer? food;

    [NotInScene]
    public bool IsOff { get; private set; }

    protected override void OnStart() => food?.Enabled = false;

    protected override void OnPress(Touch touch) => Lift();

    public void Lift()
    {
        if (IsOff)
        {
            return;
        }
        IsOff = true;
        food?.Enabled = true;
        HandTutorial.Here?.Succeed();
        GameSounds.Effects?.PlayOneShot(sound);
        Get<BoxCollider>()?.Enabled = false;
        Object.MoveBy(new Vector2(0.6f, 3), 0.5f).Ease(Ease.OutCubic);
        Object.TurnTo(-30, 0.5f);
        Object.FadeTo(0, 0.5f).Then(() => Object.Destroy());
    }
}
