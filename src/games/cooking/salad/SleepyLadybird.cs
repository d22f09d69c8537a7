namespace Velundra.Games.Cooking.Salad;

/// <summary>It has fallen asleep in the salad. A tap wakes it, and so does who wipes over it, and it flies off before anybody eats it.</summary>
public sealed class SleepyLadybird : Component
{
    public SoundClip? yawn;

    private readonly Strokes strokes = new(0.3f);

    [NotInScene]
    public bool IsAwake { get; private set; }

    protected override void OnPress(Touch touch) => Wake();

    protected override void OnFrame()
    {
        if (IsAwake)
        {
            return;
        }
        // It breathes.
        Object.LocalScale = new Vector2(1 + 0.05f * (float)Math.Sin(Clock.Now * 2.4f + Position.X));
        if (strokes.Over(Object))
        {
            Wake();
        }
    }

    private void Wake()
    {
        if (IsAwake)
        {
            return;
        }
        IsAwake = true;
        GameSounds.Effects?.PlayOneShot(yawn);
        Object.PunchScale(0.3f, 0.4f, 3);
        Object.MoveBy(new Vector2(Chance.Range(-5f, 5f), 9), 1.3f).Ease(Ease.InQuad).After(0.35f).Then(() => Object.ActiveSelf = false);
    }
}
