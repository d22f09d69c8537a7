namespace Velundra.Engine;

/// <summary>How a figure is drawn: all its pieces come from one sheet, which workers make ready in the size that the window needs.</summary>
public sealed partial class Puppet
{
    private static readonly SKSamplingOptions Flat = new(SKFilterMode.Linear);

    /// <summary>
    /// Nobody waits for those who live in a large world, nor while the scene before still lies over this one: they come when
    /// their pictures are ready.
    /// </summary>
    private Task? coming;
    private bool wasShown;

    // What the window shows: until the pictures of another side or of other clothes are ready, that is the old ones.
    private (string Name, List<PuppetPiece> Pieces, float Pixel) sheet = ("", [], 1);

    public override void Draw(Painter painter)
    {
        if (Sunk > 0)
        {
            var surface = Bounds!.Value;
            painter.Canvas.Save();
            painter.Canvas.ClipRect(new SKRect(surface.Left, 0, surface.Right, surface.Bottom + Sunk));
            painter.Canvas.Translate(0, -Sunk);
            DrawFigure(painter);
            painter.Canvas.Restore();
        }
        else
        {
            if (HasShadow)
            {
                Shadow.Draw(painter, this, (plan?.Foot ?? 0) * UnitsPerDrawing, pose.Rise);
            }
            DrawFigure(painter);
        }
    }

    private void DrawFigure(Painter painter)
    {
        if (Alpha * painter.Alpha >= 1)
        {
            DrawParts(painter);
            return;
        }
        // Fading each part alone would show those behind it.
        painter.SetTint(new Color(1, 1, 1, Alpha));
        painter.Canvas.SaveLayer(Bounds!.Value, painter.Paint);
        painter.ClearTint();
        DrawParts(painter);
        painter.Canvas.Restore();
    }

    protected internal override void Expect(float fineness)
    {
        if (!Scenes.Active.IsSpread)
        {
            PrepareSheet(fineness);
        }
    }

    /// <summary>It will turn: each view's pictures are made ready on worker threads, so that the first turn holds up nothing.</summary>
    public void PrepareViews()
    {
        Build();
        if (plan is null)
        {
            return;
        }
        var now = view;
        foreach (var other in plan.Views.Keys)
        {
            View = other;
            PrepareSheet(Screen.Fineness);
        }
        View = now;
    }

    internal override bool Summon() => !wasShown && Pictures.AreShown && PrepareSheet(Screen.Fineness) is { IsCompleted: false };

    /// <summary>A window will show it soon.</summary>
    /// <returns>Done when its pictures are ready; null where it has none.</returns>
    private Task? PrepareSheet(float fineness)
    {
        Build();
        var scale = Object.Scale;
        var pixel = fineness * MathF.Sqrt(Math.Abs(scale.X * scale.Y)) * UnitsPerDrawing / PuppetCut.PixelsPerUnit;
        return pixel > 0 && drawn.Count > 0 ? PuppetSheet.Prepare(sheetName, pixel, drawn).Sheet : null;
    }

    private void DrawParts(Painter painter)
    {
        var canvas = painter.Canvas;
        var ground = canvas.TotalMatrix;
        var pixel = MathF.Sqrt(Math.Abs(ground.ScaleX * ground.ScaleY - ground.SkewX * ground.SkewY)) * UnitsPerDrawing / PuppetCut.PixelsPerUnit;
        sheet.Pixel = pixel;
        var pictures = PuppetSheet.Of(sheet.Name, pixel, sheet.Pieces, mayLack: !wasShown && (Scenes.Active.IsSpread || DrawOrder.IsFading), out coming);
        if (pictures is null)
        {
            return;
        }
        wasShown = true;
        // The pictures end in clear pixels, so their edges need no smoothing.
        painter.Paint.IsAntialias = false;
        var (world, tint) = (Painter.FromSkia(ground), (SKColor)Tint.WithAlpha(1));
        if (FittedPictures.Shown is not null)
        {
            // On whole pixels, as all pictures there: then a way alone turns no part anew.
            world.Translation = new Vector2(MathF.Round(world.M31), MathF.Round(world.M32));
        }
        foreach (var (piece, place) in pose.Shown)
        {
            var (from, to) = pictures.PlaceOf(piece.Cut, piece.Box);
            if (from.IsEmpty)
            {
                continue;
            }
            if (!painter.PrintArea.IsEmpty)
            {
                canvas.ResetMatrix();
                var inWindow = Matrix3x2.CreateTranslation(-from.Left, -from.Top) * Matrix3x2.CreateScale(to.Width / from.Width, to.Height / from.Height)
                    * Matrix3x2.CreateTranslation(to.Left, to.Top) * place * world;
                if (piece.Print.Draw(painter, pictures, pictures.Pixels, from, inWindow, tint))
                {
                    continue;
                }
            }
            painter.SetTint(new Color(Tint.Red, Tint.Green, Tint.Blue, 1 / painter.Alpha));
            canvas.SetMatrix(ground.PreConcat(Painter.ToSkia(place)));
            canvas.DrawImage(pictures.Image, from, to, Flat, painter.Paint);
            painter.ClearTint();
        }
        painter.Paint.IsAntialias = true;
    }

    /// <summary>No frame waits for who turns or changes clothes: for a moment the figure stays as it is.</summary>
    private bool IsChanging => wasShown && Pictures.AreShown && sheet.Name != sheetName && !PuppetSheet.Prepare(sheetName, sheet.Pixel, drawn).Sheet.IsCompleted;
}
