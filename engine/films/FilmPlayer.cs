namespace Velundra.Engine;

/// <summary>
/// Shows a film in its element, in its own shape, with its sound in time. It begins with its first picture, standing
/// still; <see cref="Play"/> may be called at once and counts from when it is there. Hidden, it stops.
/// </summary>
[InBundles]
public sealed class FilmPlayer : Graphic
{
    /// <summary>A film that lags behind its own time for longer waits for its pictures, and its sound with it.</summary>
    private const double LongestLag = 0.25;

    /// <summary>A file that was cut off has no more pictures, though it promises them.</summary>
    private const double LongestStill = 1.5;

    private Opening? opening;
    private FilmFacts? facts;
    private string place = "";
    private FilmPictures? pictures;

    // Still shown while those of another moment are on their way.
    private FilmPictures? last;
    private SoundClip? sound;
    private Voice? voice;
    private double time;
    private bool seeksAgain;
    private bool isPlaying;

    /// <summary>It can be played from now on.</summary>
    public event Action? Prepared;

    /// <summary>It has come to its end, not when somebody stopped it.</summary>
    public event Action? Ended;

    /// <summary>It can't be played: the file is broken, or the machine lacks the program for films.</summary>
    public event Action? Failed;

    /// <summary>Another one stops the present one and is made ready with the next frame, from <see cref="Time"/> on if that is set.</summary>
    public Film? Film
    {
        get;
        set
        {
            Close();
            field = value;
        }
    }

    public bool PlayOnStart { get; set; }

    public bool Loop { get; set; }

    public float Volume
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            if (voice is not null)
            {
                voice.Volume = field;
            }
        }
    } = 1;

    /// <summary>The last frame in which a film was playing.</summary>
    internal static long WatchedAt { get; private set; }

    public bool IsPrepared => facts is not null;

    /// <summary>True from <see cref="Play"/> on, also while the first picture is on its way, until pause, stop or end.</summary>
    public bool IsPlaying => isPlaying;

    public bool HasFailed { get; private set; }

    /// <summary>Seconds; 0 until it is prepared.</summary>
    public float Length => facts?.Length ?? 0;

    /// <summary>Seconds from the beginning. Set, it is where the film goes on.</summary>
    [NotInScene]
    public float Time
    {
        get => (float)time;
        set
        {
            time = Math.Clamp(value, 0, facts is null ? float.MaxValue : Length);
            if (facts is not null)
            {
                Seek();
            }
        }
    }

    protected internal override int? Look => HashCode.Combine(Changes, pictures?.Count);

    /// <summary>The film's next picture takes the place of this one in memory.</summary>
    internal override bool ComesToRest => false;

    /// <summary>From the beginning, on from where it was paused, or again from the start when it had ended. Nobody talks into it.</summary>
    public void Play()
    {
        if (HasFailed || Film is null)
        {
            return;
        }
        Sounds.LetSpeak();
        isPlaying = true;
        if (facts is not null && time >= Length)
        {
            Time = 0;
        }
    }

    public void Pause()
    {
        isPlaying = false;
        Hush(true);
    }

    /// <summary>Back to the beginning, where it waits.</summary>
    public void Stop()
    {
        Pause();
        if (time > 0)
        {
            Time = 0;
        }
    }

    /// <summary>Reads what the film is and its first picture, while the game goes on.</summary>
    public void Prepare()
    {
        if (Film is { } film && opening is null && !HasFailed)
        {
            opening = new Opening(film, time);
        }
    }

    public override void Draw(Painter painter)
    {
        if ((pictures?.Image ?? last?.Image) is not { } image)
        {
            return;
        }
        var rect = Element.Rect;
        var canvas = painter.Canvas;
        canvas.Scale(1, -1);
        var scale = Math.Min(rect.Width / image.Width, rect.Height / image.Height);
        var (x, y) = (image.Width * scale / 2, image.Height * scale / 2);
        painter.SetTint(Color);
        painter.Paint.IsAntialias = false;
        canvas.DrawImage(image, new SKRect(rect.MidX - x, -rect.MidY - y, rect.MidX + x, -rect.MidY + y), new SKSamplingOptions(SKFilterMode.Linear), painter.Paint);
        painter.Paint.IsAntialias = true;
        painter.ClearTint();
    }

    protected internal override void OnEnable()
    {
        if (PlayOnStart)
        {
            Play();
        }
    }

    protected internal override void OnFrame()
    {
        if (facts is null)
        {
            Receive();
            return;
        }
        if (!Pictures.AreShown)
        {
            pictures!.WaitFor(time);
        }
        pictures!.Show(time);
        if (pictures.Image is not null)
        {
            last?.Dispose();
            last = null;
        }
        if (seeksAgain && IsThere)
        {
            Seek();
        }
        if (isPlaying)
        {
            WatchedAt = Clock.Frame;
            Advance();
        }
    }

    protected internal override void OnDisable() => Close();

    /// <summary>The pictures of the moment last asked for have come, or never will.</summary>
    private bool IsThere => pictures!.Image is not null || pictures.IsOver;

    private void Advance()
    {
        var lag = time - pictures!.Time;
        if (pictures.IsOver && lag > LongestStill && !double.IsInfinity(lag))
        {
            End();
            return;
        }
        var isLate = lag > LongestLag && !pictures.IsOver;
        Hush(isLate);
        if (isLate)
        {
            return;
        }
        if (voice is null && sound is not null)
        {
            voice = new Voice(sound, SoundGroup.Film) { Volume = Volume };
            if (time > 0)
            {
                voice.Seek(time);
            }
            Sounds.Start(voice);
        }
        time += Clock.UnscaledDelta;
        if (time >= Length)
        {
            End();
        }
    }

    private void End()
    {
        time = Length;
        if (Loop)
        {
            Time = 0;
            return;
        }
        isPlaying = false;
        DropVoice();
        Ended?.Invoke();
    }

    /// <summary>The worker has opened the film, or found that it can't.</summary>
    private void Receive()
    {
        Prepare();
        // Where nobody watches, time runs faster than any program answers.
        var isDone = opening is not null && !HasFailed && (opening.IsDone || (!Pictures.AreShown && opening.Wait()));
        if (!isDone)
        {
            return;
        }
        if (opening!.Problem is { } problem)
        {
            Log.Warn($"The film {Film!.Name} can't be played: {problem}");
            (HasFailed, isPlaying) = (true, false);
            Failed?.Invoke();
            return;
        }
        (facts, place, sound, pictures) = (opening.Facts, opening.Place, opening.Sound, opening.TakePictures());
        if (Math.Abs(time - opening.From) > 0.01)
        {
            Time = (float)time;
        }
        Prepared?.Invoke();
    }

    private void Seek()
    {
        DropVoice();
        // A finger on a slider asks sixty times a second; the film answers as fast as it can.
        seeksAgain = !IsThere;
        if (seeksAgain)
        {
            return;
        }
        last?.Dispose();
        last = pictures!;
        last.Stop();
        pictures = new FilmPictures(place, LastMoment(time, Length));
    }

    /// <summary>At its very end a film has no picture any more.</summary>
    private static double LastMoment(double time, float length) => Math.Clamp(time, 0, Math.Max(0, length - 0.1));

    private void Hush(bool isHushed)
    {
        if (voice is not null)
        {
            voice.Paused = isHushed;
        }
    }

    private void DropVoice()
    {
        if (voice is not null)
        {
            voice.Stopped = true;
            voice = null;
        }
    }

    private void Close()
    {
        DropVoice();
        opening?.Dispose();
        pictures?.Dispose();
        last?.Dispose();
        (opening, pictures, last, facts, sound) = (null, null, null, null, null);
        (time, isPlaying, seeksAgain, HasFailed) = (0, false, false, false);
        Changes++;
    }

    /// <summary>A film being opened on another thread.</summary>
    private sealed class Opening : IDisposable
    {
        private readonly Task work;
        private readonly Lock gate = new();
        private FilmPictures? pictures;
        private bool isDisposed;

        public Opening(Film film, double from)
        {
            From = from;
            work = Task.Run(() => Open(film));
        }

        public double From { get; }

        public bool IsDone => work.IsCompleted;

        public string? Problem { get; private set; }

        public string Place { get; private set; } = "";

        public FilmFacts? Facts { get; private set; }

        public SoundClip? Sound { get; private set; }

        public bool Wait() => work.Wait(TimeSpan.FromSeconds(20));

        public FilmPictures TakePictures()
        {
            var taken = pictures!;
            pictures = null;
            return taken;
        }

        public void Dispose()
        {
            lock (gate)
            {
                isDisposed = true;
                pictures?.Dispose();
                pictures = null;
            }
        }

        private void Open(Film film)
        {
            try
            {
                Place = film.Place();
                lock (gate)
                {
                    if (isDisposed)
                    {
                        return;
                    }
                    // Its first picture is on its way while the rest is found out.
                    pictures = new FilmPictures(Place, From);
                }
                Facts = FilmFacts.Read(Place);
                if (Facts.Sound is not null)
                {
                    Sound = ReadSound(film.Name);
                }
                pictures.WaitFor(From);
                if (pictures.Image is null)
                {
                    throw new InvalidDataException("none of its pictures can be read");
                }
            }
            catch (Exception fault) // A film from outside can be broken in any way, and on a worker nobody else would hear of it.
            {
                Problem = fault.Message;
            }
        }

        private SoundClip? ReadSound(string name)
        {
            using var process = FilmProgram.ReadSound(Place, Facts!);
            using var memory = new MemoryStream();
            process.StandardOutput.BaseStream.CopyTo(memory);
            if (memory.Length == 0)
            {
                return null;
            }
            var bytes = memory.ToArray();
            return SoundClip.FromOgg(name, () => new MemoryStream(bytes, writable: false));
        }
    }
}
