using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>Powder from the packet, water from the jug, and a spoon that stirs until the bowl is full of liquid jelly.</summary>
public sealed class Mixing : Component
{
    public SpriteRenderer? packet;
    public ParticleSystem? powder;
    public SceneObject? jug;
    public LineRenderer? stream;
    public ParticleSystem? splashes;
    public SceneObject? rings;
    public SceneObject? spoon;

    /// <summary>The jelly in the bowl, which rises from nothing.</summary>
    public SceneObject? pool;

    /// <summary>The powder in the bowl, until the water takes it.</summary>
    public SpriteRenderer? heap;
    public Color[] powderColors = [];

    /// <summary>The jug's lip, from its middle.</summary>
    public Vector2 lip = new(-1.1f, 1.4f);

    private float front;
    private float end;

    public void Begin(Picture? packetPicture, int color)
    {
        heap!.Tint = powderColors[color];
        powder!.Colors = [powderColors[color]];
        packet!.Picture = packetPicture;
        pool!.LocalScale = Vector2.Zero;
        Run(Mix());
    }

    private static void Hear(string effect) => VoiceLineBank.Instance?.PlaySFX(effect);

    private IEnumerator<Wait> Mix()
    {
        yield return Wait.Seconds(0.6f);
        yield return Run(Strew());
        yield return Run(Pour());
        yield return Run(Stir());
    }

    private IEnumerator<Wait> Strew()
    {
        var bag = packet!.Object;
        var away = bag.Position;
        bag.ActiveSelf = true;
        bag.MoveTo(Position + new Vector2(1.1f, 2.6f), 0.5f).Ease(Ease.OutCubic);
        yield return bag.TurnTo(128, 0.6f).Ease(Ease.InOutSine);
        powder!.Play();
        Hear("Powder");
        heap!.Object.ScaleTo(1, 1).Ease(Ease.OutQuad);
        yield return bag.ShakePlace(0.12f, 1, 12);
        bag.TurnTo(0, 0.4f);
        bag.MoveTo(away, 0.5f).Ease(Ease.InCubic).Then(() => bag.ActiveSelf = false);
    }

    private IEnumerator<Wait> Pour()
    {
        var away = jug!.Position;
        jug.ActiveSelf = true;
        yield return jug.MoveTo(Position + new Vector2(3.1f, 2.7f), 0.5f).Ease(Ease.OutCubic);
        jug.TurnTo(64, 0.45f).Ease(Ease.InOutSine);
        yield return Wait.Seconds(0.3f);
        Hear("Pour");
        (front, end) = (0, 0);
        stream!.Object.ActiveSelf = true;
        yield return this.Change(0, 1, 0.22f, way => front = way).Ease(Ease.InQuad);
        splashes!.Play();
        rings!.ActiveSelf = true;
        heap!.FadeTo(0, 0.8f);
        yield return pool!.ScaleTo(1, 1.7f).Ease(Ease.OutSine);
        jug.TurnTo(0, 0.4f).Ease(Ease.InOutSine);
        yield return this.Change(0, 1, 0.25f, way => end = way).Ease(Ease.InQuad);
        splashes.Stop();
        stream.Object.ActiveSelf = false;
        jug.MoveTo(away, 0.5f).Ease(Ease.InCubic).Then(() => jug.ActiveSelf = false);
    }

    private IEnumerator<Wait> Stir()
    {
        var away = spoon!.Position;
        spoon.ActiveSelf = true;
        yield return spoon.MoveTo(Round(0), 0.35f).Ease(Ease.OutCubic);
        Hear("Stir");
        pool!.TurnBy(-360, 2.6f).Ease(Ease.OutSine);
        yield return this.Change(0, 2, 1.3f, turns => spoon.Position = Round(turns)).Ease(Ease.InOutSine);
        spoon.MoveTo(away, 0.4f).Ease(Ease.InCubic).Then(() => spoon.ActiveSelf = false);
    }

    /// <summary>The spoon's bowl goes round in the jelly; its handle reaches up out of the picture's middle.</summary>
    private Vector2 Round(float turns)
    {
        var (sin, cos) = MathF.SinCos(-turns * 2 * MathF.PI);
        return Position + new Vector2(1.5f * cos, 1.7f + 1.3f * sin);
    }

    /// <summary>Water leaves the lip slowly and falls faster and faster.</summary>
    protected override void OnFrame()
    {
        if (!stream!.Object.IsActive)
        {
            return;
        }
        var from = jug!.ToWorld(lip);
        var to = Position + new Vector2(0.5f, -0.3f);
        const int pieces = 12;
        stream.Clear();
        for (var i = 0; i <= pieces; i++)
        {
            var t = end + (front - end) * i / pieces;
            var ripple = 0.03f * MathF.Sin(Clock.Now * 30 + t * 9) * t;
            stream.Add(new Vector2(from.X + (to.X - from.X) * MathF.Sqrt(t) + ripple, from.Y + (to.Y - from.Y) * t * t));
        }
    }
}
