/*
 * Checks that settings.ini in the user's folder, named by VELUNDRA_HOME, goes over the one in the
 * opened Content, key by key. Settings keeps what it has read, so Settings.Forget has to follow a
 * change of the variable or the content.
 */
namespace Velundra.Tests.Engine.Files;

[Collection("engine")]
public sealed class SettingsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;
    /// <summary>
    /// Read before the test changes it; if it is null, Dispose removes the variable again.
    /// </summary>
    private readonly string? before = Environment.GetEnvironmentVariable("VELUNDRA_HOME");

    public void Dispose()
    {
        Environment.SetEnvironmentVariable("VELUNDRA_HOME", before);
        Content.Open();
        Settings.Forget();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_users_own_settings_go_over_the_shipped_ones()
    {
        var (shipped, own) = (Directory.CreateDirectory(Path.Combine(folder, "shipped")), Directory.CreateDirectory(Path.Combine(folder, "own")));
        // The address has a second equals sign, so only the first may split the line.
        File.WriteAllText(Path.Combine(shipped.FullName, "settings.ini"), "# all\n[news]\naddress = https://a.example/?x=1\nkey=k1\n\n[chat]\nkey = k2\n");
        // The empty address hides the shipped one, Chat and chat are one section, and news.key,
        // missing here, stays k1.
        File.WriteAllText(Path.Combine(own.FullName, "settings.ini"), "[news]\naddress =\n[Chat]\nkey = mine\n");
        Content.Open(shipped.FullName);
        Environment.SetEnvironmentVariable("VELUNDRA_HOME", Path.Combine(folder, "nothing"));
        Settings.Forget();
        Assert.Equal("https://a.example/?x=1", Settings.Text("news.address"));

        Environment.SetEnvironmentVariable("VELUNDRA_HOME", own.FullName);
        Settings.Forget();
        Assert.False(Settings.Has("news.address"));
        Assert.Equal(("k1", "mine", "none"), (Settings.Text("news.key"), Settings.Text("chat.key"), Settings.Text("chat.none", "none")));
        Assert.StartsWith(own.FullName, Folders.Album);
    }
}
