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

    protected override void OnStart() => Run(HopAbout(Object.LocalPosition.X));

    private IEnumerator<Wait> HopAbout(float home)
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(minWaitTime, maxWaitTime));
            var way = Chance.OneIn(2) ? 1 : -1;
            Get<SpriteRenderer>()?.FlipX = way > 0;
            var (place, length) = (Object.LocalPosition, Chance.Range(minJumpDistance, maxJumpDistance));
            var x = Math.Clamp(place.X + way * length, home - maxDistanceFromStart, home + maxDistanceFromStart);
            yield return Object.JumpLocalTo(place with { X = x }, jumpHeight, jumpDuration);
        }
    }
}
