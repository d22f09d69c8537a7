namespace Velundra.Engine;

/// <summary>While somebody works on a scene: it opens anew whenever its file, or a part or text it uses, has been saved.</summary>
public static class LiveEdit
{
    public static void Begin()
    {
        Content.Watch();
        Content.Changed += files =>
        {
            // Pictures change by themselves while they are shown.
            if (files.Any(file => ContentNames.Of(file) is (ContentKind.Scene or ContentKind.Text, _)) && Scenes.CanLoad(Scenes.Active.Name))
            {
                Scenes.Load(Scenes.Active.Name);
            }
        };
    }
}
