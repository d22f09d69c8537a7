using System.Globalization;

namespace Velundra.Engine;

/// <summary>A picture of any scene at any moment, after given touches, without a window and faster than time.</summary>
internal static class Shot
{
    private const float Frame = 1f / 60;

    public static int Take(string scene, string file, string[] options, Action<string?> begin)
    {
        var hand = new Hand();
        var (width, height, at) = (0, 0, 1f);
        for (var i = 0; i < options.Length; i += 2)
        {
            var value = i + 1 < options.Length ? options[i + 1] : throw new UsageException($"{options[i]} needs a value.");
            switch (options[i])
            {
                case "--at":
                    at = Number(value);
                    break;
                case "--touch" or "--drag":
                    hand.Learn(value);
                    break;
                case "--size" when value.Split('x') is [var across, var down]:
                    (width, height) = ((int)Number(across), (int)Number(down));
                    break;
                default:
                    throw new UsageException($"A shot has no option {options[i]} {value}.");
            }
        }
        Workbench.NeedScene(scene);
        Store.OpenInMemory();
        begin(scene);
        Game.Frame();
        for (var time = 0f; time < at; time += Frame)
        {
            hand.Act(time, time + Frame);
            Game.Frame();
        }
        var size = width > 0 ? new SKSizeI(width, height) : new SKSizeI((int)Screen.Width, (int)Screen.Height);
        Save(size, file);
        Game.End();
        return 0;
    }

    private static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new UsageException($"\"{text}\" is not a number.");

    private static void Save(SKSizeI size, string file)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        Game.Draw(surface.Canvas, size.Width, size.Height);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
