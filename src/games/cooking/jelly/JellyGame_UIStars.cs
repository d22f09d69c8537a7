namespace Velundra.Games.Cooking.Jelly;

/// <summary>Stars that bob, breathe and turn, each a little out of step with the others.</summary>
public sealed class JellyGame_UIStars : Component
{
    public List<SceneObject> backStar = [];
    public float moveRange = 30;
    public float moveSpeed = 1;
    public float scaleSpeed = 2;
    public float scaleAmount = 0.2f;
    public float rotationSpeed = 30;

    private Vector2[] startPos = [];
    private Vector2[] startScale = [];
    private float time;

    protected override void OnStart()
    {
        startPos = [.. backStar.Select(star => star.LocalPosition)];
        startScale = [.. backStar.Select(star => star.LocalScale)];
    }

    protected override void OnFrame()
    {
        time += Clock.Delta;
        for (var i = 0; i < startPos.Length; i++)
        {
            if (backStar[i].Exists())
            {
                backStar[i].LocalPosition = startPos[i] + new Vector2(0, moveRange * MathF.Sin(time * moveSpeed + i));
                backStar[i].LocalScale = startScale[i] * (1 + scaleAmount * (MathF.Sin(time * scaleSpeed + i) + 1));
                backStar[i].LocalAngle += rotationSpeed * Clock.Delta;
            }
        }
    }
}
