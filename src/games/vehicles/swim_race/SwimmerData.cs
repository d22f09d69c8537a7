namespace Velundra.Games.Vehicles.SwimRace;

/// <summary>One of those who swim.</summary>
public sealed class SwimmerData
{
    public SceneObject? swimmerTransform;

    /// <summary>Without it, the first below the swimmer; so are the particles.</summary>
    public Animator? animator;
    public ParticleSystem? swimParticle;
    public ParticleSystem? correctAnswerParticle;

    /// <summary>Where it waits, and where it begins to swim.</summary>
    public SceneObject? startPoint;
    public SceneObject? racePoint;

    [NotInScene]
    public Vector2 initialPosition;

    [NotInScene]
    public Tween? bobbingTween;

    [NotInScene]
    public Tween? moveTween;

    [NotInScene]
    public Tween? animSpeedTween;

    /// <summary>The child has chosen it.</summary>
    [NotInScene]
    public bool isPlayer;
}
