namespace Velundra.Games.Cooking.DiningTable;

/// <summary>A soft sponge: it bends as it is drawn along, is pressed where it meets foam, and makes more of it.</summary>
public sealed class Round5Sponge : HandTool
{
    private const float Bend = 0.9f;
    private const float MostBend = 16;

    public Round5ManagerMizGhaza manager = null!;
    public float foamDetectionDistance = 1.3f;
    public float foamGrowAmount = 0.3f;

    /// <summary>Whoever rubs on in one place has touched the foam anew after such a way.</summary>
    public float stroke = 1.1f;
    public SoundClip? squeak;
    public ParticleSystem? bubbles;

    private Round5Foam? currentFoam;
    private float rubbed;
    private int voiceHitCount;
    private float bent;
    private Tween? press;

    protected override Vector2? ToDo => manager.Nearest(Position, isGrowing: true)?.Position;

    public void FinishSponge()
    {
        GoHome();
        Object.ScaleTo(0, 0.35f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);
    }

    protected override void PickUp()
    {
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/pick"));
        currentFoam = null;
    }

    protected override void Work(Vector2 from, Vector2 to)
    {
        bent = Math.Clamp(bent + (to.X - from.X + to.Y - from.Y) * Bend * 10, -MostBend, MostBend);
        rubbed += Vector2.Distance(from, to);
        var nearest = manager.Nearest(to, foamDetectionDistance);
        if (nearest == currentFoam && rubbed < stroke)
        {
            return;
        }
        (currentFoam, rubbed) = (nearest, 0);
        if (nearest is null)
        {
            return;
        }
        if (!nearest.IsFoamFilled)
        {
            Succeed();
        }
        nearest.Grow(foamGrowAmount);
        bubbles?.Position = to;
        bubbles?.Play();
        press?.Stop();
        press = Object.ScaleTo(1, 0.26f).From(new Vector2(1.08f, 0.78f)).Ease(Ease.OutBack);
        if (++voiceHitCount % 3 == 1)
        {
            GameSounds.Effects?.PlayOneShot(squeak);
        }
    }

    protected override void OnLateFrame()
    {
        bent -= bent * FrameConsistentSmoothnes.Smoothness(10);
        Object.Children[0].LocalAngle = -bent;
    }
}
