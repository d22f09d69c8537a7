namespace Velundra.Games.Skill.SeasonTrain;

/// <summary>A season, and what belongs to it in one kind of round.</summary>
public sealed class SeasonData
{
    /// <summary>The tag of all that belongs to it: Spring, Summer, Fall or Winter.</summary>
    public string seasonName = "";

    public List<SceneObject> prefabs = [];

    /// <summary>Asks for it.</summary>
    public SoundClip? question;
}
