using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.Versioning;
using System.Security;
using Microsoft.Win32;

namespace Velundra.Engine;

/// <summary>
/// Has the system open a kind of links with this program. A family only unpacks it, so nobody else tells the system. Links that
/// another program has stay with that one.
/// </summary>
public static class LinkScheme
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>Takes a moment: call it where nobody waits.</summary>
    /// <param name="scheme">What stands before the colon.</param>
    /// <param name="name">Of the program, for people.</param>
    public static void Take(string scheme, string name)
    {
        if (Folders.AreElsewhere || Environment.ProcessPath is not { } program)
        {
            return;
        }
        try
        {
            if (OperatingSystem.IsWindows())
            {
                TakeOnWindows(scheme, name, program);
            }
            else if (OperatingSystem.IsLinux())
            {
                TakeOnLinux(scheme, name, program);
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or SecurityException or Win32Exception)
        {
            Log.Info($"Links don't open {name}: {fault.Message}");
        }
    }

    /// <summary>
    /// A dollar, a backslash and the like mean something between quotes, a backslash and a percent sign in the whole file. A plain
    /// path has no quotes: not all that opens links reads them.
    /// </summary>
    internal static string Entry(string scheme, string name, string program)
    {
        var quoted = string.Concat(program.Select(letter => "\"`$\\".Contains(letter) ? $"\\{letter}" : $"{letter}"));
        var command = program.All(letter => char.IsLetterOrDigit(letter) || "/.-_".Contains(letter)) ? program : $"\"{quoted.Replace("\\", "\\\\").Replace("%", "%%")}\"";
        return $"[Desktop Entry]\nType=Application\nName={name}\nExec={command} %u\nNoDisplay=true\nMimeType=x-scheme-handler/{scheme};\n";
    }

    internal static void TakeOnLinux(string scheme, string name, string program)
    {
        var folder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "applications");
        var (file, kind, entry) = ($"{scheme}-links.desktop", $"x-scheme-handler/{scheme}", Entry(scheme, name, program));
        var place = Path.Combine(folder, file);
        var isKnown = File.Exists(place);
        if (isKnown ? File.ReadAllText(place) == entry : Ask("query", "default", kind) != "")
        {
            return;
        }
        Directory.CreateDirectory(folder);
        File.WriteAllText(place, entry);
        if (!isKnown)
        {
            Ask("default", file, kind);
        }
    }

    private static string Ask(params string[] words)
    {
        using var tool = Process.Start(new ProcessStartInfo("xdg-mime", words) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        tool.ErrorDataReceived += static (_, _) => { };
        tool.BeginErrorReadLine();
        var said = tool.StandardOutput.ReadToEndAsync();
        return said.Wait(Patience) ? said.Result.Trim() : throw new IOException("xdg-mime doesn't answer");
    }

    [SupportedOSPlatform("windows")]
    private static void TakeOnWindows(string scheme, string name, string program)
    {
        const string Opens = @"shell\open\command";
        var command = $"\"{program}\" \"%1\"";
        using (var known = Registry.ClassesRoot.OpenSubKey($@"{scheme}\{Opens}"))
        {
            if (known?.GetValue(null) is string now && (now == command || IsOfAnother(now, program)))
            {
                return;
            }
        }
        using var links = Registry.CurrentUser.CreateSubKey($@"Software\Classes\{scheme}");
        links.SetValue(null, $"URL:{name}");
        links.SetValue("URL Protocol", "");
        using var opens = links.CreateSubKey(Opens);
        opens.SetValue(null, command);
    }

    /// <summary>Neither this program in a folder where it was before, nor one that is gone.</summary>
    private static bool IsOfAnother(string command, string program)
    {
        var file = command.Split('"').ElementAtOrDefault(1) ?? command.Split(' ')[0];
        return File.Exists(file) && !Path.GetFileName(file).Equals(Path.GetFileName(program), StringComparison.OrdinalIgnoreCase);
    }
}
