namespace Velundra.Games.Daily.Common;

/// <summary>
/// Lets Zumi say a line with his hands: he gestures while he speaks, each time a little otherwise. His voice fades out and in
/// where a game wants it. <code>yield return dialogue.Say(clip, 0.2f);</code>
/// </summary>
public sealed class ZumiDialogue : Component
{
    /// <summary>States of the mascot, one of which goes with each line.</summary>
    private static readonly string[] Gestures = ["Talking", "Idle", "Surprised", "Clap"];

    /// <summary>No line is longer.</summary>
    private const float Longest = 20;

    public Animator? anim;
    public AudioSource? audio;

    /// <summary>How fast the voice fades.</summary>
    public float fadeSmoothness = 6;

    private Routine? line;

    /// <summary>Which gesture goes with the line, from 0 to 3.</summary>
    [NotInScene]
    public int randomDialogue { get; private set; }

    /// <summary>From the call until the line's end.</summary>
    [NotInScene]
    public bool indialogue { get; private set; }

    /// <summary>How loud the voice is going to be.</summary>
    [NotInScene]
    public float volume { get; set; } = 1;

    /// <param name="clip">What he says; nothing is a moment of gestures.</param>
    /// <param name="initialWaitTime">Seconds before he begins.</param>
    /// <param name="endTimeModifier">Below 0 he is done before the sound is.</param>
    public void InitiateDialogue(SoundClip? clip, float initialWaitTime = 0, float endTimeModifier = 0)
    {
        audio?.Loop = false;
        // The end of an older line isn't the end of this one.
        Stop(line);
        line = Run(Speak(clip, initialWaitTime, endTimeModifier));
    }

    /// <summary>The same, to be waited for.</summary>
    public Wait Say(SoundClip? clip, float initialWaitTime = 0)
    {
        InitiateDialogue(clip, initialWaitTime);
        return Wait.Until(() => !indialogue, Longest, "Zumi's line");
    }

    /// <summary>He stops gesturing; the sound goes on.</summary>
    public void StopDialogue()
    {
        if (indialogue && anim is { State.Name: "Talking" })
        {
            anim.FadeTo("Idle", 0.2f);
        }
        indialogue = false;
    }

    public void RandomizeDialogue() => randomDialogue = Chance.Range(0, Gestures.Length);

    /// <summary>A sound that goes on until something else is said: a giggle, a hum.</summary>
    public void Hum(SoundClip? clip)
    {
        if (!indialogue && audio is { IsPlaying: false })
        {
            (volume, audio.Volume, audio.Loop) = (1, 1, true);
            audio.Play(clip);
        }
    }

    /// <summary>The hum dies away.</summary>
    public void Hush()
    {
        if (audio is { Loop: true })
        {
            volume = 0;
        }
    }

    protected override void OnStart() => audio?.Volume = volume;

    protected override void OnFrame()
    {
        if (audio is null || audio.Volume == volume)
        {
            return;
        }
        audio.Volume += (volume - audio.Volume) * FrameConsistentSmoothnes.Smoothness(fadeSmoothness);
        if (Math.Abs(audio.Volume - volume) < 0.02f)
        {
            audio.Volume = volume;
            if (volume == 0 && audio.Loop)
            {
                audio.Stop();
                audio.Loop = false;
            }
        }
    }

    private IEnumerator<Wait> Speak(SoundClip? clip, float initialWaitTime, float endTimeModifier)
    {
        indialogue = true;
        RandomizeDialogue();
        yield return Wait.Seconds(initialWaitTime);
        // On his way he speaks without his hands: he would glide.
        if (anim is { State.Name: not ("Run" or "Walk") } && Gestures[randomDialogue] != "Idle")
        {
            anim.FadeTo(Gestures[randomDialogue], 0.15f);
        }
        if (audio is not null && clip is not null)
        {
            (volume, audio.Volume, audio.Loop) = (1, 1, false);
            audio.Play(clip);
        }
        yield return Wait.Seconds((clip?.Length ?? 0) + 0.1f + endTimeModifier);
        StopDialogue();
    }
}
