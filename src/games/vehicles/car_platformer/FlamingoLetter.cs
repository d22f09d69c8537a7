namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>A flamingo that holds up a letter and cries its name when it is touched.</summary>
public sealed class FlamingoLetter : Component
{
    public Label letter = null!;
    public Picture bowing = null!;

    private SoundClip? voice;

    public void Hold(char sign, bool has)
    {
        voice = Alphabet.Letter(sign).Voice;
        letter.Text = $"{sign}";
        if (!has)
        {
            letter.Color = letter.Color.WithAlpha(0.3f);
            Need<SpriteRenderer>().Picture = bowing;
        }
    }

    protected override void OnPress(Touch touch)
    {
        Object.Hop(0.14f);
        Need<AudioSource>().Play(voice);
    }
}
