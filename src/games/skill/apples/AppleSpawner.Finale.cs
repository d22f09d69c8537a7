namespace Velundra.Games.Skill.Apples;

/// <summary>So many apples make the donkey sneeze, and the tree loses what is left on it.</summary>
public sealed partial class AppleSpawner
{
    /// <summary>The apples that fall at the end.</summary>
    public ParticleSystem? rain;

    /// <summary>Those that lie on the grass afterwards.</summary>
    public SceneObject? feast;

    public SoundClip? sneezing;
    public SoundClip? raining;
    public SoundClip? rolled;

    /// <summary>Collects them, one day.</summary>
    public HedgehogBall ball = null!;

    /// <summary>The donkey has an apple stalk in its nose, and somebody collects what falls.</summary>
    protected override float Finale()
    {
        Run(Sneeze());
        return Plays.Bring(5) ? 8 : 5;
    }

    private IEnumerator<Wait> Sneeze()
    {
        winzumy?.Play(sneezing);
        donkey.Sneeze();
        yield return Wait.Seconds(1.5f);
        gust?.Play();
        rain?.Play();
        foreach (var apple in Left)
        {
            apple.MoveBy(new Vector2(0, -9), Chance.Range(0.7f, 1.1f)).Ease(Ease.InQuad);
        }
        yield return Wait.Seconds(0.8f);
        feast.Switch(true);
        if (Plays.Bring(5))
        {
            yield return Wait.Seconds(1);
            yield return Run(ball.Roll([.. feast!.Children]));
        }
        winzumy.SayWhenQuiet(Plays.Bring(5) ? rolled : raining);
    }
}
