namespace Velundra.Games.Art.Wizard;

/// <summary>
/// Goes along while the child leads the light: tells the hint hand the next bit of the way, calls whoever scribbles beside the
/// line, and praises each stroke, a note higher every time. Whose hand is still too small for it is led on a bit now and then.
/// </summary>
public sealed class LightGuide : Component
{
    /// <summary>From so many scribbles on the light says something.</summary>
    private const int Scribbles = 2;

    /// <summary>So much farther along the letter, and a touch wasn't in vain.</summary>
    private const float Farther = 0.4f;

    /// <summary>After so many touches that led nowhere the light goes on by itself.</summary>
    private const int VainTouches = 3;

    public LetterGameplaySpawner letterSpawner = null!;

    /// <summary>Marks the next bit of the way for the hint hand.</summary>
    public SceneObject ahead = null!;

    public AudioSource voice = null!;

    /// <summary>Said by turns to whoever scribbles.</summary>
    public SoundClip[] waits = [];
    public SoundClip[] notes = [];
    public SoundClip? tear;
    public SoundClip? dotted;

    private int scribbles;
    private float reached;
    private int vain;
    private float reachedBefore;
    private bool hasTraced;

    /// <summary>What Zumi says about the first line of the play.</summary>
    [NotInScene]
    public SoundClip? AboutLine { get; set; }

    protected override void OnStart()
    {
        letterSpawner.OnStrokeStarted += () => GameSounds.Trail?.Play(tear);
        letterSpawner.OnStrokeCompleted += PraiseStroke;
    }

    protected override void OnFrame()
    {
        if (letterSpawner.currentHandleInstance is not { IsWaiting: true } light)
        {
            return;
        }
        ahead.Position = light.Ahead;
        if (MathF.Abs(light.Reached - reached) > Farther)
        {
            reached = light.Reached;
            HandTutorial.Here?.Succeed();
        }
        foreach (var touch in Touches.All)
        {
            if (touch.IsOver)
            {
                HelpWhoeverIsStuck(light);
                CallWhoeverScribbles(light, touch);
            }
        }
    }

    private void HelpWhoeverIsStuck(PathDragHandle light)
    {
        vain = MathF.Abs(light.Reached - reachedBefore) < Farther ? vain + 1 : 0;
        reachedBefore = light.Reached;
        if (vain >= VainTouches)
        {
            vain = 0;
            light.GoOn();
        }
    }

    private void CallWhoeverScribbles(PathDragHandle light, Touch touch)
    {
        if (!light.IsDragging && Vector2.Distance(touch.World, light.Position) > light.fingerHoldRadius && ++scribbles >= Scribbles)
        {
            scribbles = 0;
            light.Object.Child("Star")!.PunchPlace(new Vector2(0, 0.16f), 0.7f, 6, 0);
            voice.Remark(waits);
        }
    }

    private void PraiseStroke(int stroke, bool isDot)
    {
        (scribbles, vain) = (0, 0);
        GameSounds.Trail?.Clip = null;
        GameSounds.Effects?.PlayOneShot(notes[Math.Min(stroke, notes.Length - 1)]);
        HandTutorial.Here?.Succeed();
        // After the last one the letter's name comes.
        if (!letterSpawner.currentHandleInstance!.IsComplete() && (isDot || !hasTraced))
        {
            voice.Remark(isDot ? dotted : AboutLine);
        }
        hasTraced = true;
    }
}
