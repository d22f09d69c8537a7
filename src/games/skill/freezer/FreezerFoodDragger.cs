namespace Velundra.Games.Skill.Freezer;

/// <summary>A food that the child puts into the freezer.</summary>
public sealed class FreezerFoodDragger : ReturningItem
{
    /// <summary>What it is good for.</summary>
    public SoundClip[] says = [];

    /// <summary>What was put in the wrong place comes back frozen, until a finger breaks the ice.</summary>
    public SceneObject? ice;

    /// <summary>Whoever only carries it about loses time, too.</summary>
    protected override void CheckForCollisions()
    {
        if (PlaceUnder() is null && !IsPutBack)
        {
            ItsGame?.CountMistake();
            GameSounds.Narrator.Remark(says);
        }
        base.CheckForCollisions();
    }

    protected override void BeTaken(DropPlace place)
    {
        base.BeTaken(place);
        place.Get<freezerFoodScaleUp>()?.ScaleUp();
        place.Get<Heap>()?.Take(Need<SpriteRenderer>());
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw(says));
        Object.Destroy();
    }

    protected override void BeRefused(DropPlace place)
    {
        base.BeRefused(place);
        ice.Switch(true);
        GameSounds.Narrator.Remark(says);
    }
}
