namespace Velundra.Ui;

/// <summary>A button that can't be pressed yet turns pale, and dark letters keep its word readable.</summary>
public sealed class PaleUntilUsable : Component
{
    private static readonly Color PaleWords = new(0.384f, 0.345f, 0.431f);

    public ImageView face = null!;
    public ImageView edge = null!;
    public Label words = null!;
    public Picture? pale;
    public Picture? paleEdge;

    private (Picture? Face, Picture? Edge, Color Words) usual;
    private Button button = null!;
    private bool isPale;

    protected override void OnCreate()
    {
        button = Need<Button>();
        usual = (face.Picture, edge.Picture, words.Color);
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (isPale == button.IsUsable)
        {
            isPale = !isPale;
            (face.Picture, edge.Picture, words.Color) = isPale ? (pale, paleEdge, PaleWords) : usual;
        }
    }
}
