namespace Velundra.Games.Science.Maze;

/// <summary>Goes with the wind from one place to another: it sways, and now and then a gust lifts it.</summary>
public abstract class WindMover : Component
{
    private const float Arrival = 0.3f;

    private Vector2 end;
    private float windOscSpeed, windOscAmount, jumpForce, jumpTimeLeft, noiseOffset;

    protected abstract Vector2 Speeds { get; }

    /// <summary>Units a second.</summary>
    protected float BaseSpeed { get; private set; }

    public void Init(Vector2 from, Vector2 to)
    {
        (Position, end) = (from, to);
        BaseSpeed = Chance.Range(Speeds.X, Speeds.Y);
        (windOscSpeed, windOscAmount) = (Chance.Range(2f, 5f), Chance.Range(0.15f, 0.35f));
        (jumpForce, noiseOffset) = (Chance.Range(0.8f, 1.5f), Chance.Range(0f, 100f));
    }

    /// <summary>A gust, or a finger.</summary>
    protected void Jump(float force, float seconds) => (jumpForce, jumpTimeLeft) = (force, seconds);

    protected override void OnFrame()
    {
        var (way, time) = (end - Position, Clock.Now);
        if (way.Length() < Arrival)
        {
            Object.Destroy();
            return;
        }
        var sway = new Vector2(0.06f * (float)Math.Sin(time * 1.2f + noiseOffset), windOscAmount * (float)Math.Sin(time * windOscSpeed));
        if (jumpTimeLeft <= 0 && Chance.OneIn(330))
        {
            jumpTimeLeft = Chance.Range(0.2f, 0.45f);
        }
        sway.Y += jumpTimeLeft > 0 ? jumpForce : 0;
        jumpTimeLeft -= Clock.Delta;
        Position += (Vector2.Normalize(way) * BaseSpeed + sway) * Clock.Delta;
    }
}

/// <summary>A bird that flies over, its beak ahead.</summary>
public sealed class Birdmove : WindMover
{
    protected override Vector2 Speeds => new(1.8f, 3.5f);

    protected override void OnFrame()
    {
        var before = Position.X;
        base.OnFrame();
        if (Position.X != before && Get<SpriteRenderer>() is { } shown)
        {
            shown.FlipX = Position.X > before;
        }
    }
}

/// <summary>A ball of dry twigs. A touch makes it jump over whoever is in its way.</summary>
public sealed class Tumbleweed : WindMover
{
    public SoundClip? sound;

    protected override Vector2 Speeds => new(3, 6);

    protected override void OnPress(Touch touch)
    {
        Jump(3.5f, 0.5f);
        Object.Hop(0.25f);
        GameSounds.Effects?.PlayOneShot(sound);
    }

    protected override void OnFrame()
    {
        Object.Angle -= 90 * BaseSpeed * Clock.Delta;
        base.OnFrame();
    }
}
