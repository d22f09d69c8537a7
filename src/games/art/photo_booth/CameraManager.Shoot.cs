/*
 * Runs one photo session from the first greeting to the finished pictures. Shoot sets the scene,
 * waits for the camera, runs TakePose for each pose in turn and then ShowAll, waiting for each
 * routine before the next begins; only the moth's flight runs alongside. The list of photos is
 * made in Shoot and filled by TakePose, and its length decides which mishap comes and how many
 * panels open. While the session runs, isScenarioRunning is set and the screenshot button is
 * hidden.
 */
namespace Velundra.Games.Art.PhotoBooth;

/// <summary>Three poses, each counted down from five; who presses the ball again is ready, and hears "one!" at once.</summary>
public sealed partial class CameraManager
{
    private const int Poses = 3;
    /// <summary>
    /// Numbers above the count of spoken clips are only shown, not said.
    /// </summary>
    private const int Count = 5;
    private const float FullVolume = 0.5f;

    private IEnumerator<Wait> Shoot()
    {
        ResetAll();
        isScenarioRunning = true;
        screenshotButton.ActiveSelf = false;
        HangBackdrop();
        HandTutorial.Here?.PauseTutorial();
        tail.ActiveSelf = false;
        zumi.Object.ActiveSelf = true;
        zumi.Wave();
        GameSounds.Narrator.SayNext(Deck.Draw(shoot));
        outline.FadeTo(1, 0.4f);
        yield return new Impatience().Quiet(5);
        if (Plays.Number <= 2)
        {
            // Later the light on the floor says it.
            GameSounds.Narrator.SayNext(place);
        }
        yield return CameraIsThere();
        // Holds only the photos that succeeded, so its count can be lower than the number of poses
        // done.
        var photos = new List<Picture>();
        foreach (var pose in Deck.Draw("PhotoBooth.poses", poses, Poses))
        {
            yield return Run(TakePose(pose, photos));
        }
        outline.FadeTo(0, 0.3f);
        // Without a single photo the showing is skipped, but the steps below still end the session
        // and bring the button back.
        if (photos.Count > 0)
        {
            yield return Run(ShowAll(photos));
        }
        zumi.Object.ActiveSelf = false;
        tail.ActiveSelf = true;
        isScenarioRunning = false;
        screenshotButton.ActiveSelf = true;
        // Who has seen enough is shown the way out.
        HandTutorial.Here?.ResetValues();
        HandTutorial.Here?.Point(exitButton, asks: () => leave);
    }

    /// <summary>
    /// A missing camera ends the wait as well, so the session goes on without one instead of
    /// standing still.
    /// </summary>
    private Wait CameraIsThere() => Wait.Until(() => rawImage.IsLive || rawImage.IsMissing, 10, "a picture of the camera");

    private IEnumerator<Wait> TakePose(Pose pose, List<Picture> photos)
    {
        yield return Speech.Silence(3);
        zumi.Do(pose.name);
        GameSounds.Narrator.SayNext(pose.voice);
        // Cleared only now, so that a press from before this countdown doesn't shorten it.
        isPressed = false;
        for (var number = Count; number > 0; number--)
        {
            countdownText.Text = $"{number}";
            countdownText.Object.ScaleTo(1, 0.5f).From(new Vector2(1.6f)).Ease(Ease.OutBack);
            if (number <= audios.Length)
            {
                music?.FadeTo(0, 0.4f);
                // Counted from the end, so the last clip belongs to 1 and the one before it to 2.
                // The test above keeps the index within the array.
                GameSounds.Narrator.SayNext(audios[^number]);
            }
            // The second photo has a visitor.
            if (number == 1 && photos.Count == 1 && Plays.Bring(2))
            {
                // Not waited for: the flight takes two seconds and the last number one, so the
                // moth is about halfway across when the shutter goes.
                Run(FlyThrough());
            }
            var next = Clock.Now + 1;
            // Who still says what to be finishes before the first number that is spoken.
            yield return Wait.Until(() => (isPressed && number > 1) || (Clock.Now >= next && (number != audios.Length + 1 || Sounds.Said is null)));
            // A press at 4 ends the wait at once and sets the number to 2; the loop then takes one
            // off, and 1 comes next. At 1 a press no longer cuts the wait, so the last number
            // keeps its full second.
            number = isPressed ? Math.Min(number, 2) : number;
        }
        // The window may have been away meanwhile, and with it the camera.
        yield return CameraIsThere();
        countdownText.Text = "";
        GameSounds.Effects?.PlayOneShot(shutter);
        // When no picture comes back, nothing is added, but flash, powder and music go on as
        // usual.
        if (TakePhoto() is { } photo)
        {
            photos.Add(photo);
        }
        flash.Alpha = 0.95f;
        flash.FadeTo(0, 0.5f);
        powder?.Play();
        music?.FadeTo(FullVolume, 0.8f);
        yield return Wait.Seconds(0.5f);
        yield return Run(Surprise(pose, photos.Count));
    }

    /// <summary>The middle of the mirror, as a square, with what flies before it.</summary>
    private Picture? TakePhoto()
    {
        // The full frame is released on leaving the method; the square is a bitmap of its own and
        // outlives it.
        using var whole = rawImage.TakePhoto();
        if (whole is null)
        {
            return null;
        }
        var side = Math.Min(whole.Width, whole.Height);
        var square = new SKBitmap(side, side);
        using (var canvas = new SKCanvas(square))
        {
            // Moves the frame so that its middle fills the square: 1280 × 720 gives a side of 720
            // and a shift of -280, which cuts 280 from the left and right.
            canvas.DrawBitmap(whole, (side - whole.Width) / 2, (side - whole.Height) / 2, SKSamplingOptions.Default);
            if (moth is { Alpha: > 0, Picture: { } wings })
            {
                // Pixels of the photo for each unit of the mirror: a side of 720 over a mirror 480
                // wide gives 1.5.
                var scale = side / mirror.Need<Element>().Rect.Width;
                var at = moth.Need<Element>().AnchoredPosition;
                // The moth's place is measured from the middle with y upwards, the bitmap's from
                // the upper left with y downwards, hence the minus. With that scale of 1.5, (100,
                // 50) becomes (510, 285).
                var (x, y) = (side / 2f + at.X * scale, side / 2f - at.Y * scale);
                canvas.DrawImage(wings.Image, SKRect.Create(x - wings.Width * scale / 2, y - wings.Height * scale / 2, wings.Width * scale, wings.Height * scale), new SKSamplingOptions(SKFilterMode.Linear));
            }
        }
        cord.Add(square);
        return Content.MakePicture(square, "photo");
    }

    private IEnumerator<Wait> FlyThrough()
    {
        var wings = moth.Need<Element>();
        // TakePhoto also goes by this alpha: above 0 the moth is painted into the photo, and the 0
        // at the end keeps it out of later ones.
        moth.Alpha = 1;
        wings.AnchoredPosition = new Vector2(-330, -160);
        yield return wings.MoveTo(new Vector2(330, 190), 2).Ease(Ease.InOutSine);
        moth.Alpha = 0;
    }

    /// <summary>What goes wrong at a photographer's, a little more with each visit.</summary>
    private IEnumerator<Wait> Surprise(Pose pose, int taken)
    {
        // The count is tested first, so Bring is asked only when that mishap's turn has come.
        if (taken == 2 && Plays.Bring(2))
        {
            Tell(mothVoice, 2);
        }
        else if (taken == 1 && Plays.Bring(3))
        {
            zumi.Do(pose.name);
            Tell(lateVoice, 3);
        }
        else if (taken == Poses && Plays.Bring(5))
        {
            // The turn is still settling in when the drop begins. The backdrop stays down
            // afterwards, until HangBackdrop lifts it at the next session.
            backdrop.TurnTo(-9, 0.25f).Ease(Ease.OutQuad);
            yield return Wait.Seconds(0.3f);
            backdrop.MoveBy(new Vector2(0, -9), 0.7f).Ease(Ease.InQuad);
            Tell(backdropVoice, 5);
        }
        var child = new Impatience();
        yield return child.Seconds(1);
        yield return child.Quiet(3);
        // The photo wants to be looked at.
        yield return child.Seconds(1.5f);
    }

    /// <summary>It may have fallen down.</summary>
    private void HangBackdrop()
    {
        // The drop of 9 in Surprise is enough to make the position differ, so the place alone
        // tells that the tilt must be undone too.
        if (backdrop.Position != hangs)
        {
            backdrop.TurnTo(0, 0.7f);
            backdrop.MoveTo(hangs, 0.9f).Ease(Ease.OutBack);
        }
    }

    /// <summary>Who knows a mishap sees it without being told.</summary>
    private static void Tell(SoundClip? line, int since)
    {
        // A line with 2 is told up to play number 2 and left out from 3 on; one with 5 is told
        // every time.
        if (Plays.Number <= since || since == 5)
        {
            GameSounds.Narrator.SayNext(line);
        }
    }

    private IEnumerator<Wait> ShowAll(List<Picture> photos)
    {
        yield return new Impatience().Quiet(4);
        mirror.ActiveSelf = false;
        finall.ActiveSelf = true;
        for (var i = 0; i < oreImages.Count; i++)
        {
            // The whole panel is switched, so one without a photo doesn't stay behind as an empty
            // frame.
            var panel = oreImages[i].Object.Parent!;
            panel.ActiveSelf = i < photos.Count;
            if (i < photos.Count)
            {
                oreImages[i].Picture = photos[i];
                // Whatever the camera's own size.
                oreImages[i].Object.LocalScale = new Vector2(416f / photos[i].Width);
                // The panels unfold from a narrow strip, each a quarter of a second after the one
                // before.
                panel.ScaleTo(1, 0.5f).From(new Vector2(0.05f, 1)).After(i * 0.25f).Ease(Ease.OutBack);
            }
        }
        zumi.Cheer();
        star.Come();
        GameSounds.Narrator.SayNext(end);
        yield return Wait.Seconds(3);
    }
}
