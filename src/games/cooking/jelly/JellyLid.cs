using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>The lid sits tight: it follows a pulling finger slowly, then comes off all at once.</summary>
public sealed class JellyLid : KitchenItem
{
    private const float Off = -1;

    /// <summary>Of the way to the finger, in a second.</summary>
    private const float Follows = 0.1f;

    /// <summary>So far up, a quick pull takes it off as well.</summary>
    private const float Tug = 1.2f;

    public SceneObject lidFinalPos = null!;

    private bool hasPickedUp;
    private bool isPulling;
    private float height;

    protected override void HandlePickUp(Vector2 finger)
    {
        if (!hasPickedUp)
        {
            hasPickedUp = true;
            startPos = Position;
        }
        ScaleTo(Object, initialScale * 1.1f);
    }

    protected override void HandleDrag(Vector2 place)
    {
        if (Position.Y > Off)
        {
            LiftOff();
            return;
        }
        if (!isPulling)
        {
            isPulling = true;
            Bank?.PlaySFX("JellyReveal");
        }
        height = place.Y - startPos.Y;
        var goal = Math.Max(startPos.Y, place.Y);
        Position += new Vector2(0, (goal - Position.Y) * Math.Clamp(Clock.Delta * Follows, 0, 1));
    }

    protected override void HandleDrop(bool isTap)
    {
        isPulling = false;
        if (isTap || height > Tug || SmallHand.GetsThere())
        {
            LiftOff();
            return;
        }
        ReturnToStartPosition();
        Bank?.sfxAudioSource?.Stop();
        Bank?.PlaySFX("JellyRevealFail");
    }

    private void LiftOff()
    {
        placed = Find.First<RevealStep>()!.jellyRevealed = true;
        ScaleTo(Object, initialScale);
        // Out of a tall window as well, and of one that is turned later.
        Object.MoveTo(lidFinalPos.Position + new Vector2(0, Camera.Main.Outside.Above), 2).Ease(Ease.OutCubic).Then(() => Object.ActiveSelf = false);
    }
}
