namespace Velundra.Games.Art.Wizard;

/// <summary>The book's cover: the child's own letter in the middle, and below it all that it wrote in earlier plays.</summary>
public sealed class BookCover : Component
{
    private const string Written = "WizardGame_Letters";

    /// <summary>How many letters of earlier plays fit.</summary>
    private const int Earlier = 6;

    public SceneObject place = null!;
    public Label letters = null!;
    public ParticleSystem? stars;
    public SoundClip? arrival;

    /// <summary>It counts from now on, even if nobody waits for the finale.</summary>
    public static void Remember(char letter) => Store.Set(Written, string.Join('|', Known().Where(other => other != $"{letter}").Append($"{letter}")));

    /// <summary>What the child has written flies here.</summary>
    public Tween Receive(SceneObject writing)
    {
        writing.SetParent(place);
        writing.ScaleTo(1, 0.7f).Ease(Ease.InOutSine);
        return writing.JumpTo(place.Position, 1, 0.7f).Then(() =>
        {
            GameSounds.Effects?.PlayOneShot(arrival);
            Object.Hop();
            stars?.Play();
        });
    }

    protected override void OnStart() => letters.Text = string.Join(' ', Known().TakeLast(Earlier));

    private static string[] Known() => Store.Text(Written).Split('|', StringSplitOptions.RemoveEmptyEntries);
}
