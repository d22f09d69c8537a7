namespace Velundra.Games.Skill.HealthyTable;

/// <summary>A copper cover over a plate. A finger lifts it off.</summary>
public sealed class FoodCover : Component
{
    public SoundClip? sound;

    /// <summary>What lies under it; the tallest would peep out.</summary>
    [NotInScene]
    public SpriteRenderer? food;

    private bool isOff;

    protected override void OnStart() => food?.Enabled = false;

    protected override void OnPress(Touch touch) => Lift();

    public void Lift()
    {
        if (isOff)
        {
            return;
        }
        isOff = true;
        food?.Enabled = true;
        GameSounds.Effects?.PlayOneShot(sound);
        Get<BoxCollider>()?.Enabled = false;
        Object.MoveBy(new Vector2(0.6f, 3), 0.5f).Ease(Ease.OutCubic);
        Object.TurnTo(-30, 0.5f);
        Object.FadeTo(0, 0.5f).Then(() => Object.Destroy());
    }
}
