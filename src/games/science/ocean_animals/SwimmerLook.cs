namespace Velundra.Games.Science.OceanAnimals;

/// <summary>How Zumi swims as one sees and hears it: he leans into his way, strokes, dives or floats.</summary>
public sealed class SwimmerLook : Component
{
    /// <summary>Turns towards where he swims.</summary>
    public SceneObject visualRoot = null!;
    public Zumi zumi = null!;
    public float rotationSpeed = 10;
    public float maxTiltAngle = 20;
    public float swimSoundInterval = 0.45f;
    public SoundClip[] swims = [];

    private double nextSwimSound;
    private float tilt;

    public void Show(MovementState state) => zumi.Do(state switch
    {
        MovementState.MovingUp => "Stroke",
        MovementState.MovingDown => "Dive",
        MovementState.Hit => "Surprised",
        MovementState.Happy => "Happy",
        _ => "Float",
    });

    /// <param name="towards">From -1, left, to 1.</param>
    public void Tilt(float towards)
    {
        tilt += (-towards * maxTiltAngle - tilt) * Math.Clamp(rotationSpeed * Clock.FixedDelta, 0, 1);
        visualRoot.LocalAngle = tilt;
    }

    /// <summary>A new stroke is always heard; while he goes on climbing, one now and then.</summary>
    public void PlaySwimSFX(bool isNew = true)
    {
        if (isNew || Clock.Now >= nextSwimSound)
        {
            Sounds.PlayAt(Deck.Draw(swims), Position, 0.5f);
            nextSwimSound = Clock.Now + swimSoundInterval;
        }
    }
}
