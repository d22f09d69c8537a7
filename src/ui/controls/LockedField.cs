namespace Velundra.Ui;

/// <summary>A field that nobody can write in any more is hardly hollow, and a lock takes the place of its sign.</summary>
public sealed class LockedField : Component
{
    public SceneObject sign = null!;
    public SceneObject locked = null!;

    private InputField field = null!;

    protected override void OnCreate()
    {
        field = Need<InputField>();
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (locked.ActiveSelf == field.Interactable)
        {
            locked.ActiveSelf = !field.Interactable;
            sign.ActiveSelf = field.Interactable;
            Need<ImageView>().Color = new Color(1, 1, 1, field.Interactable ? 1 : 0.35f);
        }
    }
}
