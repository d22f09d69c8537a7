namespace Velundra.Games.Skill.Donuts;

/// <summary>A donut in the basket. Who gives somebody a second one of a kind only sees it come back.</summary>
public sealed class DonutDragger : ReturningItem
{
    /// <summary>The tag of those without icing.</summary>
    public const string Plain = "plain";

    /// <summary>By then it is home again.</summary>
    private const float PassedOn = 1.3f;

    public Picture? plainPicture;
    public SoundClip? dipping;

    private int refusals;

    public void LoseIcing()
    {
        Object.Tag = Plain;
        Need<SpriteRenderer>().Picture = plainPicture;
        Need<Called>().voice = null;
    }

    protected override void BeTaken(DropPlace place)
    {
        if (place.Get<IcingPot>() is { } pot)
        {
            Dip(pot);
            return;
        }
        base.BeTaken(place);
        Position = place.Need<DonutChecker>().PlaceDonut(Object);
        Need<SpriteRenderer>().Order = 7;
        Need<DonutScaleUp>().ScaleUp();
        // It can't be taken any more.
        Destroy();
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        place.Get<DonutChecker>()?.Decline();
        if (++refusals == 2)
        {
            CallLater(PassOn, PassedOn);
        }
    }

    /// <summary>Who has been asked in vain knows by now who lacks it.</summary>
    private void PassOn()
    {
        if (Find.All<DropPlace>().FirstOrDefault(place => place.Get<DonutChecker>() is not null && place.Takes(Object)) is { } lacking && !IsHeld)
        {
            GoTo(lacking);
        }
    }

    /// <summary>It goes back to the basket, and can be dipped again.</summary>
    private void Dip(IcingPot pot)
    {
        IsAtHome = false;
        Object.Tag = pot.Kind.Tag;
        Need<SpriteRenderer>().Picture = pot.Kind.Need<SpriteRenderer>().Picture;
        Need<Called>().voice = pot.Kind.Need<Called>().voice;
        Need<Called>().Say();
        GameSounds.Effects?.PlayOneShot(dipping);
        Object.PunchScale(new Vector2(-0.1f, 0.16f), 0.4f, 3);
        pot.Object.Hop();
    }
}
