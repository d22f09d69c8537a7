namespace Velundra.Ui;

/// <summary>A girl or a boy, as soon as the family has told which; until then Zumi's head stands before the picture.</summary>
public sealed class ChildPicture : Component
{
    public SceneObject head = null!;
    public Picture boy = null!;
    public Picture girl = null!;

    protected override void OnEnable()
    {
        if (ChildProfile.Sex is { } sex)
        {
            Need<ImageView>().Picture = sex == 0 ? boy : girl;
            head.ActiveSelf = false;
        }
    }
}
