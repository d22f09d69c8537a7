namespace Velundra.FirstVisit.Journey;

/// <summary>Zumi claps for every star that the balloon takes along.</summary>
public sealed class DetectCollision : Component
{
    public AudioSource audioClab = null!;
    public SoundClip[] listCLabClab = [];
    public Zumi skeletonAnimation = null!;

    private int currentIndex;

    [NotInScene]
    public bool isPlaying { get; private set; }

    public void PlayAnimation(string name) => skeletonAnimation.Do(name);

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Tag == "CoinStar" && listCLabClab.Length > 0)
        {
            PlayAnimation("Talk_Cycle");
            Run(Clap());
        }
    }

    private IEnumerator<Wait> Clap()
    {
        isPlaying = true;
        audioClab.Play(listCLabClab[currentIndex % listCLabClab.Length]);
        yield return Wait.Until(() => !audioClab.IsPlaying);
        currentIndex = (currentIndex + 1) % listCLabClab.Length;
        isPlaying = false;
    }
}
