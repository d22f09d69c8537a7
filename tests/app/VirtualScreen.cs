using System.Buffers.Binary;
using System.Diagnostics;
using System.Globalization;

namespace Velundra.Tests.App;

/// <summary>A screen of its own for the real program, with a mouse, and its picture to look at.</summary>
public sealed class VirtualScreen : IDisposable
{
    public const int Width = 1280;
    public const int Height = 720;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("velundra");
    private readonly Process server;
    private readonly string display;
    private readonly List<Process> programs = [];
    private string? bus;

    public VirtualScreen()
    {
        server = Start("Xvfb", ["-displayfd", "1", "-screen", "0", $"{Width}x{Height}x24", "-fbdir", folder.FullName], null);
        display = $":{server.StandardOutput.ReadLine()}";
    }

    /// <summary>The program with a memory of its own: TEST_PROGRAM as families get it, or else what was built for the tests.</summary>
    /// <param name="scene">What it opens.</param>
    /// <param name="temporary">Its folder for what is passed on, if not the usual one.</param>
    public Process Open(string scene, string? temporary = null)
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root!.FullName, "Velundra.slnx")))
        {
            root = root.Parent;
        }
        var built = Environment.GetEnvironmentVariable("TEST_PROGRAM") ?? Path.Combine(root.FullName, "src/bin/Release/net10.0/Velundra");
        var program = Start(built, [scene], display, temporary);
        programs.Add(program);
        return program;
    }

    /// <summary>What this test program can do beside a test, with the same memory.</summary>
    public void Do(string what)
    {
        using var tool = Start("dotnet", [typeof(VirtualScreen).Assembly.Location, what], display);
        tool.WaitForExit();
        Assert.Equal(0, tool.ExitCode);
    }

    /// <summary>A notification service, as desktops have one: a click takes a notice up. For all that starts from now on it is midday.</summary>
    /// <returns>Where programs find it.</returns>
    public string ServeNotices()
    {
        var daemon = Start("dbus-daemon", ["--session", "--nofork", "--print-address"], display);
        programs.Add(daemon);
        bus = daemon.StandardOutput.ReadLine();
        var settings = Path.Combine(folder.FullName, "dunstrc");
        File.WriteAllText(settings, "[global]\nmouse_left_click = do_action, close_current\norigin = top-right\noffset = 10x10\nwidth = 400\n[urgency_normal]\ntimeout = 0\n");
        programs.Add(Start("dunst", ["-conf", settings], display));
        return bus!;
    }

    /// <summary>How many notices can be seen.</summary>
    public int CountNotices()
    {
        using var tool = Start("dunstctl", ["count", "displayed"], display);
        return int.TryParse(tool.StandardOutput.ReadToEnd(), CultureInfo.InvariantCulture, out var count) ? count : 0;
    }

    /// <summary>The system's sound, with a loudspeaker and a microphone. It ends when it is killed, and can begin anew.</summary>
    /// <param name="hasDevices">Without them it knows of nothing that could be heard.</param>
    public Process ServeSound(bool hasDevices = true)
    {
        var place = Directory.CreateDirectory(Path.Combine(folder.FullName, "pulse"));
        string[] devices = ["-L", "module-null-sink sink_name=speaker", "-L", "module-always-sink", "-L", "module-remap-source master=speaker.monitor source_name=ear"];
        var service = Start("pulseaudio", [
            "-n", "--daemonize=no", "--exit-idle-time=-1", "--use-pid-file=no", .. hasDevices ? devices : [],
            "-L", $"module-native-protocol-unix socket={place}/native auth-anonymous=1"], display);
        programs.Add(service);
        return service;
    }

    /// <summary>As if the last loudspeaker were unplugged, and the microphone with it.</summary>
    public void Unplug()
    {
        foreach (var device in new[] { "module-always-sink", "module-remap-source", "module-null-sink" })
        {
            using var tool = Start("pactl", ["unload-module", device], display);
            tool.WaitForExit();
            Assert.Equal(0, tool.ExitCode);
        }
    }

    /// <summary>Whether a program plays in the system's sound, and whether one listens.</summary>
    public (bool Plays, bool Listens) Hear()
    {
        return (Has("sink-inputs"), Has("source-outputs"));

        bool Has(string kind)
        {
            using var tool = Start("pactl", ["list", "short", kind], display);
            return tool.StandardOutput.ReadToEnd().Contains("protocol-native", StringComparison.Ordinal);
        }
    }

    /// <summary>A window manager with four desktops.</summary>
    public void ManageWindows() => programs.Add(Start("openbox", ["--sm-disable"], display));

    /// <summary>Moves the mouse and its button, in words of xdotool: "mousemove 10 20 mousedown 1".</summary>
    public void Mouse(string words)
    {
        using var tool = Start("xdotool", words.Split(' '), display);
        tool.WaitForExit();
        Assert.Equal(0, tool.ExitCode);
    }

    /// <summary>What the screen shows now, as the server keeps it in its file.</summary>
    public SKBitmap Look()
    {
        var dump = File.ReadAllBytes(Path.Combine(folder.FullName, "Xvfb_screen0"));
        int Header(int field) => BinaryPrimitives.ReadInt32BigEndian(dump.AsSpan(field * 4));
        // The header, then a table of colours of twelve bytes each, then the rows.
        var start = Header(0) + Header(19) * 12;
        var (rowBytes, size) = (Header(12), new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        var picture = new SKBitmap(size);
        dump.AsSpan(start, rowBytes * Height).CopyTo(picture.GetPixelSpan());
        return picture;
    }

    public void Dispose()
    {
        foreach (var process in programs.Append(server))
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
        folder.Delete(recursive: true);
    }

    private Process Start(string name, string[] arguments, string? display, string? temporary = null)
    {
        var start = new ProcessStartInfo(name, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["VELUNDRA_HOME"] = folder.FullName;
        start.Environment["XDG_RUNTIME_DIR"] = folder.FullName;
        start.Environment["DISPLAY"] = display;
        start.Environment.Remove("WAYLAND_DISPLAY");
        if (temporary is not null)
        {
            start.Environment["TMPDIR"] = temporary;
        }
        if (bus is not null)
        {
            start.Environment["DBUS_SESSION_BUS_ADDRESS"] = bus;
            start.Environment["TZ"] = string.Create(CultureInfo.InvariantCulture, $"Etc/GMT{DateTime.UtcNow.Hour - 12:+0;-0;+0}");
        }
        var process = Process.Start(start)!;
        process.ErrorDataReceived += (_, line) => Console.Error.WriteLine(line.Data);
        process.BeginErrorReadLine();
        return process;
    }
}
