using System.Diagnostics;

namespace Velundra.Tests.Tools;

/// <summary>A tool of the workbench gets what the machine lacks.</summary>
public sealed class SetupTests : IDisposable
{
    private readonly DirectoryInfo system = Directory.CreateTempSubdirectory("system");

    public void Dispose() => system.Delete(recursive: true);

    /// <summary>A release that went on would fail much later, with a reason that has nothing to do with it.</summary>
    [Theory]
    [InlineData("echo 'E: Unable to locate package trowel'; exit 100", "E: Unable to locate package trowel")]
    [InlineData("exit 0", "Still missing for a garden: trowel")]
    public void One_that_cannot_be_had_ends_the_work_and_says_why(string installer, string reason)
    {
        var file = Path.Combine(system.FullName, "apt-get");
        File.WriteAllText(file, $"#!/bin/sh\n{installer}\n");
        File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root!.FullName, "Velundra.slnx")))
        {
            root = root.Parent;
        }
        var start = new ProcessStartInfo("bash", ["-c", "set -e; . tools/setup.sh; as_root() { \"$@\"; }; need_programs 'a garden' trowel; echo went on"])
        {
            WorkingDirectory = root.FullName, RedirectStandardOutput = true, RedirectStandardError = true,
        };
        start.Environment["PATH"] = $"{system.FullName}:{start.Environment["PATH"]}";
        using var work = Process.Start(start)!;
        var said = work.StandardError.ReadToEnd();
        Assert.Contains(reason, said);
        Assert.Equal("", work.StandardOutput.ReadToEnd());
        work.WaitForExit();
        Assert.NotEqual(0, work.ExitCode);
    }
}
