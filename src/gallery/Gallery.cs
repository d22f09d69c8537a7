using Velundra.Ui;

namespace Velundra.Gallery;

/// <summary>Lists the gallery's sections beside them; a tap on a name goes there.</summary>
public sealed class Gallery : Component
{
    private const float GlideTime = 0.4f;

    public ScrollView list = null!;

    /// <summary>Where the names stand.</summary>
    public SceneObject links = null!;

    /// <summary>The template of a name.</summary>
    public SceneObject link = null!;

    private readonly List<(Element Section, ImageView Back, Label Name)> sections = [];
    private Tween? way;
    private int shown = -1;

    /// <summary>Shows a name for a moment, as games do.</summary>
    public void Tell(string name) => Run(ObjectIdentfier.ShowObjectNameAndDissapear(name, 1.6f));

    public void GoTo(int section)
    {
        way?.Stop();
        list.Velocity = Vector2.Zero;
        var content = list.Content!;
        var top = content.AnchoredPosition.Y;
        var goal = Math.Clamp(-sections[section].Section.LocalPosition.Y - sections[section].Section.Height / 2 - 40, 0, content.Height - Screen.Height);
        way = this.Change(top, goal, GlideTime, y => content.AnchoredPosition = content.AnchoredPosition with { Y = y });
        way.Ease(Ease.InOutSine);
    }

    protected override void OnStart()
    {
        foreach (var section in list.Content!.Object.Children)
        {
            var name = link.Copy(links);
            var label = name.Child("Name")!.Need<Label>();
            label.Text = section.Child("Title")!.Need<Label>().Text;
            var index = sections.Count;
            name.Need<Button>().Clicked += () => GoTo(index);
            sections.Add((section.Need<Element>(), name.Need<ImageView>(), label));
        }
    }

    protected override void OnFrame()
    {
        if (list.IsDragged)
        {
            way?.Stop();
        }
        // The section at the upper third is the one that one looks at.
        var eye = list.Content!.AnchoredPosition.Y + Screen.Height / 3;
        var now = sections.FindLastIndex(one => -one.Section.LocalPosition.Y - one.Section.Height / 2 <= eye);
        if (now != shown)
        {
            shown = now;
            for (var i = 0; i < sections.Count; i++)
            {
                sections[i].Back.Alpha = i == now ? 1 : 0;
                sections[i].Name.Color = i == now ? new Color(1, 1, 1) : new Color(0.29f, 0.22f, 0.4f);
            }
        }
    }
}
