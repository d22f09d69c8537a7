namespace Velundra.Games.Skill.FirstAid;

/// <summary>Something that helps, and what it does on Zumi.</summary>
public sealed class DragObjectHelp : Carried
{
    /// <summary>On Zumi, while this is what he needs.</summary>
    public SceneObject? ailment;

    /// <summary>On Zumi, once he has it.</summary>
    public SceneObject? worn;

    /// <summary>How it sounds when it helps, and what he says then.</summary>
    public SoundClip? help;
    public SoundClip? relief;

    private static GameManagerHelp? Manager => Find.First<GameManagerHelp>();

    protected override void PickUp()
    {
        base.PickUp();
        Manager?.Reach(Position);
    }

    protected override void BeTaken(DropPlace place) => Manager?.boolup(this);

    protected override void BeRefused(DropPlace place) => Manager?.Run(Manager.Try(Object));
}
