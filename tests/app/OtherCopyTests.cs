using System.Diagnostics;
using System.Globalization;
using Velundra.App;

namespace Velundra.Tests.App;

public sealed class OtherCopyTests : IDisposable
{
    private readonly TestHome home = new();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("older");

    public void Dispose()
    {
        home.Dispose();
        folder.Delete(recursive: true);
    }

    /// <summary>It has frozen and holds the family's store: what a child wins in the new one would be lost.</summary>
    [Theory]
    [InlineData(false, false, true)]
    [InlineData(false, true, true)] // The new version was unpacked over it.
    [InlineData(true, false, false)] // It has long gone, and its number belongs to something else.
    public void An_older_version_gives_way_and_nobody_else(bool isStranger, bool isReplaced, bool gives)
    {
        var program = Path.Combine(folder.FullName, isStranger ? "stranger" : Path.GetFileName(Environment.ProcessPath)!);
        File.Copy("/bin/sh", program);
        using var older = Process.Start(new ProcessStartInfo(program, ["-c", "read word"]) { RedirectStandardInput = true })!;
        if (isReplaced)
        {
            File.Delete(program);
        }
        File.WriteAllText(Path.Combine(home.Folder.FullName, "running.txt"), older.Id.ToString(CultureInfo.InvariantCulture));
        Assert.Equal((gives, gives), (OtherCopy.End(), older.HasExited));
        older.Kill();
    }
}
