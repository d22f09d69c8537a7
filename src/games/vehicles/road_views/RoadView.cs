using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.RoadViews;

/// <summary>
/// A road that narrows towards the top, drawn in bands of one picture. Each kind of road only tells how wide and how high it is on
/// its way from 0, the nearest point, to 1, and what of the picture lies there.
/// </summary>
public abstract class RoadView : Component
{
    public Picture? roadSprite;

    /// <summary>Pictures in a second.</summary>
    public float scrollSpeed;

    private RowMesh? mesh;
    private int bands;

    /// <summary>How far the picture has moved on, from 0 to 1.</summary>
    protected float Scrolled { get; private set; }

    /// <summary>The light in which it lies.</summary>
    [NotInScene]
    public Color Light
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Draw();
            }
        }
    } = new(1, 1, 1);

    protected abstract int Bands { get; }

    protected abstract float WidthAt(float t);

    protected abstract float HeightAt(float t);

    /// <summary>Where on the picture, counted in whole pictures.</summary>
    protected abstract float PictureAt(float t);

    protected override void OnStart()
    {
        if (roadSprite is null)
        {
            Log.Error($"{GetType().Name}: the road has no picture.");
            Enabled = false;
            return;
        }
        bands = Bands;
        // A change cuts one band in two.
        mesh = new RowMesh(Need<MeshRenderer>(), bands + 1, roadSprite, null);
        Draw();
    }

    protected override void OnFrame()
    {
        if (scrollSpeed != 0)
        {
            Scrolled = (Scrolled + scrollSpeed * Clock.Delta) % 1;
            Draw();
        }
    }

    /// <param name="from">Here the second picture begins.</param>
    /// <param name="second">It, where there is one.</param>
    /// <param name="scale">How much wider the first one is, and the second.</param>
    protected void Draw(float from = 1, Picture? second = null, Vector2? scale = null)
    {
        if (mesh is null)
        {
            return;
        }
        (mesh[0], mesh[1]) = (roadSprite, second);
        Need<MeshRenderer>().Parts.ForEach(part => part.Tint = Light);
        var (sizes, row) = (scale ?? Vector2.One, bands);
        // What is near covers what lies behind a crest: it is drawn last.
        for (var band = 0; band < bands; band++)
        {
            var (near, far) = ((float)band / bands, (band + 1f) / bands);
            if (near < from && far > from)
            {
                Put(row--, 0, near, from, sizes.X);
                Put(row--, 1, from, far, sizes.Y);
            }
            else
            {
                Put(row--, near < from ? 0 : 1, near, far, near < from ? sizes.X : sizes.Y);
            }
        }
        if (row == 0)
        {
            Put(row, 0, 0, 0, 0);
        }
        mesh.Show();
    }

    private void Put(int row, int part, float near, float far, float scale)
    {
        // Whole pictures are left out: what counts is where in one of them a band begins.
        var whole = MathF.Floor(PictureAt(near));
        mesh!.Set(
            row,
            part,
            new(HeightAt(near), WidthAt(near) * scale / 2, 0, 1, PictureAt(near) - whole),
            new(HeightAt(far), WidthAt(far) * scale / 2, 0, 1, PictureAt(far) - whole));
    }
}
