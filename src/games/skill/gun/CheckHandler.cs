namespace Velundra.Games.Skill.Gun;

/// <summary>What has flown out of sight comes up again where it came from, a little slower: nothing is ever lost for good.</summary>
public sealed class CheckHandler : Component
{
    private const string Boundary = "obs";

    private Vector2 startPos;

    protected override void OnStart() => startPos = Position;

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag != Boundary)
        {
            return;
        }
        Position = startPos;
        Object.Angle = 0;
        var manager = Find.First<GunManager>();
        if (Object.Tag == GunManager.Wanted && manager is not null && Get<MoveShape>() is { } motion)
        {
            motion.dirX = Math.Max(manager.slowest, motion.dirX * 0.85f);
            manager.HadTrouble();
        }
    }
}
