namespace Velundra.Games.Art.Drawing;

/// <summary>
/// A painted sheet in the air, on its string, with a tail in the colours that were used. The wind carries it, a finger that is
/// drawn across the sky is a gust, and a tap makes it dip. White paper has only just woken up and stays low.
/// </summary>
public sealed class FlyingKite : Component
{
    private const int TailParts = 11;
    private const float TailStep = 0.34f;
    private const float Reach = 3.2f;

    /// <summary>The tail of one that flies low lies on the roof.</summary>
    private const float Roof = -4.4f;

    public SpriteRenderer image = null!;
    public LineRenderer line = null!;
    public LineRenderer tail = null!;

    /// <summary>Copied onto the tail.</summary>
    public SceneObject bow = null!;
    public SceneObject lamp = null!;
    public SoundClip? flutter;

    /// <summary>Heard in the air where a bell sticks on it.</summary>
    public SoundClip? bell;

    private readonly List<SceneObject> bows = [];
    private readonly Vector2[] places = new Vector2[TailParts];
    private Vector2 home;
    private Vector2 speed;
    private SceneObject hand = null!;
    private bool rings;
    private double heardAt;

    /// <param name="kite">What the child has painted, cut out.</param>
    /// <param name="colors">For the tail.</param>
    /// <param name="to">Where it flies.</param>
    /// <param name="from">Who holds its string.</param>
    /// <param name="isLit">It is evening.</param>
    /// <param name="hasBell">A bell sticks on it.</param>
    public void Fly(Picture kite, IReadOnlyList<Color> colors, Vector2 to, SceneObject from, bool isLit, bool hasBell)
    {
        (image.Picture, home, hand, rings) = (kite, to, from, hasBell);
        Array.Fill(places, Position);
        for (var i = 0; i < TailParts / 2; i++)
        {
            var knot = bow.Copy(null, Position);
            knot.Need<SpriteRenderer>().Tint = colors.Count == 0 ? new Color(1, 1, 1) : colors[colors.Count - 1 - i % colors.Count];
            bows.Add(knot);
        }
        lamp.Switch(isLit);
        GameSounds.Effects?.PlayOneShot(flutter);
    }

    protected override void OnPress(Touch touch) => Gust(new Vector2(0, -5), 1);

    protected override void OnFrame()
    {
        var seconds = Math.Min(Clock.Delta, 0.05f);
        foreach (var touch in Touches.All)
        {
            var distance = Vector2.Distance(touch.World, Position);
            if (touch.Delta != Vector2.Zero && distance < Reach)
            {
                Gust(touch.Delta / Screen.PixelsPerUnit * 14, 1 - distance / Reach);
            }
        }
        var wind = Wind.At(Position.X);
        var wanted = home + new Vector2(0.5f * wind, 0.35f * (float)Math.Sin(Clock.Now * 0.9f + home.X));
        speed += ((wanted - Position) * 5 - speed * 2.2f) * seconds;
        Position += speed * seconds;
        Object.Angle += (-9 * speed.X + 5 * wind - Object.Angle) * Math.Min(1, seconds * 5);
        Hang();
    }

    private void Gust(Vector2 by, float strength)
    {
        var push = by * strength;
        speed += push.Length() > 6 ? Vector2.Normalize(push) * 6 : push;
        if (Clock.Now > heardAt)
        {
            heardAt = Clock.Now + 0.7f;
            GameSounds.Effects?.PlayOneShot(rings ? bell : flutter, 0.6f);
        }
    }

    /// <summary>The string sags to the hand, the tail follows in a chain.</summary>
    private void Hang()
    {
        var (top, grip) = (Position, hand.Position);
        line.Clear();
        for (var i = 0; i <= 12; i++)
        {
            var part = i / 12f;
            line.Add(Vector2.Lerp(top, grip, part) - new Vector2(0, 1.1f * MathF.Sin(MathF.PI * part)));
        }
        places[0] = Object.ToWorld(new Vector2(0, -1.5f));
        tail.Clear();
        tail.Add(places[0]);
        for (var i = 1; i < TailParts; i++)
        {
            var pull = places[i] + new Vector2(0.35f + 0.3f * Wind.At(places[i].X), -0.5f) * 0.06f - places[i - 1];
            places[i] = places[i - 1] + Vector2.Normalize(pull == Vector2.Zero ? -Vector2.UnitY : pull) * TailStep;
            places[i].Y = Math.Max(places[i].Y, Roof);
            tail.Add(places[i]);
            if (i % 2 == 0 && i / 2 <= bows.Count)
            {
                var knot = bows[i / 2 - 1];
                (knot.Position, knot.Angle) = (places[i], MathF.Atan2(pull.Y, pull.X) * 180 / MathF.PI + 90);
            }
        }
    }
}
