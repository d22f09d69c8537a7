namespace Velundra.Games.Skill.SeasonPaintings;

/// <summary>The easel's canvas: it shows the season whose paintings it wants, and that season's weather fills the attic.</summary>
public sealed class DestroingObjcts : Component
{
    public const int Seasons = 4;
    private const float Quarter = 1.15f;

    /// <summary>Spring, summer, fall and winter, as everything that follows.</summary>
    public Picture[] trees = [];
    public List<string> tags = [];
    public List<ParticleSystem> air = [];
    public SoundClip[] seasonSounds = [];

    private int season;

    /// <summary>The tag of the paintings that belong here now.</summary>
    public string Wanted => tags[season];

    public void Want(int number)
    {
        Show(number);
        var place = Need<DropPlace>();
        (place.takes, place.room) = ([Wanted], 2);
        GameSounds.Narrator.SayWhenQuiet(seasonSounds[number], () => season != number);
    }

    public void Say() => GameSounds.Narrator?.Play(seasonSounds[season]);

    /// <returns>How many seconds a year takes.</returns>
    public float RunThroughTheYear()
    {
        Run(Year());
        return Quarter * (Seasons + 0.5f);
    }

    protected override void OnClick(Touch touch)
    {
        if (Carried.Lifted is null)
        {
            Say();
        }
    }

    private IEnumerator<Wait> Year()
    {
        for (var quarter = 0; quarter <= Seasons; quarter++)
        {
            Show(quarter % Seasons);
            air[quarter % Seasons].Emit(14);
            yield return Wait.Seconds(Quarter);
        }
    }

    private void Show(int number)
    {
        air[season].Stop();
        season = number;
        air[season].Play();
        Need<SpriteRenderer>().Picture = trees[season];
        Object.PunchScale(0.06f, 0.5f, 3);
    }
}
