using Velundra.Kit;

namespace Velundra.Tests.Kit.Painting;

public class BrushTests
{
    private const int Size = 45;

    /// <summary>
    /// Some touch screens tell a finger's place 25 times a second. However slow it is, nobody sees in the line where that was.
    /// </summary>
    [Theory]
    [InlineData(60)]
    [InlineData(400)]
    public void APencilDrawsAnEvenLineWithASlowPointerToo(float speed)
    {
        using var play = new Play();
        var sheet = (PaintSurface)new SceneObject("Sheet").Add(new PaintSurface { Size = new Vector2(800, 200) });
        var brush = sheet.Object.Add<FingerPaint>();
        (brush.Size, brush.Recipe, brush.Tip, brush.Color) = (Size, Brushes.Pencil, Content.Picture("painting/tip-grain"), new Color(0, 0, 0));
        var from = new Vector2(60, 100);
        var finger = play.Press(sheet.ToWorld(from));
        for (var frame = 1; frame * speed / 60 < 680; frame++)
        {
            if (frame * 25 / 60 > (frame - 1) * 25 / 60)
            {
                play.Move(finger, sheet.ToWorld(from + new Vector2(frame * speed / 60, 0)));
            }
            else
            {
                play.Run(1 / 60f);
            }
        }
        // As wide as the pencil, one piece after the other.
        var pieces = Enumerable.Range(2, 13).Select(piece => Darkness(sheet, 60 + piece * Size)).ToList();
        Assert.InRange(pieces.Max() / pieces.Min(), 1, 1.35f);
        Assert.InRange(pieces.Average(), 0.3f, 0.9f);
    }

    private static float Darkness(PaintSurface sheet, int x)
    {
        var sum = 0f;
        for (var i = 0; i < Size * Size; i++)
        {
            sum += 1 - sheet.ColorAt(new Vector2(x + i % Size, 100 - Size / 2 + i / Size)).Green;
        }
        return sum / (Size * Size);
    }
}
