namespace Velundra.Games.Art.Runner;

/// <summary>Sways in the wind: one gust after the other bends it about its foot, and it swings back.</summary>
public sealed class ZumiRunnerTreeWindEffect : Component
{
    /// <summary>How readily it gives way, drawn for each gust; and how readily it swings back.</summary>
    public Vector2 smoothnessDomain = new(2, 4);
    public float returnSmoothness = 1.1f;

    /// <summary>Degrees of a gust.</summary>
    public Vector2 intensityDomain = new(-9, 4);

    /// <summary>Seconds between two gusts.</summary>
    public Vector2 frequencyDomain = new(0.7f, 2.2f);

    private float initialBoneRot;
    private float boneRot;
    private float smoothness;

    protected override void OnStart()
    {
        initialBoneRot = boneRot = Object.LocalAngle;
        Run(ApplyWind());
    }

    protected override void OnFrame()
    {
        boneRot += (initialBoneRot - boneRot) * FrameConsistentSmoothnes.Smoothness(returnSmoothness);
        Object.LocalAngle += (boneRot - Object.LocalAngle) * FrameConsistentSmoothnes.Smoothness(smoothness);
    }

    private IEnumerator<Wait> ApplyWind()
    {
        while (true)
        {
            smoothness = Chance.Range(smoothnessDomain.X, smoothnessDomain.Y);
            boneRot = initialBoneRot + Chance.Range(intensityDomain.X, intensityDomain.Y);
            yield return Wait.Seconds(Chance.Range(frequencyDomain.X, frequencyDomain.Y));
        }
    }
}
