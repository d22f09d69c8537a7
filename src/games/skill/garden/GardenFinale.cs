namespace Velundra.Games.Skill.Garden;

/// <summary>
/// The fountain plays in all colours, and the nightingale sings. What slept on the tile comes back as a butterfly; later night
/// falls, and the flowers shine among fireflies.
/// </summary>
public sealed class GardenFinale : Component
{
    private static readonly Color Night = new(0.36f, 0.36f, 0.72f);

    public Zumi zumi = null!;
    public SceneObject fountain = null!;
    public SceneObject bird = null!;

    /// <summary>On the wall, where everybody sees it.</summary>
    public SceneObject perch = null!;
    public ParticleSystem? notes;
    public Picture? singing;
    public SoundClip? song;
    public SceneObject butterfly = null!;

    /// <summary>All that grows dark.</summary>
    public List<SpriteRenderer> land = [];
    public ParticleSystem? fireflies;

    /// <summary>What Zumi says by day and by night.</summary>
    public SoundClip? day;
    public SoundClip? night;

    public void OpenFountain()
    {
        foreach (var jet in fountain.GetBelow<ParticleSystem>())
        {
            jet.Play();
        }
    }

    /// <returns>How many seconds it takes.</returns>
    public float Begin(IEnumerable<FlowerOnClick> flowers)
    {
        OpenFountain();
        Run(Sway(flowers.OrderBy(one => one.Position.X).ToList()));
        bird.Get<SpriteRenderer>()?.Picture = singing;
        bird.ScaleTo(1.7f, 0.8f).Ease(Ease.OutBack);
        bird.JumpTo(perch.Position, 1.2f, 0.8f).Then(() => bird.JumpTo(perch.Position, 0.4f, 3.6f, 6));
        notes?.Play();
        GameSounds.Effects?.PlayOneShot(song);
        CallLater(() => GameSounds.Effects?.PlayOneShot(song), 1.6f);
        butterfly.ActiveSelf = Plays.Bring(2);
        var isNight = Plays.Bring(5);
        zumi.Get<AudioSource>().SayWhenQuiet(isNight ? night : day);
        if (isNight)
        {
            land.ForEach(part => part.TintTo(Night, 1.5f));
            fireflies?.Play();
        }
        return 5.4f;
    }

    /// <summary>The garden sways to the nightingale's song, in waves from one side to the other.</summary>
    private static IEnumerator<Wait> Sway(List<FlowerOnClick> row)
    {
        for (var wave = 0; wave < 3; wave++)
        {
            foreach (var one in row)
            {
                one.Object.PunchTurn(16, 1.1f, 3);
                one.Object.Hop(0.14f);
                yield return Wait.Seconds(0.06f);
            }
            yield return Wait.Seconds(0.6f);
        }
    }
}
