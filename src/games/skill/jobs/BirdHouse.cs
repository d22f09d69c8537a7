namespace Velundra.Games.Skill.Jobs;

/// <summary>The child works as well: it drives in three nails, and the bird house that it has built hangs on the wall to the end.</summary>
public sealed class BirdHouse : Component
{
    private const float Deep = 0.3f;

    public List<SceneObject> nails = [];

    /// <summary>Where it is hung up, and who moves in.</summary>
    public SceneObject wall = null!;
    public Animal bird = null!;

    public IEnumerator<Wait> Await()
    {
        Object.ActiveSelf = true;
        var hammering = Need<FewTouches>();
        var homes = nails.ConvertAll(nail => nail.LocalPosition);
        var working = Run(hammering.Await());
        while (hammering.IsAwaited)
        {
            Drive(homes, hammering.Done);
            yield return Wait.Frame;
        }
        Drive(homes, 1);
        yield return working;
        yield return Wait.Seconds(0.4f);
        Object.ScaleTo(0.7f, 0.8f);
        yield return Object.JumpTo(wall.Position, 1.2f, 0.8f).Ease(Ease.InOutSine);
        bird.Object.ActiveSelf = true;
        bird.Object.ScaleTo(1, 0.3f).From(Vector2.Zero).Ease(Ease.OutBack);
        bird.Answer();
        yield return Wait.Seconds(0.8f);
    }

    private void Drive(List<Vector2> homes, float done)
    {
        for (var i = 0; i < nails.Count; i++)
        {
            nails[i].LocalPosition = homes[i] - new Vector2(0, done * nails.Count > i + 0.5f ? Deep : 0);
        }
    }
}
