namespace Velundra.Games.Art.Runner;

/// <summary>All pieces of the music are whole bars: after each letter comes a bar of joy, then another loop.</summary>
public sealed class ZumiRunnerMusicManager : Component
{
    /// <summary>How long one bar lasts.</summary>
    public float bar = 1.759f;

    public SoundClip? startingRusher;
    public SoundClip? bridge;
    public SoundClip? endGameClip;
    public SoundClip[] loopsAll = [];

    private Routine? schedule;

    private static AudioSource? Audio => Find.Named<AudioSource>("Music");

    public void Begin() => ScheduleClip(startingRusher);

    public void Bridge() => ScheduleClip(bridge);

    public void Finish()
    {
        Stop(schedule);
        Audio?.Loop = false;
        Audio?.Play(endGameClip);
    }

    private void ScheduleClip(SoundClip? first)
    {
        Stop(schedule);
        schedule = Run(ThenLoop(first));
    }

    private IEnumerator<Wait> ThenLoop(SoundClip? first)
    {
        Audio?.Play(first);
        yield return Wait.RealSeconds(bar);
        Audio?.Play(Deck.Draw(loopsAll));
    }
}
