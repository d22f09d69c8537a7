namespace Velundra.Games.Skill.SeasonTrain;

/// <summary>Something on the table of the compartment; its tag is the season to which it belongs.</summary>
public sealed class SeasonDragAndDrop : ReturningItem
{
    /// <summary>What it is.</summary>
    public SoundClip? voice;

    /// <summary>Its season, heard by the hand that takes it.</summary>
    public SoundClip? AudioOfPain;

    protected override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        if (!IsAtHome)
        {
            Find.First<SeasonSRespawner>()?.Call(AudioOfPain);
        }
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Need<CartonSeason>().Pack(Need<SpriteRenderer>());
        Object.ActiveSelf = false;
    }
}
