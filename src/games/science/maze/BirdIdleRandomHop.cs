namespace Velundra.Games.Science.Maze;

/// <summary>A little bird that can't stand still, and never goes far.</summary>
public sealed class BirdIdleRandomHop : Component
{
    public float maxDistanceFromStart = 2;
    public float minJumpDistance = 0.3f;
    public float maxJumpDistance = 0.8f;
    public float jumpHeight = 0.5f;
    public float jumpDuration = 0.4f;
    public float minWaitTime = 0.3f;
    public float maxWaitTime = 1.2f;

    protected override void OnStart() => Run(HopAbout(Position.X));

    private IEnumerator<Wait> HopAbout(float home)
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(minWaitTime, maxWaitTime));
            var way = Chance.OneIn(2) ? 1 : -1;
            Get<SpriteRenderer>()?.FlipX = way > 0;
            var x = Math.Clamp(Position.X + way * Chance.Range(minJumpDistance, maxJumpDistance), home - maxDistanceFromStart, home + maxDistanceFromStart);
            yield return Object.JumpTo(new Vector2(x, Position.Y), jumpHeight, jumpDuration);
        }
    }
}
