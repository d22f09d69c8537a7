namespace Velundra.Kit;

/// <summary>On a bubble, or on its words: while Zumi speaks, they are what he says. Grown-ups read along.</summary>
[InBundles]
public sealed class Spoken : Component
{
    /// <summary>Seconds that a line can still be read.</summary>
    private const float Stays = 1.5f;

    /// <summary>How the names of lines begin that the bubble's own words stand for, such as a greeting with the child's name.</summary>
    public string except = " ";

    private Label label = null!;
    private string own = "";
    private SoundClip? line;
    private float quiet;

    protected override void OnCreate() => label = Object.GetBelow<Label>().First();

    protected override void OnStart() => own = label.Text;

    protected override void OnFrame()
    {
        var said = Sounds.Said is { } clip && Speakers.SaysZumi(clip) && !clip.Name.StartsWith(except, StringComparison.Ordinal) ? clip : null;
        quiet = said is null ? quiet + Clock.Delta : 0;
        if (said != line && (said is not null || quiet > Stays))
        {
            line = said;
            label.Text = said is null ? own : Speakers.Words(said);
        }
    }
}
