/*
 * Carries one film from a tap on today's button back to the week's buttons. PlayVideo clears what
 * the last film left and prepares the player, whose events drive the rest. While isWatching is
 * true, CheckForTriggerTimes compares the film's time with its moments in each frame, Hold stops
 * it at one, and ContinueVideo lets it run on. A finished film and a failed one both end in
 * ShowWeek.
 */
namespace Velundra.Gym;

/// <summary>The film of the day: it stops where the child joins in.</summary>
public sealed partial class GymManager
{
    private const float Near = 0.5f;
    private const float GrowTime = 0.5f;
    private const float Celebration = 3;
    private const float FullScale = 1.3f;
    private const float Loud = 0.55f;
    private static readonly Vector2 Aside = new(2.3f, 0);

    /// <summary>
    /// Indices of the moments already held. Just after ContinueVideo the film is still within Near
    /// of its moment, so without this set it would stop again at once.
    /// </summary>
    private readonly HashSet<int> reached = [];
    private List<TimeRange> moments = [];
    private int giveScoreCallCount;
    private int clickCount;
    private bool isWatching;

    /// <summary>The film is held, and the child is on.</summary>
    [NotInScene]
    public bool isPaused { get; private set; }

    [NotInScene]
    public bool isFullScreen { get; private set; }

    public void ContinueVideo()
    {
        if (isPaused)
        {
            isPaused = false;
            contonew.Object.ActiveSelf = false;
            music?.FadeTo(0, 0.5f);
            HandTutorial.Here?.GetObject(null, null);
            player.Play();
        }
    }

    /// <summary>Two taps make the film larger, two more smaller again.</summary>
    public void OnScreenToggleRequest()
    {
        // Drops the timer of an earlier tap, so that it can't wipe out a newer one. A first tap
        // makes the count 1; a second within 10 makes it 2, which toggles the size and starts
        // again from 0.
        CancelCalls(ForgetScreenTap);
        if (++clickCount < 2)
        {
            CallLater(ForgetScreenTap, 10);
            return;
        }
        clickCount = 0;
        Enlarge(!isFullScreen);
    }

    /// <summary>After a film, only today's exercise can be done once more.</summary>
    public void ResetAndRestartGameForToday()
    {
        foreach (var star in stars)
        {
            star.star.Switch(false);
            star.Light(false);
        }
        foreach (var scenario in scenarios)
        {
            if (scenario.DayButton is { } button)
            {
                button.Interactable = IsToday(button);
                Shine(button, button.Interactable);
            }
        }
    }

    private void PlayVideo(Scenario scenario)
    {
        if (scenario.VideoDetails.Count == 0)
        {
            return;
        }
        var video = scenario.VideoDetails[0];
        moments = video.TimeRanges;
        // A 0 left from the last film would let this one run past its own first moment.
        reached.Clear();
        isPaused = isWatching = false;
        giveScoreCallCount = 0;
        HandTutorial.Here?.GetObject(null, null);
        music?.FadeTo(0, 0.5f);
        player.Film = Content.Film(video.VideoURL);
        player.Prepare();
    }

    private void OnVideoPrepared()
    {
        noInternetWarning.Switch(false);
        Run(PlayWhenQuiet());
        sliderscore.Object.ActiveSelf = true;
        PositionStarsOnSlider();
        isWatching = true;
    }

    /// <summary>Who exercises makes room first; the film greets after that.</summary>
    private IEnumerator<Wait> PlayWhenQuiet()
    {
        yield return Speech.Silence(3);
        player.Play();
    }

    private void OnVideoFailed()
    {
        noInternetWarning.Switch(true);
        // ShowWeek and not EndExercise: after a failure the other days' buttons are not switched
        // off.
        CallLater(ShowWeek, Celebration);
    }

    private void PositionStarsOnSlider()
    {
        var (from, to) = (tr.AnchoredPosition.X, lr.AnchoredPosition.X);
        // Star 0 gets no place, as the first moment earns no star. With moments at 10, 40 and 70
        // of 100 seconds and a track from -400 to 400, star 1 lands at -80, star 2 at 160, and
        // star 3, which has no moment, at the end, 400.
        for (var i = 1; i <= moments.Count && i < stars.Count; i++)
        {
            if (stars[i].star is not { } star)
            {
                continue;
            }
            star.ActiveSelf = true;
            var place = star.Need<Element>();
            var share = i < moments.Count ? moments[i].TriggerTime / player.Length : 1;
            place.AnchoredPosition = place.AnchoredPosition with { X = from + ((to - from) * share) };
        }
    }

    private void CheckForTriggerTimes()
    {
        if (!isWatching || isPaused || !player.IsPlaying)
        {
            return;
        }
        sliderscore.Value = player.Length > 0 ? player.Time / player.Length * 100 : 0;
        for (var i = 0; i < moments.Count; i++)
        {
            // Add stands last, so a moment is marked only when its time has come. A moment at 12
            // holds the first frame from 12 to 12.5; a film that jumps beyond that passes it by.
            if (Math.Abs(player.Time - moments[i].TriggerTime) <= Near && player.Time >= moments[i].TriggerTime && reached.Add(i))
            {
                Hold(i);
                return;
            }
        }
    }

    private void Hold(int moment)
    {
        player.Pause();
        isPaused = true;
        if (moment >= 1)
        {
            stars.ElementAtOrDefault(moment)?.Light(true);
        }
        GiveScore();
        contonew.Object.ActiveSelf = true;
        // Nobody exercises in silence.
        music?.FadeTo(Loud, 0.5f);
    }

    private void GiveScore()
    {
        giveScoreCallCount++;
        // Counts holds, not moments: the second and third are praised, and any other gets the
        // Stands line.
        if (giveScoreCallCount is 2 or 3)
        {
            Particlreward?.Play();
            WinSound?.Play();
            Say(Praise);
        }
        else
        {
            // No star is lit yet: the child has only got up.
            audioSource.SayWhenQuiet(listSound.ElementAtOrDefault(Stands));
        }
    }

    private void OnVideoFinished()
    {
        isWatching = false;
        stars.LastOrDefault()?.Light(true);
        StarLevel?.Play();
        Particlreward?.Play();
        staridk?.Play();
        handscale.Get<Zumi>()?.Cheer();
        CallLater(EndExercise, Celebration);
    }

    private void EndExercise()
    {
        ResetAndRestartGameForToday();
        Say(WeekIsBack);
        ShowWeek();
    }

    private void ShowWeek()
    {
        player.Film = null;
        isWatching = isPaused = false;
        Enlarge(false);
        contonew.Object.ActiveSelf = videoPanel.ActiveSelf = sliderscore.Object.ActiveSelf = false;
        noInternetWarning.Switch(false);
        buttionPanel.ActiveSelf = true;
        music?.FadeTo(Loud, 1);
        handscale.ScaleTo(1, GrowTime).Ease(Ease.Linear);
    }

    /// <summary>Zumi, who exercises beside the film, makes room for a large one.</summary>
    private void Enlarge(bool large)
    {
        // MoveBy is relative, so each step aside needs exactly one step back. Without this check
        // ShowWeek would shift Zumi by -2.3 after a film that was never enlarged.
        if (large != isFullScreen)
        {
            isFullScreen = large;
            videoPanel.ScaleTo(large ? FullScale : 1, 0.3f).Ease(Ease.InOutSine);
            handscale.MoveBy(large ? Aside : -Aside, 0.3f).Ease(Ease.InOutSine);
        }
    }

    private IEnumerator<Wait> Grow()
    {
        Say(Begins);
        // The panels change places only when the growing is done, so the day buttons stay up for
        // that half second.
        yield return handscale.ScaleTo(targetScale, GrowTime).Ease(Ease.Linear);
        buttionPanel.ActiveSelf = false;
        videoPanel.ActiveSelf = true;
    }

    private void ForgetScreenTap() => clickCount = 0;
}
