namespace Velundra.Ui;

/// <summary>A drop-down that is its own face: the picture on it keeps its corners, however wide the list is.</summary>
public sealed class EasyUITMProDropdown : DropDown
{
    protected override void OnStart()
    {
        if (Face is null && Get<ImageView>() is { Picture: { } picture, Slices.Length: 0 } image)
        {
            image.Slices = [MathF.Floor(Math.Min(picture.Width, picture.Height) / 2f) - 1];
        }
    }
}
