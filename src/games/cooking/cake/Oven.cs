/*
 * Brings the oven in and out and plays the baking as one long crossfade from dough to cake. Come
 * hides door, glow and cake; Bake shuts the door and lets the cake's picture rise while the
 * dough's fades; after that OpenDoor answers a touch and sets IsOpen. Neither isBaked nor IsOpen
 * goes back to false here, so the door opens for a touch once.
 */
namespace Velundra.Games.Cooking.Cake;

/// <summary>Behind its window the cake rises and turns to gold. The child opens the door.</summary>
public sealed class Oven : Component
{
    private const float Baking = 2.6f;

    /// <summary>Where the tin goes, and where it waits beside the oven.</summary>
    public SceneObject inside = null!;
    public SceneObject waiting = null!;
    public SceneObject door = null!;
    public SpriteRenderer glow = null!;

    /// <summary>The cake behind the window.</summary>
    public SpriteRenderer cake = null!;
    public ParticleSystem? smoke;
    public SoundClip? close;
    public SoundClip? ready;

    private bool isBaked;

    /// <summary>
    /// Still false while the oven stands doorless for the raw tin; it tells that the door was
    /// opened after baking.
    /// </summary>
    [NotInScene]
    public bool IsOpen { get; private set; }

    public Tween Come()
    {
        Object.ActiveSelf = true;
        door.ActiveSelf = false;
        glow.Alpha = 0;
        cake.Object.ActiveSelf = false;
        return Object.MoveTo(Position, 0.5f).From(Position + new Vector2(-14, 0)).Ease(Ease.OutBack);
    }

    public void Leave() => Object.MoveBy(new Vector2(-14, 0), 0.5f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);

    public IEnumerator<Wait> Bake(Dough dough, string baked)
    {
        yield return Wait.Seconds(0.2f);
        door.ActiveSelf = true;
        door.ScaleTo(1, 0.2f).From(new Vector2(1, 0.1f)).Ease(Ease.OutCubic);
        GameSounds.Effects?.PlayOneShot(close);
        glow.FadeTo(1, 0.4f);
        cake.Picture = Content.Picture(baked);
        cake.Object.ActiveSelf = true;
        cake.Alpha = 0;
        // The width is at its goal from the start, so only the height grows, from 0.3 to 0.72.
        cake.Object.LocalScale = new Vector2(0.72f, 0.3f);
        cake.FadeTo(1, Baking * 0.7f);
        dough.tin.FadeTo(0, Baking);
        dough.spread.FadeTo(0, Baking);
        yield return cake.Object.ScaleTo(0.72f, Baking).Ease(Ease.InOutSine);
        GameSounds.Effects?.PlayOneShot(ready);
        isBaked = true;
        smoke?.Play();
        door.Hop(0.04f);
    }

    /// <summary>For a touch on the door.</summary>
    public void OpenDoor()
    {
        // A touch during baking must not take the cake away, and a second one must not start sound
        // and tween again.
        if (isBaked && !IsOpen)
        {
            IsOpen = true;
            GameSounds.Effects?.PlayOneShot(close);
            door.ScaleTo(new Vector2(1, 0), 0.2f).Then(() => door.ActiveSelf = false);
            cake.Object.ActiveSelf = false;
        }
    }
}
