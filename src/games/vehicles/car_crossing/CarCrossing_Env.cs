namespace Velundra.Games.Vehicles.CarCrossing;

/// <summary>What grows beside the road, each time something else, and the clouds that drift over it.</summary>
public sealed class CarCrossing_Env : Component
{
    private const float Leg = 4;

    public List<SceneObject> clouds = [];

    /// <summary>What may stand at each of the places.</summary>
    public List<SceneObject> interactables = [];
    public List<Vector2> interactablePos = [];

    public void SpawnInteractableObjects()
    {
        foreach (var place in interactablePos)
        {
            Chance.Pick(interactables).Copy(null, place);
        }
    }

    protected override void OnStart()
    {
        SpawnInteractableObjects();
        for (var i = 0; i < clouds.Count; i++)
        {
            if (i > 0 && Chance.OneIn(2))
            {
                clouds[i].LocalScale *= new Vector2(-1, 1);
            }
            Run(Drift(clouds[i], i == 0 ? 1 : 2));
        }
    }

    private static IEnumerator<Wait> Drift(SceneObject cloud, float far)
    {
        var home = cloud.LocalPosition.X;
        while (true)
        {
            yield return cloud.MoveLocalXTo(home + Chance.Range(-far, far), Leg).Ease(Ease.InOutSine);
        }
    }
}
