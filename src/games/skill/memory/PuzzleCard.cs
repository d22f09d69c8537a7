namespace Velundra.Games.Skill.Memory;

/// <summary>A card with a picture on one side.</summary>
public sealed class PuzzleCard : Component
{
    private const float Half = 0.1f;

    private Picture? back;
    private Tween? turning;

    /// <summary>Two cards are a pair when their faces are the same.</summary>
    public Picture? Face { get; private set; }

    public bool IsOpen { get; private set; }

    public bool IsFound { get; private set; }

    public void Print(Picture face, Picture? bgImage)
    {
        (Face, back) = (face, bgImage);
        Need<SpriteRenderer>().Picture = bgImage;
    }

    public void Turn(bool open)
    {
        if (IsOpen != open && !IsFound)
        {
            IsOpen = open;
            turning?.Stop();
            turning = Object.ScaleTo(new Vector2(0, 1), Half).Then(() =>
            {
                Need<SpriteRenderer>().Picture = open ? Face : back;
                turning = Object.ScaleTo(1, Half);
            });
        }
    }

    /// <summary>It has met its twin and flies off.</summary>
    public void Leave()
    {
        IsFound = true;
        turning?.Stop();
        Object.TurnBy(180, 0.5f);
        Object.ScaleTo(0, 0.5f).Ease(Ease.InBack);
    }

    protected override void OnPress(Touch touch) => Find.First<GameControllerS1>()?.PickPuzzle(this);
}
