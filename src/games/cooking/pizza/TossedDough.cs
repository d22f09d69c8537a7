namespace Velundra.Games.Cooking.Pizza;

/// <summary>As a pizza baker does it: a tap throws the dough into the air, where it turns, and it comes down again with a smack.</summary>
public sealed class TossedDough : Component
{
    private const int Times = 2;

    public ParticleSystem? flour;
    public SoundClip? up;
    public SoundClip? down;

    private int tosses;
    private bool flies;

    [NotInScene]
    public bool IsDone => tosses >= Times && !flies;

    protected override void OnPress(Touch touch)
    {
        if (!flies && tosses < Times)
        {
            Run(Fly());
        }
    }

    /// <summary>Seen from above it comes nearer.</summary>
    private IEnumerator<Wait> Fly()
    {
        flies = true;
        tosses++;
        HandTutorial.Here?.Succeed();
        GameSounds.Effects?.PlayOneShot(up);
        Object.TurnBy(360, 0.9f).Ease(Ease.InOutSine);
        yield return Object.ScaleTo(1.35f + 0.1f * tosses, 0.45f).Ease(Ease.OutQuad);
        yield return Object.ScaleTo(1, 0.45f).Ease(Ease.InQuad);
        Object.LocalAngle = 0;
        GameSounds.Effects?.PlayOneShot(down);
        flour?.Play();
        flies = false;
    }
}
