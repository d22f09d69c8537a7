namespace Velundra.Games.Cooking.DiningTable;

/// <summary>A spot on Zumi. It goes where the cloth rubs; the last traces go by themselves.</summary>
public sealed class CleaningDirt : Component
{
    /// <summary>So much of it may be left.</summary>
    private const float Traces = 0.4f;

    public ParticleSystem? burst;

    /// <summary>How wide the cloth wipes, in pixels of the spot.</summary>
    public float wipeWidth = 125;
    public float cleanDuration = 0.18f;

    /// <summary>Grains of rice have a colour of their own.</summary>
    public bool takesColor = true;

    private PaintSurface spot = null!;
    private Round4ManagerMizGhaza? manager;
    private float whole;
    private bool isCleaned;

    public bool IsCleaned => isCleaned;

    public void Show(Round4ManagerMizGhaza owner, Color color)
    {
        manager = owner;
        Object.ActiveSelf = true;
        spot = Need<PaintSurface>();
        spot.Tint = takesColor ? color : spot.Tint;
        whole = spot.Covered;
        Object.PunchScale(0.3f, 0.4f, 3);
    }

    public void Rub(Vector2 from, Vector2 to)
    {
        if (isCleaned || manager is null)
        {
            return;
        }
        var (start, end) = (spot.ToPixels(from), spot.ToPixels(to));
        if (!Reaches(start) && !Reaches(end))
        {
            return;
        }
        spot.Stroke(start, end, new PaintBrush(wipeWidth, new Color(1, 1, 1)) { Erases = true, Softness = 0.35f });
        if (spot.Covered < whole * Traces)
        {
            Clean();
        }
    }

    private bool Reaches(Vector2 pixel)
    {
        var middle = spot.Size / 2;
        return Vector2.Distance(pixel, middle) < middle.X + wipeWidth / 2;
    }

    private void Clean()
    {
        isCleaned = true;
        burst?.Position = Position;
        burst?.Colors = [spot.Tint];
        burst?.Play();
        spot.FadeTo(0, cleanDuration);
        Object.ScaleTo(Object.LocalScale * 0.85f, cleanDuration).Then(() => Object.Destroy());
        manager!.DirtCleaned(this);
    }
}
