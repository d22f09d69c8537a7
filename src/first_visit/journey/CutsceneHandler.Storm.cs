namespace Velundra.FirstVisit.Journey;

/// <summary>The weather of the flight: it turns where the little cloud lives, whatever the child does.</summary>
public sealed partial class CutsceneHandler
{
    public void StartChangeColorscloudsDark() => cloudsDark.ForEach(cloud => Fade(cloud, new Color(0.227f, 0.227f, 0.227f)));

    /// <summary>The sky is dark where the cloud lives.</summary>
    public void StartChangeColors()
    {
        for (var i = 0; i < backColor.Count; i++)
        {
            Fade(backColor[i], i == 1 ? new Color(0.302f, 0.251f, 0.251f) : new Color(0, 0, 0));
        }
    }

    /// <summary>The land in the sun is past.</summary>
    public void DeactivateFirstTwoObjectsAndRelated()
    {
        if (backgroundLoops.Count < 4)
        {
            return;
        }
        for (var i = 0; i < 4; i++)
        {
            Switch(backgroundLoops[i], i >= 2);
        }
    }

    private static void Fade(SpriteRenderer renderer, Color target)
    {
        if (renderer.Exists())
        {
            renderer.TintTo(target, Change);
        }
    }

    private void TurnWeather()
    {
        if (winTimer >= Lightning && !hasRun)
        {
            hasRun = true;
            DeactivateFirstTwoObjectsAndRelated();
            SetMusic(0.05f);
            StartChangeColors();
            StartChangeColorscloudsDark();
            friend?.Come();
            Run(Thunder());
        }
        if (winTimer >= Rain && !hasScenarioRun)
        {
            hasScenarioRun = true;
            detectCollision?.Enabled = false;
            rain.Switch(true);
            friend?.Cry();
            Run(Flash());
        }
        fasleSoundConffity = winTimer is < Lightning or >= VoicesBack and < End;
        SoundTrueFals.Switch(fasleSoundConffity);
        if (winTimer >= LastStar && !saysLast && Sounds.Said is null)
        {
            saysLast = true;
            PlaySpecificTrack(7);
        }
        if (winTimer >= End)
        {
            hasWon = true;
            Run(Finish());
        }
        else if (managerPlayer.SinceTap > HelpAfter && winTimer < LastStar && Sounds.Said is null && managerPlayer.MayBeHelped())
        {
            PlaySpecificTrack(6);
        }
    }

    private IEnumerator<Wait> Thunder()
    {
        lightning1.Switch(true);
        BalloonPlayreclipsource.PlayOneShot(BalloonPlayreclip.ElementAtOrDefault(3), 0.5f);
        yield return Wait.Seconds(2);
        lightning1.Switch(false);
        yield return Speech.Silence(2);
        PlaySpecificTrack(4);
        friend?.Cry();
    }

    /// <summary>Slow enough for eyes that flashes hurt.</summary>
    private IEnumerator<Wait> Flash()
    {
        for (var i = 0; i < 4 && !hasWon; i++)
        {
            lightning2.Switch(true);
            lightning1.Switch(false);
            managerPlayer.PlaySpecific(1);
            yield return Wait.Seconds(2);
            lightning2.Switch(false);
            lightning1.Switch(!hasWon);
            managerPlayer.PlaySpecific(1);
            yield return Wait.Seconds(1);
        }
        lightning1.Switch(false);
    }
}
