using System.Diagnostics;

namespace Velundra.Tests.Engine.Platform;

public sealed class LinkSchemeTests
{
    /// <summary>The line is read in two steps: first as any value of such a file, then between its quotes as a shell does.</summary>
    [Theory]
    [InlineData("برنامه‌ها (۲)")]
    [InlineData("Sara's 50% # $HOME")]
    [InlineData("a \"b\" \\ `c`")]
    public void A_link_opens_the_program_whatever_its_folder_is_called(string name)
    {
        const string Link = "velundra://open?scene=Map&x=1";
        var folder = Directory.CreateTempSubdirectory("links").CreateSubdirectory(name);
        var program = Path.Combine(folder.FullName, "Velundra");
        File.CreateSymbolicLink(program, "/bin/echo");

        var line = LinkScheme.Entry("velundra", "Velundra", program).Split('\n').Single(line => line.StartsWith("Exec=", StringComparison.Ordinal))["Exec=".Length..];
        var read = line.Replace("\\\\", "\\").Replace("%%", "%").Replace("%u", $"'{Link}'");
        using var started = Process.Start(new ProcessStartInfo("/bin/sh", ["-c", read]) { RedirectStandardOutput = true })!;
        Assert.Equal(Link + "\n", started.StandardOutput.ReadToEnd());
        folder.Parent!.Delete(recursive: true);
    }

    /// <summary>Some of what opens links takes the line's first word for the program, with its quotes.</summary>
    [Fact]
    public void A_plain_path_has_no_quotes() =>
        Assert.Contains("\nExec=/opt/velundra-2.0/Velundra %u\n", LinkScheme.Entry("velundra", "Velundra", "/opt/velundra-2.0/Velundra"));

    /// <summary>The system is asked who has them: one tool names somebody, the other nobody.</summary>
    [Theory]
    [InlineData("/bin/echo", false)]
    [InlineData("/bin/true", true)]
    public void Links_that_another_program_has_stay_with_it(string tool, bool takes)
    {
        var folder = Directory.CreateTempSubdirectory("links").FullName;
        File.CreateSymbolicLink(Path.Combine(folder, "xdg-mime"), tool);
        var (path, data) = (Environment.GetEnvironmentVariable("PATH"), Environment.GetEnvironmentVariable("XDG_DATA_HOME"));
        try
        {
            Environment.SetEnvironmentVariable("PATH", folder);
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", folder);
            LinkScheme.TakeOnLinux("velundra", "Velundra", "/opt/Velundra");
            Assert.Equal(takes, File.Exists(Path.Combine(folder, "applications", "velundra-links.desktop")));
        }
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", data);
            Directory.Delete(folder, recursive: true);
        }
    }
}
