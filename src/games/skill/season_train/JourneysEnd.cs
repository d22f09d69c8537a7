namespace Velundra.Games.Skill.SeasonTrain;

/// <summary>
/// The whole year passes by once more, and Zumi puts on what each season needs. Who has travelled often flies above the clouds,
/// where all that was packed floats about.
/// </summary>
public sealed class JourneysEnd : Component
{
    private const float Season = 1.5f;

    public Zumi zumi = null!;
    public TrainWindow window = null!;
    public SceneObject suitcase = null!;
    public SceneObject packed = null!;
    public SceneObject cat = null!;

    /// <summary>What he puts on, from spring to winter, and what he says to it.</summary>
    public List<SceneObject> dress = [];
    public SoundClip? dressing;
    public SoundClip? dressed;
    public SoundClip? pop;
    public SoundClip? flying;
    public ParticleSystem? petals;

    /// <param name="season">Where the train stands, from 0 for spring.</param>
    /// <returns>How many seconds it takes.</returns>
    public float Come(int season)
    {
        Run(Plays.Bring(5) ? FlyOverTheClouds() : DressForTheYear(season));
        return 9;
    }

    /// <summary>For each season that comes by, what it needs flies out of the suitcase onto him.</summary>
    private IEnumerator<Wait> DressForTheYear(int season)
    {
        Say(dressing);
        yield return Wait.Seconds(0.6f);
        for (var stop = 1; stop <= dress.Count; stop++)
        {
            window.Ride(1, Season);
            var piece = dress[(season + stop) % dress.Count];
            var worn = piece.Need<Worn>();
            worn.Enabled = false;
            piece.ActiveSelf = true;
            var place = zumi.Need<Puppet>().PlaceOn(worn.part, worn.drawn);
            piece.Position = suitcase.Position;
            GameSounds.Effects?.PlayOneShot(pop);
            yield return piece.JumpTo(place, 2.4f, 0.8f);
            worn.Enabled = true;
            piece.Hop(0.2f);
            zumi.Wonder();
            yield return Wait.Seconds(Season - 0.8f);
        }
        petals?.Play();
        zumi.Cheer();
        zumi.Get<AudioSource>().SayWhenQuiet(dressed);
    }

    /// <summary>Up there everything is light: what was packed floats out of the suitcase, and so do the travellers.</summary>
    private IEnumerator<Wait> FlyOverTheClouds()
    {
        window.Fly();
        yield return Wait.Seconds(0.8f);
        Say(flying);
        var things = packed.Children.ToList();
        for (var i = 0; i < things.Count; i++)
        {
            things[i].Need<SpriteRenderer>().Order = 42;
            things[i].ScaleTo(1, 1);
            Float(things[i], new Vector2(5.6f - 10.5f * i / things.Count, -0.6f + 2.2f * (i % 2)), i);
        }
        Float(zumi.Object, zumi.Position + new Vector2(0.5f, 1.5f), 1);
        Float(cat, cat.Position + new Vector2(0, 1.3f), 2);
        yield return Wait.Seconds(2);
        petals?.Play();
        zumi.Cheer();
    }

    private static void Float(SceneObject thing, Vector2 place, int number)
    {
        thing.MoveTo(place, 1.8f).After(0.12f * number).Ease(Ease.InOutSine)
            .Then(() => thing.MoveBy(new Vector2(0, 0.35f), 1.3f).Ease(Ease.InOutSine).BackAndForth(8));
        thing.TurnBy(number % 2 == 0 ? 14 : -14, 2.2f).Ease(Ease.InOutSine).BackAndForth(6);
    }

    private void Say(SoundClip? line) => zumi.Get<AudioSource>().SayNext(line);
}
