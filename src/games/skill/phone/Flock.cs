namespace Velundra.Games.Skill.Phone;

/// <summary>Sheep that stand in the road before whoever comes to help.</summary>
public sealed class Flock : Component
{
    /// <summary>"Send them away!"</summary>
    public SoundClip? task;

    public List<StraySheep> sheep = [];

    /// <summary>Who is still in the way.</summary>
    public SceneObject? Next => sheep.Find(one => one.IsInTheWay)?.Object;

    public void Come()
    {
        for (var i = 0; i < sheep.Count; i++)
        {
            sheep[i].Come(i * 0.15f);
        }
    }
}
