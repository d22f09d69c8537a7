namespace Velundra.Kit;

/// <summary>
/// Nothing that can be seen is dead: where no thing answers a finger, the air does, with a few sparkles and a soft note. The
/// notes rise from left to right, so that a wall can be played like a marimba. It stands in every game's frame.
/// </summary>
[InBundles]
public sealed class AirAnswers : Component
{
    /// <summary>Of a scale in which everything sounds well together.</summary>
    private static readonly int[] Steps = [0, 2, 4, 7, 9, 12];

    public ParticleSystem? sparkles;
    public SoundClip? note;

    protected override void OnFrame()
    {
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began && !Touches.IsOverInterface(touch.Id) && Touches.HeldBy(touch.Id) is null)
            {
                Answer(touch);
            }
        }
    }

    private void Answer(Touch touch)
    {
        Position = touch.World;
        sparkles?.Play();
        var step = Steps[Math.Clamp((int)(touch.Screen.X / Screen.Width * Steps.Length), 0, Steps.Length - 1)];
        Sounds.PlayAt(note, touch.World, 0.6f, MathF.Pow(2, (step - 5) / 12f));
    }
}
