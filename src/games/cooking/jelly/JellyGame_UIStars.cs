/*
 * Hands its stars to one FloatingStars at the start and moves them on each frame. The numbers are
 * read anew every time, so changing them takes effect at once.
 */
namespace Velundra.Games.Cooking.Jelly;

/// <summary>The stars about the photo.</summary>
public sealed class JellyGame_UIStars : Component
{
    public List<SceneObject> backStar = [];
    public float moveRange = 30;
    public float moveSpeed = 1;
    public float scaleSpeed = 2;
    public float scaleAmount = 0.2f;
    public float rotationSpeed = 30;

    private FloatingStars stars = null!;

    protected override void OnStart() => stars = new FloatingStars(backStar);

    protected override void OnFrame() => stars.Move(moveRange, moveSpeed, scaleAmount, scaleSpeed, rotationSpeed);
}
