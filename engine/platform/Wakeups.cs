using System.Diagnostics;
using System.Globalization;

namespace Velundra.Engine;

/// <summary>Has the system start this program at given times, without a window, while nobody uses it.</summary>
public static class Wakeups
{
    private static string Folder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify), "systemd", "user");

    /// <param name="name">Of the timer; what it had before is forgotten.</param>
    /// <param name="argument">What the program is started with.</param>
    /// <param name="times">Local; none takes the timer away.</param>
    /// <returns>False where the system has no such service, or the program keeps its things elsewhere than usual.</returns>
    public static bool Set(string name, string argument, IReadOnlyList<DateTime> times)
    {
        if (!OperatingSystem.IsLinux() || Folders.AreElsewhere || Environment.ProcessPath is not { } program)
        {
            return false;
        }
        var (timer, service) = (Path.Combine(Folder, name + ".timer"), Path.Combine(Folder, name + ".service"));
        try
        {
            if (times.Count == 0)
            {
                if (!File.Exists(timer))
                {
                    return true;
                }
                Tell("disable", "--now", name + ".timer");
                File.Delete(timer);
                File.Delete(service);
                return Tell("daemon-reload");
            }
            Directory.CreateDirectory(Folder);
            File.WriteAllText(service, Service(program, argument));
            File.WriteAllText(timer, Timer(times));
            return Tell("daemon-reload") && Tell("enable", "--now", name + ".timer") && Tell("restart", name + ".timer");
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or System.ComponentModel.Win32Exception)
        {
            return false;
        }
    }

    /// <summary>
    /// A program in a folder such as "Sara's" is refused there as a command, but not as what a shell is told to start. What it
    /// has opened, such as a browser, outlives it.
    /// </summary>
    internal static string Service(string program, string argument) =>
        $"[Unit]\nDescription=Velundra\n\n[Service]\nType=exec\nKillMode=process\nExecStart=/bin/sh -c 'exec \"$$0\" {argument}' {Quote(program)}\n";

    internal static string Timer(IEnumerable<DateTime> times) =>
        $"[Unit]\nDescription=Velundra\n\n[Timer]\n{string.Concat(times.Select(time => $"OnCalendar={time.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)}\n"))}\n[Install]\nWantedBy=timers.target\n";

    /// <summary>A dollar, a percent sign and a backslash mean something there.</summary>
    private static string Quote(string text) => $"\"{text.Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("%", "%%").Replace("$", "$$")}\"";

    private static bool Tell(params string[] words)
    {
        using var tool = Process.Start(new ProcessStartInfo("systemctl", ["--user", "--quiet", .. words])
        {
            RedirectStandardError = true,
            RedirectStandardOutput = true,
        });
        return tool is not null && tool.WaitForExit(3000) && tool.ExitCode == 0;
    }
}
