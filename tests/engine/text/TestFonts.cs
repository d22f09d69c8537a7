namespace Velundra.Tests.Engine.Text;

/// <summary>Gives the engine the app's fonts, without the app.</summary>
public static class TestFonts
{
    public static void Register()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder!.FullName, "Velundra.slnx")))
        {
            folder = folder.Parent;
        }
        foreach (var file in Directory.GetFiles(Path.Combine(folder.FullName, "src/kit/fonts"), "*.ttf"))
        {
            var name = Path.GetFileNameWithoutExtension(file).Split('-');
            Fonts.Register(name[0], int.Parse(name[1]), file);
        }
    }
}
