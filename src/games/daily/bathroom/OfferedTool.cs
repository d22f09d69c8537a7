namespace Velundra.Games.Daily.Bathroom;

/// <summary>A tool that lies ready beside Zumi. The finger that takes it goes on with it, if it is the one that he needs.</summary>
public sealed class OfferedTool : Component
{
    public ToolChoice choice = null!;
    public HandTool tool = null!;

    /// <summary>What Zumi says if it isn't.</summary>
    public SoundClip? wrong;

    /// <summary>From its middle down to what it stands on.</summary>
    public float foot;

    public Vector2 On(SceneObject ledge) => ledge.Position + new Vector2(0, foot);

    public void Lie(SceneObject ledge)
    {
        (Position, Need<SpriteRenderer>().Visible, Need<Collider>().Enabled) = (On(ledge), true, true);
        Object.ActiveSelf = true;
        Object.ScaleTo(Object.LocalScale, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    /// <summary>From here on it is the tool itself that moves.</summary>
    public void Give(Touch touch)
    {
        (Need<SpriteRenderer>().Visible, Need<Collider>().Enabled) = (false, false);
        tool.Object.ActiveSelf = true;
        tool.ComeFrom(Position - tool.Position);
        tool.Take(touch);
    }

    protected override void OnPress(Touch touch) => choice.Take(this, touch);

    protected override void OnDrag(Touch touch) => tool.Drag(touch);

    protected override void OnRelease(Touch touch) => tool.Release(touch);
}
