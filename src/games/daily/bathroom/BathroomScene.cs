using Velundra.Games.Daily.Common;

namespace Velundra.Games.Daily.Bathroom;

/// <summary>What the three scenes of the bathroom share: Zumi, who dashes in and out, and what he says.</summary>
public abstract class BathroomScene : Component
{
    public Zumi zumi = null!;
    public ZumiDialogue dialogue = null!;

    /// <summary>How far a dash takes him, and how softly he comes to a stop.</summary>
    public float dashStrength = 14;
    public float dashSmoothness = 3.2f;
    public SoundClip? dashClip;

    private bool runs;

    /// <summary>Where he is going.</summary>
    protected Vector2 zumiPos { get; set; }

    /// <summary>To the right, or to the left where the strength is below 0.</summary>
    public void DashRight()
    {
        zumiPos += new Vector2(dashStrength, 0);
        GameSounds.Effects?.PlayOneShot(dashClip);
        zumi.Turn(new Vector2(dashStrength, 0));
        zumi.Do("Run");
        runs = true;
    }

    protected static SoundClip Line(string name) => Content.Sound($"bathroom/{name}");

    /// <summary>One of the lines of this name, each in its turn.</summary>
    protected static SoundClip? OneOf(string name) => Deck.Draw([Line($"{name}1"), Line($"{name}2")]);

    protected void PutZumi(Vector2 place)
    {
        zumi.Position = place;
        zumiPos = place;
    }

    protected override void OnStart() => zumiPos = zumi.Position;

    protected override void OnFrame()
    {
        if (!zumi.Exists())
        {
            return;
        }
        zumi.Position += (zumiPos - zumi.Position) * Math.Clamp(FrameConsistentSmoothnes.Smoothness(dashSmoothness), 0, 1);
        if (runs && Vector2.Distance(zumi.Position, zumiPos) < 1.3f)
        {
            runs = false;
            zumi.Turn(Vector2.Zero);
            zumi.Rest();
        }
    }
}
