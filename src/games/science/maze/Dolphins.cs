namespace Velundra.Games.Science.Maze;

/// <summary>A dolphin that does something else each time: it leaps, rolls, nods, dives or shows its belly.</summary>
public sealed class RandomDolphinAnim : Component
{
    /// <summary>The water that it throws up.</summary>
    public ParticleSystem? pa;
    public float delayBetweenAnims = 0.5f;

    private int lastIndex = -1;

    public void playparticle() => pa?.Play();

    protected override void OnStart() => Run(Play());

    private IEnumerator<Wait> Play()
    {
        while (true)
        {
            lastIndex = Deck.Draw("Maze.dolphin", 5, move => move != lastIndex);
            yield return lastIndex switch
            {
                0 => Object.JumpLocalTo(Vector2.Zero, 0.6f, 0.7f),
                1 => Object.TurnBy(360, 0.8f),
                2 => Object.PunchTurn(16, 0.8f, 4),
                3 => Object.PunchScale(new Vector2(-0.1f, -0.5f), 0.9f, 2),
                _ => Object.PunchPlace(new Vector2(0.2f, 0), 0.8f, 3),
            };
            playparticle();
            yield return Wait.Seconds(delayBetweenAnims);
        }
    }
}

/// <summary>Who touches the dolphin's tail makes it leap.</summary>
public sealed class DolphinTail : Component
{
    public SceneObject shown = null!;
    public SoundClip? sound;

    protected override void OnPress(Touch touch)
    {
        shown.JumpLocalTo(Vector2.Zero, 1.1f, 0.8f).Then(() => shown.Get<RandomDolphinAnim>()?.playparticle());
        GameSounds.Effects?.PlayOneShot(sound);
    }
}
