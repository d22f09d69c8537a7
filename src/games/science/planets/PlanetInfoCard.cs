namespace Velundra.Games.Science.Planets;

/// <summary>A photo of a planet with what is told of it.</summary>
public sealed class PlanetInfoCard : Component
{
    public SpriteRenderer planetPhoto = null!;
    public Label planetNameText = null!;

    public void SetData(string name, Picture? photo)
    {
        planetNameText.Text = name;
        planetPhoto.Picture = photo ?? planetPhoto.Picture;
    }
}
