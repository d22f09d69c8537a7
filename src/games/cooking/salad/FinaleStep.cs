namespace Velundra.Games.Cooking.Salad;

/// <summary>The salad's great moment: sun, a rainbow from the watering, guests with wings, and a photo.</summary>
public sealed class FinaleStep : SaladGame_TaskManager
{
    private const int PhotoSize = 900;

    public SceneObject salad_pos_2 = null!;
    public SceneObject rainbow = null!;
    public SceneObject butterflies = null!;

    /// <summary>The salad once more, for the photo.</summary>
    public SpriteRenderer portrait = null!;

    /// <summary>Asleep in the finished salad, on some days.</summary>
    public SleepyLadybird[] sleepers = [];
    public VegetableBand band = null!;

    /// <summary>On some days the vegetables play for him in the end.</summary>
    protected override IEnumerator<Wait>? Surprise => Plays.Bring(5) ? PlayMusic() : null;

    protected override IEnumerator<Wait> ProgressSequence()
    {
        yield return Wait.EndOfFrame;
        using (var pixels = Portraits.Take(Design.served, PhotoSize, PhotoSize / Screen.PixelsPerUnit / 2))
        {
            portrait.Picture = Content.MakePicture(pixels, "salad");
        }
        yield return Wait.Seconds(sequenceStartDelay);
        Sounds.PlaySFX("Slide");
        yield return MoveToPos(Design.served, salad_pos_2.Position, 1);
        zumiAnim?.Trigger("Happiness");
        Celebrate(Design.served);
        Sounds.PlaySFX("Clap");
        if (!Plays.Bring(3))
        {
            Sounds.PlayVoiceLine("Finale");
        }
        butterflies.ActiveSelf = true;
        rainbow.ActiveSelf = true;
        rainbow.FadeTo(1, 1.2f).From(0);
        yield return Wait.Seconds(1.2f);
        if (Plays.Bring(3))
        {
            yield return Run(WakeLadybirds());
        }
        Sounds.Ask("ScreenShot", () => hasTakenPhoto);
        CameraSmoothScaleUp(0.5f, new Vector2(1.24f, 7.77f));
        ShowHint("click", cameraBtn);
        GameIsFinished(sequenceEndDelay);
    }

    private IEnumerator<Wait> WakeLadybirds()
    {
        foreach (var sleeper in sleepers)
        {
            sleeper.Object.ActiveSelf = true;
        }
        Sounds.Ask("Wake", () => Array.TrueForAll(sleepers, sleeper => sleeper.IsAwake), since: 3);
        while (Array.Find(sleepers, sleeper => !sleeper.IsAwake) is { } next)
        {
            ShowHint("click", next.Object);
            yield return Wait.Until(() => next.IsAwake);
        }
        EndHint();
        yield return Wait.Seconds(0.8f);
    }

    private IEnumerator<Wait> PlayMusic()
    {
        Sounds.PlayVoiceLine("Band");
        yield return Speech.Silence(3);
        yield return band.Run(band.Play());
    }
}
