using System.Diagnostics;

namespace Velundra.Tests.Tools;

/// <summary>A tool of the workbench gets what the machine lacks.</summary>
public sealed class SetupTests
{
    /// <summary>A release that went on would fail much later, with a reason that has nothing to do with it.</summary>
    [Theory]
    [InlineData("echo 'E: Unable to locate package trowel'; exit 100", "E: Unable to locate package trowel")]
    [InlineData("exit 0", "Still missing for a garden: trowel")]
    public void A_program_that_cannot_be_had_ends_the_work_and_says_why(string installer, string reason)
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root!.FullName, "Velundra.slnx")))
        {
            root = root.Parent;
        }
        var work = $"set -e; . tools/setup.sh; apt-get() {{ :; }}; as_root() ( {installer} ); need_programs 'a garden' trowel; echo went on";
        var start = new ProcessStartInfo("bash", ["-c", work]) { WorkingDirectory = root.FullName, RedirectStandardOutput = true, RedirectStandardError = true };
        using var bash = Process.Start(start)!;
        Assert.Contains(reason, bash.StandardError.ReadToEnd());
        Assert.Equal("", bash.StandardOutput.ReadToEnd());
        bash.WaitForExit();
        Assert.NotEqual(0, bash.ExitCode);
    }
}
