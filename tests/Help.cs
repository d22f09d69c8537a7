using Velundra.Kit;

namespace Velundra.Tests;

/// <summary>Notices when a child is shown a whole move by the hint hand, or is told to the end what to do.</summary>
internal sealed class Help
{
    /// <summary>So much of a line's end may be missing: that is breath.</summary>
    private const float Breath = 0.3f;

    private double last;
    private bool isPressing;
    private SoundClip? said;
    private double since;
    private bool isTask;

    /// <summary>Seconds since the last time.</summary>
    public double Missed => Clock.Now - last;

    /// <summary>From now on.</summary>
    public void Begin() => last = Clock.Now;

    public void Frame()
    {
        // Both are looked at in each frame.
        if (HasShown() | HasTold())
        {
            last = Clock.Now;
        }
    }

    /// <summary>The pressing hand opens only where the move ends; one that is cut short is gone.</summary>
    private bool HasShown()
    {
        var hand = HandTutorial.Here?.Need<SpriteRenderer>();
        var wasPressing = isPressing;
        isPressing = hand?.Picture is { } picture && picture == HandTutorial.Here!.handSprite[1];
        return wasPressing && hand is { Picture: not null, Alpha: > 0.5f } && !isPressing;
    }

    private bool HasTold()
    {
        var now = Sounds.Said;
        if (now == said)
        {
            return false;
        }
        var hasTold = isTask && Clock.Now - since > said!.Length - Breath;
        (said, since) = (now, Clock.Now);
        isTask = now is not null && Find.First<Reminder>() is { } reminder && (reminder.IsTask(now) || Family(reminder.Line()) == Family(now));
        return hasTold;
    }

    /// <summary>The same in other words counts as well.</summary>
    private static string? Family(SoundClip? line) => line?.Name.TrimEnd([.. "0123456789"]);
}
