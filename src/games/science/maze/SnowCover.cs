namespace Velundra.Games.Science.Maze;

/// <summary>A sight asleep under snow. Rubbing frees it, so do three taps; whoever only waits sees it slide off.</summary>
public sealed class SnowCover : Component
{
    private const float Tap = 0.34f;
    private const float Longest = 7;

    public SoundClip? sound;

    private SpriteRenderer shown = null!;
    private float left = 1;

    /// <summary>Waits until the sight is free.</summary>
    public IEnumerator<Wait> Clear()
    {
        for (var time = 0f; left > 0; time += Clock.Delta)
        {
            foreach (var touch in Touches.All)
            {
                Rub(touch.Phase == TouchPhase.Began ? Tap : touch.Delta.Length() / 900);
            }
            left = time > Longest ? 0 : left;
            yield return Wait.Frame;
        }
        yield return shown.FadeTo(0, 0.4f);
    }

    protected override void OnCreate() => shown = Need<SpriteRenderer>();

    private void Rub(float share)
    {
        if (share >= Tap)
        {
            GameSounds.Effects?.PlayOneShot(sound);
            Object.Hop(0.08f);
            HandTutorial.Here?.Succeed();
        }
        left -= share;
        shown.Alpha = 0.25f + 0.75f * Math.Max(0, left);
    }
}
