namespace Velundra.Games.Science.Maze;

/// <summary>On a sight: tells the stage when Zumi has come.</summary>
public sealed class MandatoryPoint : Component
{
    public ParticleSystem? pa;

    public void playparticle() => pa?.Play();

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "Player" && Find.First<MazeStageController>() is { } stage)
        {
            stage.CollectPoint(Object);
        }
    }
}
