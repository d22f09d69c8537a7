namespace Velundra.Games.Cooking.Jelly;

/// <summary>The lid sits tight: it follows a pulling finger slowly, then comes off all at once.</summary>
public sealed partial class JellyGame_IngredientDrag
{
    private const float Off = -1;

    /// <summary>Of the way to the finger, in a second.</summary>
    private const float Follows = 0.1f;

    /// <summary>So far up, a quick pull takes it off as well.</summary>
    private const float Tug = 1.2f;

    public SceneObject? lidFinalPos;

    private bool hasPickedUp;
    private bool isPulling;
    private float height;

    private void TakeLid()
    {
        if (!hasPickedUp)
        {
            hasPickedUp = true;
            startPos = Position;
        }
        ScaleTo(Object, initialScale * 1.1f);
    }

    private void PullLid(Vector2 finger)
    {
        if (Position.Y > Off)
        {
            LiftOff();
            return;
        }
        if (!isPulling)
        {
            isPulling = true;
            Sounds?.PlaySFX("JellyReveal");
        }
        height = finger.Y - startPos.Y;
        var goal = Math.Max(startPos.Y, finger.Y);
        Position += new Vector2(0, (goal - Position.Y) * Math.Clamp(Clock.Delta * Follows, 0, 1));
    }

    private void LiftOff()
    {
        placed = taskManager.jellyRevealed = true;
        ScaleTo(Object, initialScale);
        Object.MoveTo(lidFinalPos!.Position, 2).Ease(Ease.OutCubic);
    }

    private void DropLid(bool isTap)
    {
        isPulling = false;
        if (isTap || height > Tug || SmallHand.GetsThere())
        {
            LiftOff();
            return;
        }
        ReturnToStartPosition();
        Sounds?.sfxAudioSource?.Stop();
        Sounds?.PlaySFX("JellyRevealFail");
    }
}
