namespace Velundra.Games.Art.Drawing;

/// <summary>Hangs up some of the kites, each visit others, and a blank sheet. What the child began and didn't let fly hangs here again.</summary>
public sealed class TemplateMenuSpawner : Component
{
    private const string Begun = "DrawingBoard_Begun";

    /// <summary>The sheets that can hang here.</summary>
    public List<SceneObject> templates = [];

    public SceneObject blank = null!;

    /// <summary>From the left; the last one is the blank sheet's.</summary>
    public SceneObject[] spawnPositions = [];

    private readonly List<MenuTemplateButton> buttons = [];

    public IReadOnlyList<MenuTemplateButton> Buttons => buttons;

    /// <summary>It is painted on now, or it has flown.</summary>
    public void Remember(MenuTemplateButton button, bool isBegun)
    {
        var begun = Store.Text(Begun).Split('|', StringSplitOptions.RemoveEmptyEntries).Where(board => board != button.templatePrefab.Name).ToList();
        if (isBegun)
        {
            begun.Insert(0, button.templatePrefab.Name);
        }
        Store.Set(Begun, string.Join('|', begun));
    }

    protected override void OnCreate()
    {
        var count = spawnPositions.Length - 1;
        var chosen = Store.Text(Begun).Split('|').Select(board => templates.FindIndex(sheet => sheet.Need<MenuTemplateButton>().templatePrefab.Name == board)).Where(sheet => sheet >= 0).Take(count - 1).ToList();
        while (chosen.Count < Math.Min(count, templates.Count))
        {
            chosen.Add(Deck.Draw("DrawingBoard.kites", templates.Count, sheet => !chosen.Contains(sheet)));
        }
        foreach (var (sheet, place) in chosen.Select(sheet => templates[sheet]).Append(blank).Zip(spawnPositions))
        {
            buttons.Add(sheet.Copy<MenuTemplateButton>(Object, place.Position));
        }
    }
}
