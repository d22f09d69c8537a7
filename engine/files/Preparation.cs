namespace Velundra.Engine;

/// <summary>Pictures being decoded on worker threads.</summary>
public sealed class Preparation : IWaitable
{
    private readonly Picture[] pictures;

    internal Preparation(Picture[] pictures)
    {
        this.pictures = pictures;
        foreach (var picture in pictures)
        {
            picture.DecodeAhead();
        }
    }

    public bool IsDone => !pictures.Any(picture => picture.IsOnItsWay);

    public float Progress => pictures.Length == 0 ? 1 : (float)pictures.Count(picture => !picture.IsOnItsWay) / pictures.Length;
}
