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
}
