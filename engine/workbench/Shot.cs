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
            var value = i + 1 < options.Length ? options[i + 1] : throw new ArgumentException($"{options[i]} needs a value.");
            switch (options[i])
            {
                case "--at":
                    at = float.Parse(value, CultureInfo.InvariantCulture);
                    break;
                case "--touch" or "--drag":
                    hand.Learn(value);
                    break;
                case "--size" when value.Split('x') is [var across, var down]:
                    (width, height) = (int.Parse(across), int.Parse(down));
                    break;
                default:
                    throw new ArgumentException($"A shot has no option {options[i]} {value}.");
            }
        }
        if (!Scenes.CanLoad(scene))
        {
            throw new ArgumentException($"There is no scene {scene}.");
        }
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
