using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Velundra.Tests.Engine.Platform;

public sealed partial class WakeupsTests
{
    /// <summary>The system reads the line by its own rules, which this does as well.</summary>
    [Theory]
    [InlineData("برنامه‌ها (۲)")]
    [InlineData("Sara's 50% # $HOME")]
    [InlineData("a \"b\" \\ c")]
    public void The_system_can_start_the_program_whatever_its_folder_is_called(string name)
    {
        var folder = Directory.CreateTempSubdirectory("wakeups").CreateSubdirectory(name);
        var program = Path.Combine(folder.FullName, "Velundra");
        File.CreateSymbolicLink(program, "/bin/echo");

        var line = Wakeups.Service(program, "--notices").Split('\n').Single(line => line.StartsWith("ExecStart=", StringComparison.Ordinal))["ExecStart=".Length..];
        var words = Word().Matches(line.Replace("%%", "%")).Select(word => Escaped().Replace(word.Value.Trim('"', '\''), "$1")).ToArray();
        Assert.DoesNotContain(words[0], letter => "'\"\\$".Contains(letter));
        using var started = Process.Start(new ProcessStartInfo(words[0], words[1..].Select(word => word.Replace("$$", "$"))) { RedirectStandardOutput = true })!;
        Assert.Equal("--notices\n", started.StandardOutput.ReadToEnd());
        folder.Parent!.Delete(recursive: true);
    }

    [GeneratedRegex("""'[^']*'|"(?:\\.|[^"\\])*"|\S+""")]
    private static partial Regex Word();

    [GeneratedRegex(@"\\(.)")]
    private static partial Regex Escaped();
}
