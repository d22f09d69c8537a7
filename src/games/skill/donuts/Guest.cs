namespace Velundra.Games.Skill.Donuts;

/// <summary>Sits behind the log. It may hide there, until it gets something or is found. Whoever asks it hears, and sees, what it lacks.</summary>
public sealed class Guest : Component
{
    private const float Depth = 2.6f;
    private const float Bite = 0.22f;

    public Picture? calm;
    public Picture? open;

    /// <summary>Of sugar.</summary>
    public SceneObject? beard;

    /// <summary>On its birthday.</summary>
    public SceneObject? crown;

    public SoundClip? bite;
    public SoundClip? appearing;

    public event Action? Touched;

    private bool isHidden;

    public void Hide()
    {
        isHidden = true;
        Object.MoveBy(new Vector2(0, -Depth), 0.4f).Ease(Ease.InBack);
    }

    public void BeAsked()
    {
        Appear();
        Touched?.Invoke();
    }

    public void Appear()
    {
        if (isHidden)
        {
            isHidden = false;
            GameSounds.Effects?.PlayOneShot(appearing);
            Object.MoveBy(new Vector2(0, Depth), 0.35f).Ease(Ease.OutBack);
        }
    }

    /// <summary>So many bites.</summary>
    public void Eat(int bites) => Run(Chew(bites));

    public void GrowBeard()
    {
        beard.Switch(true);
        beard?.Hop(0.4f);
    }

    private IEnumerator<Wait> Chew(int bites)
    {
        var sprite = Need<SpriteRenderer>();
        for (; bites > 0; bites--)
        {
            sprite.Picture = open;
            yield return Wait.Seconds(Bite);
            sprite.Picture = calm;
            GameSounds.Effects?.PlayOneShot(bite, 0.5f);
            yield return Wait.Seconds(Bite);
        }
    }
}
