namespace Velundra.Games.Daily.Balloon;

public enum BalloonColor
{
    Blue = 0,
    Green = 1,
    Orange = 2,
    Pink = 3,
    Yellow = 4,
}

/// <summary>Gives a balloon its colour. One without a picture leaves it as it was.</summary>
public sealed class BalloonGame_ColorManager : Component
{
    public BalloonColor currentColor;

    /// <summary>One for each colour, in their order.</summary>
    public Picture[] colorData = [];

    public SpriteRenderer? skin;

    public void ApplyColor()
    {
        if (skin is not null && colorData.ElementAtOrDefault((int)currentColor) is { } picture)
        {
            skin.Picture = picture;
        }
    }

    protected override void OnStart() => ApplyColor();
}
