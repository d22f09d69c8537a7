namespace Velundra.FirstVisit;

/// <summary>
/// Zumi among the pages for grown-ups: a child that has got there, taps about or waits, is called back to the play. It stands
/// above all pages, so that every touch that no button took comes here.
/// </summary>
public sealed class Guide : Component
{
    public AudioSource voice = null!;
    public SoundClip? first;
    public SoundClip? again;

    /// <summary>Trembles a little while he calls.</summary>
    public SceneObject? shown;

    private readonly Patience patience = new(10);
    private bool hasCalled;

    public void Call()
    {
        if (Sounds.Said is not null)
        {
            return;
        }
        voice.Play(hasCalled ? again : first);
        hasCalled = !hasCalled;
        shown?.PunchScale(0.12f, 0.7f, 3);
    }

    protected override void OnClick(Touch touch) => Call();

    protected override void OnFrame()
    {
        if (patience.IsOver(Engine.InputField.Focused is not null))
        {
            Call();
        }
    }
}
