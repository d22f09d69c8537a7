/*
 * Plays a scene in steps of a sixtieth of a second up to a given moment and saves what it shows as
 * a PNG. Take reads the options in pairs, begins the scene and then, before each step, offers Film
 * a picture, lets the hand act and runs the operations that are due. Film decides by the part of
 * the time gone by whether it wants the picture, and gathers those it takes on one sheet.
 */
using System.Globalization;

namespace Velundra.Engine;

/// <summary>A picture of any scene at any moment, after given touches, without a window and faster than time.</summary>
internal static class Shot
{
    private const float Frame = 1f / 60;

    public static int Take(string scene, string file, string[] options, Action<string?> begin)
    {
        var hand = new Hand();
        var calls = new List<(float Time, string Operation)>();
        var (at, strip, seed) = (1f, 1, 1);
        // Comes before the options are read, because --stored writes into this store.
        Store.OpenInMemory();
        Folders.Borrow();
        for (var i = 0; i < options.Length; i += 2)
        {
            var value = i + 1 < options.Length ? options[i + 1] : throw new UsageException($"{options[i]} needs a value.");
            switch (options[i])
            {
                case "--at":
                    at = Number(value);
                    break;
                case "--touch" or "--drag":
                    hand.Learn(value);
                    break;
                // A value that doesn't split into two fails the guard and ends in the default
                // case, as an unknown option does.
                case "--size" when value.Split('x') is [var across, var down]:
                    Screen.Window = new SKSizeI((int)Number(across), (int)Number(down));
                    break;
                case "--strip":
                    // At least 2, since Film takes a count of 1 for a single picture in full size.
                    strip = Math.Max(2, (int)Number(value));
                    break;
                case "--seed":
                    seed = (int)Number(value);
                    break;
                case "--do" when value.Split('@') is [var operation, var time]:
                    calls.Add((Number(time), operation));
                    break;
                // Splits at the first "=" only: "a=b=c" keeps "b=c" under "a".
                case "--stored" when value.Split('=', 2) is [var key, var kept]:
                    Store.Set(key, kept);
                    break;
                case "--clock" when DateTime.TryParse(value, CultureInfo.InvariantCulture, out var now):
                    // The wall clock stands still at this moment for the whole shot.
                    Clock.WallClock = () => now;
                    break;
                default:
                    throw new UsageException($"A shot has no option {options[i]} {value}.");
            }
        }
        Workbench.NeedScene(scene);
        Chance.Seed(seed);
        begin(scene);
        Game.Frame();
        var size = Screen.Window.Width > 0 ? Screen.Window : new SKSizeI((int)Screen.Width, (int)Screen.Height);
        var film = new Film(strip, size);
        // The time is reckoned from the count of frames, not summed up, so rounding errors don't
        // grow. With --at 1 the loop makes 60 steps, the last at 59/60.
        for (var (time, frame) = (0f, 0); time < at; time = ++frame * Frame)
        {
            film.Take(time / at);
            hand.Act(time);
            // The copy is needed because the loop removes from the list it searches. A call for
            // 0.5 runs before the step at 0.5; one timed at or after the end never runs.
            foreach (var call in calls.Where(call => call.Time <= time).ToArray())
            {
                calls.Remove(call);
                Do(call.Operation);
            }
            Game.Frame();
        }
        // The loop stops short of the whole time, so a single picture is taken only here, as is
        // the last of a short strip.
        film.Take(1);
        film.Save(file);
        Game.End();
        return 0;
    }

    private static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new UsageException($"\"{text}\" is not a number.");

    /// <summary>"Bell.Ring" or "Door.Open(2)", as a button of the scene would call it.</summary>
    private static void Do(string text)
    {
        var (name, method, argument) = Operation.Read(text);
        // Sought when the call is due, so the object may have come into the scene during play.
        var target = Find.Named(name) ?? throw new UsageException($"The scene has no object for {text}");
        var operation = new Operation();
        if (operation.Bind(target, method, argument) is { } problem)
        {
            throw new UsageException($"{problem}.");
        }
        operation.Invoke();
    }

    /// <summary>One picture, or several of one movement side by side.</summary>
    private sealed class Film
    {
        private const int Columns = 4;
        private readonly int count;
        private readonly SKSizeI size;
        private readonly SKSurface sheet;
        private int taken;

        public Film(int count, SKSizeI size)
        {
            this.count = count;
            this.size = count == 1 ? size : new SKSizeI(size.Width / 3, size.Height / 3);
            // Rows are rounded up: 6 pictures lie 4 across and 2 down.
            var (across, down) = (Math.Min(count, Columns), (count + Columns - 1) / Columns);
            sheet = SKSurface.Create(new SKImageInfo(this.size.Width * across, this.size.Height * down));
        }

        /// <summary>A strip's pictures lie evenly over the time; a single one is the last moment.</summary>
        public void Take(float part)
        {
            // Five pictures are due at 0, 0.25, 0.5, 0.75 and 1; the small allowance keeps
            // rounding from putting one off by a step.
            if (taken == count || part < (count == 1 ? 1 : taken / (count - 1f) - 0.0001f))
            {
                return;
            }
            using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
            Game.Draw(surface.Canvas, size.Width, size.Height);
            // The sheet fills row by row: the sixth picture, with taken at 5, goes to column 1 of
            // row 1, both counted from 0.
            sheet.Canvas.DrawSurface(surface, taken % Columns * size.Width, taken / Columns * size.Height);
            taken++;
        }

        /// <summary>
        /// Disposes of the sheet, so nothing can be taken or saved afterwards. The full path is
        /// formed first, so that a bare file name has a folder, too.
        /// </summary>
        public void Save(string file)
        {
            using var image = sheet.Snapshot();
            using var data = image.Encode(SKEncodedImageFormat.Png, 100);
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            using var stream = File.Create(file);
            data.SaveTo(stream);
            sheet.Dispose();
        }
    }
}
