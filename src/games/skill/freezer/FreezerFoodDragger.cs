namespace Velundra.Games.Skill.Freezer;

/// <summary>A food that the child puts into the freezer.</summary>
public sealed class FreezerFoodDragger : ReturningItem
{
    /// <summary>What it is good for.</summary>
    public SoundClip[] says = [];

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Get<freezerFoodScaleUp>()?.ScaleUp();
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw(says));
        Object.Destroy();
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        GameSounds.Narrator.Remark(says);
    }
}
