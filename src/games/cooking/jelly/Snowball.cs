namespace Velundra.Games.Cooking.Jelly;

/// <summary>It has fallen out of the freezer. A tap throws it at Zumi, who loves that.</summary>
public sealed class Snowball : Component
{
    public SceneObject target = null!;
    public ParticleSystem? splash;
    public SoundClip? hit;

    [NotInScene]
    public bool IsThrown { get; private set; }

    public void FallOut(Vector2 from)
    {
        Object.ActiveSelf = true;
        var place = Position;
        Position = from;
        Object.JumpTo(place, 1.2f, 0.6f, 2);
    }

    protected override void OnPress(Touch touch)
    {
        if (IsThrown)
        {
            return;
        }
        IsThrown = true;
        Object.StopTweens();
        var face = target.Position + new Vector2(Chance.Range(-0.5f, 0.5f), Chance.Range(1.6f, 3));
        Object.TurnBy(-400, 0.45f);
        Object.JumpTo(face, 1.2f, 0.45f).Then(() => Burst(face));
    }

    private void Burst(Vector2 at)
    {
        splash?.Position = at;
        splash?.Play();
        GameSounds.Effects?.PlayOneShot(hit);
        target.Get<Animator>()?.Trigger("Happiness");
        Object.ActiveSelf = false;
    }
}
