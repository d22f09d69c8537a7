namespace Velundra.Ui;

/// <summary>
/// Keeps an emote on the head of the figure it is put on, however it moves, and gives it the face to go with it:
/// <c>&lt;Use template="Zumi"&gt;&lt;Use template="EmoteHearts" /&gt;&lt;/Use&gt;</c>.
/// </summary>
public sealed class OnHead : Component
{
    /// <summary>How high a figure is whose head is as large as emotes are drawn for.</summary>
    private const float DrawnHeight = 538;

    /// <summary>From the middle of the skull to that of the head with its ears.</summary>
    private static readonly Vector2 ToMiddle = new(0.04f, 0.38f);

    /// <summary>As the puppet names them; nothing leaves it its own.</summary>
    public string mouth = "";
    public string lids = "";

    private Puppet? figure;
    private Emote? emote;
    private bool hadFace;

    protected override void OnCreate() => (figure, emote) = (Object.Parent?.GetAbove<Puppet>(), Get<Emote>());

    protected override void OnLateFrame()
    {
        if (!figure.Exists())
        {
            return;
        }
        var size = figure.Height / DrawnHeight;
        Object.LocalScale = new Vector2(size);
        Position = figure.PlaceOf("head") + ToMiddle * size * figure.Object.Scale;
        var hasFace = emote is { IsFelt: true };
        if (hasFace || hadFace)
        {
            // What lives in the face by itself has had its say before.
            figure.MouthNow = hasFace && mouth != "" ? mouth : null;
            figure.LidsNow = hasFace && lids != "" ? lids : null;
        }
        hadFace = hasFace;
    }
}
