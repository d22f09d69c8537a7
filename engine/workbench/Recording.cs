/*
 * Steps a seeded scene in sixtieths of a second, however long each really takes, and makes a film
 * of its pictures and sound. Take prepares store, chance, window size and mixer before the scene
 * begins. Shoot then fills two files beside the target, which FilmProgram.Join makes into one.
 * Both processes end in Finish, which turns a failed exit into a UsageException.
 */
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>Plays a scene without a window and makes a film of it, with its sound, until the scene ends the game.</summary>
internal static class Recording
{
    private const int Rate = 30;
    /// <summary>
    /// Steps of the game for each picture: 60 / 30 = 2. The division drops remainders, so a Rate
    /// that doesn't divide 60 would change the film's pace.
    /// </summary>
    private const int FramesForPicture = 60 / Rate;
    private static readonly SKSizeI size = new(1280, 720);

    public static int Take(string scene, string file, string[] limit, Action<string?> begin)
    {
        // A text that is no number falls to the last case, as two limits do.
        var seconds = limit switch
        {
            [] => 600,
            [var text] when float.TryParse(text, CultureInfo.InvariantCulture, out var given) => given,
            _ => throw new UsageException("A film has a scene, a file and perhaps the number of its seconds."),
        };
        Workbench.NeedScene(scene);
        Store.OpenInMemory();
        Chance.Seed(1);
        Screen.Window = size;
        Mixer.Record();
        begin(scene);
        Game.Frame();
        // The processor draws from memory: whatever has no room there would be unpacked again for every picture.
        SKGraphics.SetResourceCacheTotalByteLimit(1 << 30);
        var (pictures, sound) = (file + ".pictures", file + ".sound");
        try
        {
            Shoot(pictures, sound, seconds);
            Finish(FilmProgram.Join(pictures, sound, file));
        }
        catch (FilmProgramMissingException missing)
        {
            throw new UsageException(missing.Message);
        }
        finally
        {
            // Reached after a failure, too; File.Delete doesn't mind a file that was never made.
            File.Delete(pictures);
            File.Delete(sound);
        }
        Game.End();
        Console.Error.WriteLine($"{file}: {Clock.Now:0.0} s, {new FileInfo(file).Length / 1e6:0.0} MB");
        return 0;
    }

    private static void Shoot(string pictures, string sound, float seconds)
    {
        using var track = new SoundTrack(sound);
        var writer = FilmProgram.WritePictures(pictures, size, Rate);
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var pixels = new byte[size.Width * size.Height * 4];
        var writing = Task.CompletedTask;
        for (var frame = 0; !Game.IsOver && frame < seconds * 60; frame++)
        {
            Game.Frame();
            track.Frame();
            if (frame % FramesForPicture != 0)
            {
                continue;
            }
            // The film program works on one picture while the next is drawn.
            writing.GetAwaiter().GetResult();
            Game.Draw(surface.Canvas, size.Width, size.Height, holdsPicture: true);
            using var drawn = surface.PeekPixels();
            // The pending write reads this same buffer, so it may be filled again only after the
            // wait above.
            Marshal.Copy(drawn.GetPixels(), pixels, 0, pixels.Length);
            writing = writer.StandardInput.BaseStream.WriteAsync(pixels).AsTask();
        }
        writing.GetAwaiter().GetResult();
        // The end of its input tells the program that no picture follows; only then can Finish
        // wait for its exit.
        writer.StandardInput.Close();
        Finish(writer);
    }

    private static void Finish(Process program)
    {
        using (program)
        {
            program.WaitForExit();
            if (program.ExitCode != 0)
            {
                throw new UsageException("The film could not be written.");
            }
        }
    }

    /// <summary>The sound of each frame, as plain numbers in a file.</summary>
    private sealed class SoundTrack(string file) : IDisposable
    {
        private readonly FileStream stream = File.Create(file);
        private readonly float[] block = new float[MixDown.Block * 2];
        private long wanted, written;

        public void Frame()
        {
            // Only whole blocks are rendered, and what is too much counts for the next step. Were
            // a step 800 samples and a block 512, the first three steps would render 2, 2 and 1
            // blocks.
            for (wanted += MixDown.Rate / 60; written < wanted; written += MixDown.Block)
            {
                Mixer.Render(block);
                stream.Write(MemoryMarshal.AsBytes(block.AsSpan()));
            }
        }

        public void Dispose() => stream.Dispose();
    }
}
