/*
 * Tells a thing whether it belongs here and where to fly, and celebrates when it is taken.
 */
namespace Velundra.Games.Science.MagnetLab;

/// <summary>Takes what its magnet likes, or all the rest.</summary>
public sealed class SortingBox : Component
{
    public SortableType acceptedType;
    public ParticleSystem? collectParticle;
    public SceneObject? itemTarget;
    public SoundClip? landing;

    /// <summary>
    /// Searches the boxes anew at each call; null when none takes iron.
    /// </summary>
    public static SortingBox? Iron => Find.All<SortingBox>().FirstOrDefault(box => box.acceptedType == SortableType.TypeA);

    public SceneObject ItemTarget => itemTarget ?? Object;

    public void PlaySuccessFeedback()
    {
        collectParticle?.Play();
        Object.Hop(0.06f);
        Sounds.PlayAt(landing, Position);
    }
}
