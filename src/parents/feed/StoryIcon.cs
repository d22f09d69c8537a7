using Velundra.Ui;

namespace Velundra.Parents.Feed;

/// <summary>A story of the day: a ring around its picture says that nobody has seen it yet, a tick that somebody has.</summary>
public sealed class StoryIcon : Component
{
    public FarPicture picture = null!;
    public Label title = null!;
    public ImageView ring = null!;
    public SceneObject tick = null!;

    private Action<int>? open;

    [NotInScene]
    public int story { get; private set; }

    /// <param name="open">Called with the story's number.</param>
    public void Set(int story, string title, Action<int> open)
    {
        (this.story, this.open) = (story, open);
        this.title.Markup = false;
        this.title.Text = title;
    }

    public void Open() => open?.Invoke(story);

    public void MarkSeen(Color color)
    {
        ring.Color = color;
        tick.ActiveSelf = true;
    }
}
