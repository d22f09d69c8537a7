using Velundra.Ui;

namespace Velundra.Parents.Feed;

/// <summary>A story of the day: a ring around its picture says that nobody has seen it yet, a tick that somebody has.</summary>
public sealed class StoryIcon : Component
{
    public FarPicture picture = null!;
    public Label title = null!;
    public ImageView ring = null!;
    public SceneObject tick = null!;
    public GetHomeContents feed = null!;

    [NotInScene]
    public int story;

    public void Open() => feed.OpenStories(story);

    public void MarkSeen(Color color)
    {
        ring.Color = color;
        tick.ActiveSelf = true;
    }
}
