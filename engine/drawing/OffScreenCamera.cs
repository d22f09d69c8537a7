namespace Velundra.Engine;

/// <summary>Looks at a part of the world beside the main camera, and makes a picture of it.</summary>
[InBundles]
public sealed class OffScreenCamera : Component
{
    /// <summary>Half of the height it sees, in units.</summary>
    public float Size { get; set; } = 5;

    /// <summary>Only what stands on these layers is in the picture; see <see cref="Layers.Mask"/>.</summary>
    public int Sees { get; set; } = ~Layers.Mask(Layers.Pointers);

    public Color Background { get; set; }

    /// <summary>Takes a place from where all of a thing, and of what lies below it in the tree, fits into a square picture.</summary>
    public void Frame(SceneObject thing, float margin = 1.2f)
    {
        var around = new SKRect(thing.Position.X, thing.Position.Y, thing.Position.X, thing.Position.Y);
        foreach (var renderer in thing.GetBelow<Renderer>())
        {
            if (renderer is { Visible: true, Bounds: { IsEmpty: false } bounds })
            {
                around.Union(Painter.ToSkia(renderer.Object.World).MapRect(bounds));
            }
        }
        Position = new Vector2(around.MidX, around.MidY);
        Size = Math.Max(0.01f, Math.Max(around.Width, around.Height) / 2 * margin);
    }

    /// <summary>The pixels, to read or to change; <see cref="Content.MakePicture(SKBitmap, string)"/> makes them a picture again.</summary>
    public SKBitmap Shoot(int width, int height)
    {
        var scale = height / (2 * Size);
        var view = Matrix3x2.CreateTranslation(-Position)
            * Matrix3x2.CreateRotation(-Object.Angle * MathF.PI / 180)
            * new Matrix3x2(scale, 0, 0, -scale, width / 2f, height / 2f);
        return DrawOrder.Shoot(view, width, height, Background, Sees);
    }
}
