/*
 * Takes a film from the tap on its poster to the return of the wall. CheckAndPlayFilm starts two
 * routines side by side: Swap changes what stands behind the curtain, while Begin waits the same
 * CurtainTime before it gives the film to the player. From there the player's events lead on, to
 * playing, to the notice of a failure or to the closing after the end. Begin, HideNotice,
 * CloseAfterEnd and DelayedBackPlay wait first, so they look at the shared state again before they
 * act.
 */
namespace Velundra.Cinema;

/// <summary>The screen: from the tap on a poster until the curtain closes again.</summary>
public sealed partial class CinamaManager
{
    /// <summary>
    /// Longer than CurtainTime, so backGame can't start the swap back to the wall while the swap to
    /// the screen still runs.
    /// </summary>
    private const float StartGuard = 1;
    private const float MusicPause = 3;

    /// <summary>Time to ask for the film once more.</summary>
    private const float AfterEnd = 2.5f;
    private const float LongestPreparation = 5;
    private const float FullScale = 1.28f;
    private static readonly Vector2 Aside = new(1.25f, -0.75f);

    private bool isFullscreen;

    /// <summary>The screen stands where the posters hung, or is about to.</summary>
    private bool isFilmOn;

    public void Previous()
    {
        // Before the first film the index is -1, and nothing happens then either.
        if (currentFilmIndex >= 1)
        {
            CheckAndPlayFilm(currentFilmIndex - 1);
        }
    }

    public void nextone()
    {
        if (currentFilmIndex < filmEntries.Count - 1)
        {
            CheckAndPlayFilm(currentFilmIndex + 1);
        }
    }

    public void backGame()
    {
        if (!trueorfals)
        {
            trueorfals = true;
            CallLater(ReleaseGuard, ClickPause);
            exitLoadFilm();
            apnelLoding.Switch(false);
        }
        // OnStart sets BackFromVideo when another scene asked for the film. Closing it then leaves
        // the cinema instead of staying at the wall.
        if (Store.Int(BackFromVideo) == 1 && !Store.Has(DataFilm.VideoIndex))
        {
            Store.Delete(BackFromVideo);
            Store.Set(ReturnProtocol.LeftScene, Scenes.Active.Name);
            Scenes.Load("Category");
        }
    }

    /// <summary>The wall gives way to the screen, behind the closed curtain.</summary>
    public void playFilmAndAnimation() => Run(Swap(panelScrollbar, loadvideoPlayer));

    private void CheckAndPlayFilm(int index)
    {
        if (!PlayTime.MayBegin())
        {
            return;
        }
        trueorfals = true;
        currentFilmIndex = index;
        // The last film may have ended less than AfterEnd seconds ago, and its pending call would
        // close this one while it is still being prepared.
        CancelCalls(CloseAfterEnd);
        // A release left from an earlier tap would end the new guard too soon.
        CancelCalls(ReleaseGuard);
        CallLater(ReleaseGuard, StartGuard);
        // From one film to the next the controls are already there, so only the curtain moves.
        if (!isFilmOn)
        {
            isFilmOn = true;
            btn.Trigger("Exite");
            btnBackAndExit.Trigger("Login");
        }
        SoundOfBackStop();
        playFilmAndAnimation();
        Run(Begin(filmEntries[index].dataFilm));
    }

    private void ReleaseGuard() => trueorfals = false;

    /// <summary>Once the screen is there, the film is prepared; one that hangs is tried once more.</summary>
    private IEnumerator<Wait> Begin(DataFilm? film)
    {
        yield return Wait.Seconds(CurtainTime);
        // Another film was chosen while the curtain closed, and its own Begin takes over.
        if (filmEntries[currentFilmIndex].dataFilm != film)
        {
            yield break;
        }
        // Begin runs for every film. Without taking the handlers off first, each event would be
        // answered once more with every film.
        player.Prepared -= OnVideoPrepared;
        player.Failed -= OnVideoError;
        player.Ended -= OnVideoEnd;
        player.Prepared += OnVideoPrepared;
        player.Failed += OnVideoError;
        player.Ended += OnVideoEnd;
        FilmPlaces.Leave(player);
        FilmPlaces.Open(player, film?.Film);
        // No film counts as a failed one: the notice shows, and HideNotice leads back to the wall.
        if (player.Film is null)
        {
            OnVideoError();
            yield break;
        }
        var asked = player.Film;
        yield return Wait.Seconds(1);
        // Only a film still undecided after a second gets the loading sign, so a quick one doesn't
        // make it flash.
        apnelLoding.Switch(player.Film == asked && !player.IsPrepared && !player.HasFailed);
        yield return Wait.Seconds(LongestPreparation - 1);
        if (player.Film == asked && !player.IsPrepared && loadvideoPlayer.IsActive)
        {
            player.Film = null;
            player.Film = asked;
        }
    }

    private void SoundOfBackStop()
    {
        isBackStopped = true;
        audioback?.FadeTo(0, 0.5f);
        soundAndAnime?.Enabled = false;
        soundAndAnime?.StopClickZumy();
    }

    private void OnVideoPrepared()
    {
        apnelLoding.Switch(false);
        checkinternet.Switch(false);
        PlayVideo();
    }

    private void PlayVideo()
    {
        // The film may be ready only after the child has gone back, and must not play behind the
        // wall.
        if (player.IsPrepared && isFilmOn)
        {
            player.Play();
            ShowButtons(plays: true);
            IsVideoPlaying = true;
        }
    }

    private void PauseVideo()
    {
        if (player.IsPrepared)
        {
            player.Pause();
            ShowButtons(plays: false);
            IsVideoPlaying = false;
        }
    }

    private void ShowButtons(bool plays)
    {
        playpuse.Switch(plays);
        puseplay.Switch(!plays);
    }

    private void OnVideoError()
    {
        apnelLoding.Switch(false);
        checkinternet.Switch(true);
        // A second failure gives the notice its full time again.
        CancelCalls(HideNotice);
        CallLater(HideNotice, NoticeTime);
    }

    /// <summary>Nobody is left before an empty screen.</summary>
    private void HideNotice()
    {
        checkinternet.Switch(false);
        if (isFilmOn && (player.HasFailed || player.Film is null))
        {
            backGame();
        }
    }

    private void OnVideoEnd()
    {
        IsVideoPlaying = false;
        ShowButtons(plays: false);
        // Nobody is left before an empty screen.
        CallLater(CloseAfterEnd, AfterEnd);
    }

    private void CloseAfterEnd()
    {
        // Whoever taps play within the 2.5 seconds after the end keeps the screen.
        if (isFilmOn && !IsVideoPlaying)
        {
            backGame();
        }
    }

    private void ToggleFullscreen()
    {
        Enlarge(!isFullscreen);
        animator.Trigger(isFullscreen ? "Widen" : "Narrow");
    }

    /// <summary>Curtain and audience make room for the large picture: it covers nothing and nothing covers it.</summary>
    private void Enlarge(bool large)
    {
        isFullscreen = large;
        loadvideoPlayer.ScaleTo(large ? FullScale : 1, 0.35f).Ease(Ease.InOutSine);
        audience?.MoveTo(large ? Aside : Vector2.Zero, 0.35f).Ease(Ease.InOutSine);
    }

    private void exitLoadFilm()
    {
        // Comes before Swap, which would otherwise widen the picture again over the wall.
        Enlarge(false);
        IsVideoPlaying = isFilmOn = false;
        FilmPlaces.Leave(player);
        player.Pause();
        btnBackAndExit.Trigger("Exit");
        btn.Trigger("Login");
        Run(Swap(loadvideoPlayer, panelScrollbar));
        Run(DelayedBackPlay());
    }

    private IEnumerator<Wait> Swap(SceneObject from, SceneObject to)
    {
        animator.Trigger("Exit");
        yield return Wait.Seconds(CurtainTime);
        from.ActiveSelf = false;
        to.ActiveSelf = true;
        animator.Trigger("Login");
        if (isFullscreen)
        {
            // The next film is as large as the last.
            yield return Wait.Frame;
            animator.Trigger("Widen");
        }
    }

    private IEnumerator<Wait> DelayedBackPlay()
    {
        // A film started within the next three seconds sets this again in SoundOfBackStop, and the
        // music stays silent.
        isBackStopped = false;
        yield return Wait.Seconds(MusicPause);
        if (!isBackStopped)
        {
            audioback?.FadeTo(musicVolume, 1);
            soundAndAnime?.Enabled = true;
            soundAndAnime?.StatClickZumy();
        }
    }
}
