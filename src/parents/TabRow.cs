namespace Velundra.Parents;

/// <summary>Two or three tabs and what each of them shows. A mark glides behind the open one. See TabRow.xml.</summary>
public sealed class TabRow : Component
{
    private const float Smoothness = 10;

    private static readonly Color Open = SKColor.Parse("#FFFFFF"), Other = SKColor.Parse("#3F3560");

    public Element marker = null!;

    /// <summary>Exactly one of them shows.</summary>
    public SceneObject[] pages = [];

    private Label[] headers = [];
    private int chosen;
    private bool isPlaced;

    public void Choose(int tab)
    {
        chosen = tab;
        for (var i = 0; i < headers.Length; i++)
        {
            headers[i].Color = i == tab ? Open : Other;
            pages.ElementAtOrDefault(i).Switch(i == tab);
        }
    }

    protected override void OnCreate() => headers = [.. Object.Child("Row")!.Children.Select(tab => tab.Children[0].Need<Label>())];

    protected override void OnStart() => Choose(chosen);

    protected override void OnEnable() => isPlaced = false;

    protected override void OnFrame()
    {
        var room = Need<Element>().Size;
        var width = room.X / headers.Length;
        marker.Size = new Vector2(width, room.Y);
        // The first one stands at the right.
        var target = new Vector2(room.X / 2 - (chosen + 0.5f) * width, 0);
        marker.AnchoredPosition += (target - marker.AnchoredPosition) * (isPlaced ? Math.Clamp(Clock.Delta * Smoothness, 0, 1) : 1);
        isPlaced = room.X > 0;
    }
}
