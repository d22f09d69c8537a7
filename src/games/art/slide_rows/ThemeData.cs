namespace Velundra.Games.Art.SlideRows;

/// <summary>One picture of the peep-show: who Zumi is in it, and what happens when he wakes up there.</summary>
public sealed class ThemeData : Component
{
    /// <summary>As its pictures and lines are named: "baker-head", "head-baker".</summary>
    public string themeName = "";
    public OutfitType Outfit;

    /// <summary>What Zumi does when he wakes.</summary>
    public string name_anim = "Happy";

    /// <summary>Things that are there only in this picture.</summary>
    public List<SceneObject> completedStageObjects = [];

    /// <summary>What he says then, by turns.</summary>
    public SoundClip[] themeVoices = [];

    public Picture themeIcon => Piece("portrait-", "");

    public Picture backgroundSource => Piece("", "");

    /// <summary>Sounds while he is awake.</summary>
    public SoundClip themeMusic => Content.Sound($"slide_rows/tune-{themeName}");

    /// <summary>Says who it is.</summary>
    public SoundClip Name => Content.Sound($"slide_rows/{themeName}");

    /// <param name="row">head, belly or feet.</param>
    public Picture Slice(string row) => Piece("", $"-{row}");

    public void SetCompletedStageActive(bool isActive)
    {
        foreach (var thing in completedStageObjects)
        {
            thing.ActiveSelf = isActive;
        }
    }

    private Picture Piece(string before, string after) => Content.Picture($"slide_rows/{before}{themeName}{after}");
}
