namespace Velundra.Ui;

/// <summary>An answer that is chosen or not: its frame and its tick tell.</summary>
public sealed class AnswerCard : Component
{
    public ImageView frame = null!;
    public SceneObject tick = null!;

    [NotInScene]
    public bool IsChosen
    {
        get => frame.Enabled;
        set
        {
            frame.Enabled = value;
            tick.ActiveSelf = value;
        }
    }
}
