namespace Velundra.Games.Science.Maze;

/// <summary>The lines that belong to a moment of the journey.</summary>
public sealed partial class VoiceManager
{
    /// <summary>So long a tap in the third journey has to wait for the first words.</summary>
    private const float LongestLock = 1.5f;

    public IEnumerator<Wait> PlayStartGameVoiceRoutine()
    {
        startGameVoiceFinished = false;
        yield return Run(Say(Deck.Draw(startGameVoices)));
        startGameVoiceFinished = true;
    }

    /// <param name="stage">1, 2 or 3.</param>
    /// <param name="onComplete">When it has been said.</param>
    public void PlayStageIntro(int stage, Action onComplete) => Run(Introduce(stage, onComplete));

    public void PlayFogOfWarVoice() => Run(SayAfterOthers(Deck.Draw(fogOfWarVoices)));

    public void PlayTutorialVoice()
    {
        if (!playerMovedOnce)
        {
            Run(Teach());
        }
    }

    public void PlayExitRevealVoice() => Run(SayImportant(Deck.Draw(exitRevealVoices)));

    public IEnumerator<Wait> PlayCollectVoice() => PlayVoice(collectVoices);

    /// <summary>He counts, and hops about with his camera meanwhile.</summary>
    public IEnumerator<Wait> PhotoCaptureRoutine()
    {
        if (photoCaptureVoices.Count > 0)
        {
            player?.Zumi_TakePhoto();
            yield return Run(Say(Deck.Draw(photoCaptureVoices)));
        }
    }

    public void PlayPhotoVoice() => Run(PlayVoice(photoVoices));

    public IEnumerator<Wait> PlayVoice(List<SoundClip> lines)
    {
        if (!Speech.IsEnough)
        {
            yield return Run(SayAfterOthers(Deck.Draw(lines)));
        }
    }

    /// <summary>One photo is taken, one is missing.</summary>
    public void PlayNextStepVoice()
    {
        if (currentStage <= 2)
        {
            nextStepSource.SayWhenQuiet(Deck.Draw(nextStepVoices));
        }
    }

    public void PlayStage3SpecialVoice() => nextStepSource.Remark(stage3SpecialVoice);

    /// <summary>After a bump, but not after each: whoever taps on would hear nothing else.</summary>
    public void PlayWallVoice()
    {
        if (introFinished && Sounds.Said is null && Clock.Now - lastWallVoiceTime > movementVoiceCooldown)
        {
            lastWallVoiceTime = Clock.Now;
            Run(Say(Deck.Draw(wallVoices)));
        }
    }

    public void PlayPrankVoice() => voiceSource.Remark([.. prankVoices]);

    /// <summary>What a sight is called, and something to marvel at. The music makes room.</summary>
    public IEnumerator<Wait> PlayPhotoItemVoice(string itemName)
    {
        StopAllVoices();
        stopRequested = false;
        var id = PlayerController.IdOf(itemName);
        if (photoVoiceEntries.Find(entry => entry.itemName == id) is not { } told)
        {
            Log.Warn($"Photo Voice not found for item: {id}");
            yield break;
        }
        IsPhotoItemVoicePlaying = true;
        Music?.SetDucked(true);
        // The album tells it again to whoever wants to hear it.
        foreach (var line in Speech.IsBrisk ? [told.titleVoice] : new[] { told.titleVoice, told.descriptionVoice })
        {
            if (!stopRequested)
            {
                yield return Run(Say(line));
            }
        }
        stopRequested = false;
        IsPhotoItemVoicePlaying = false;
        Music?.SetDucked(false);
    }

    private IEnumerator<Wait> Introduce(int stage, Action onComplete)
    {
        yield return Wait.Until(() => startGameVoiceFinished, Politeness, "the first words");
        var isAtSea = stage == 3 && playerMove is not null;
        if (isAtSea)
        {
            playerMove!.inputLocked = true;
            CallLater(() => playerMove!.inputLocked = false, LongestLock);
        }
        var lines = stage switch
        {
            1 => stage1Voices,
            2 => stage2Voices,
            3 => stage3Voices,
            _ => [],
        };
        yield return Run(Say(Deck.Draw(lines)));
        introFinished = true;
        onComplete();
    }

    /// <summary>How to steer: until he moves.</summary>
    private IEnumerator<Wait> Teach()
    {
        yield return Speech.Silence(Politeness);
        if (playerMovedOnce)
        {
            yield break;
        }
        importantVoicePlaying = true;
        var line = Deck.Draw(tutorialVoices);
        voiceSource.Play(line);
        yield return Wait.Until(() => !voiceSource.IsPlaying || voiceSource.Clip != line || playerMovedOnce);
        if (voiceSource.IsPlaying && voiceSource.Clip == line)
        {
            voiceSource.Stop();
        }
        importantVoicePlaying = false;
    }

    private IEnumerator<Wait> SayImportant(SoundClip? line)
    {
        importantVoicePlaying = true;
        yield return Run(SayAfterOthers(line));
        importantVoicePlaying = false;
    }

    private IEnumerator<Wait> SayAfterOthers(SoundClip? line)
    {
        yield return Speech.Silence(Politeness);
        StopAllVoices();
        yield return Run(Say(line));
    }
}
