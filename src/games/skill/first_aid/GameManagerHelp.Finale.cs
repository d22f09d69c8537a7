namespace Velundra.Games.Skill.FirstAid;

/// <summary>The plaster on the knee is painted, and what comes of that.</summary>
public sealed partial class GameManagerHelp
{
    /// <summary>How high the butterfly carries him, out of the picture, and how long that takes.</summary>
    private const float High = 1300, Flight = 2;

    /// <summary>For the plaster, in the end.</summary>
    public List<SceneObject> paintings = [];
    public SoundClip? paint;
    public WaitingRoom guests = null!;
    public SoundClip? everybody;

    public SceneObject? butterfly;
    public SceneObject? knee;
    public SoundClip? painted;
    public SoundClip? flying;
    public SoundClip? wings;

    /// <summary>How high the butterfly has carried him, in units of his drawing.</summary>
    private float lift;

    /// <summary>A butterfly takes the painted plaster for a flower. Later the animals want such a plaster, too.</summary>
    protected override float Finale()
    {
        var isFull = Plays.Bring(Guests);
        winzumy.SayWhenQuiet(isFull ? everybody : painted);
        Run(isFull ? guests.Come() : Fly());
        return 8;
    }

    private IEnumerator<Wait> Paint()
    {
        for (var i = 0; i < paintings.Count; i++)
        {
            var one = paintings[i].Copy(null, tr[i].Position);
            one.Tag = "man";
            one.Need<ComeIn>().delay = i * 0.12f;
            instantiatedObjects.Add(one);
        }
        audioSource1.SayWhenQuiet(paint, () => instantiatedObjects.TrueForAll(one => !one.Exists()));
        while (instantiatedObjects.Find(one => one.Exists()) is { } next)
        {
            wanted = next;
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> Fly()
    {
        if (butterfly is null || knee is null)
        {
            yield break;
        }
        butterfly.Position += new Vector2(Camera.Main.Outside.Aside, 0);
        butterfly.ActiveSelf = true;
        yield return butterfly.JumpTo(knee.Position + new Vector2(0, 0.5f), 1.6f, 1.5f).Ease(Ease.InOutSine);
        zumi?.Wonder();
        yield return Wait.Seconds(0.5f);
        GameSounds.Effects?.PlayOneShot(wings);
        winzumy.SayWhenQuiet(flying);
        this.Change(0, -16, 0.8f, lean => puppet.Lean = lean);
        this.Change(1, High, Flight, height => lift = height).Ease(Ease.InQuad)
            .Then(() => this.Change(High, 0, Flight, height => lift = height).Ease(Ease.OutQuad));
        for (var left = 2 * Flight; left > 0; left -= Clock.Delta)
        {
            butterfly.Position = knee.Position + new Vector2(0, 0.5f);
            yield return Wait.Frame;
        }
        // It has brought him back.
        this.Change(-16, 0, 0.4f, lean => puppet.Lean = lean);
        zumi?.Cheer();
        butterfly.JumpTo(Position + new Vector2(3.4f, 6), 1, 1.2f).Ease(Ease.InOutSine);
    }
}
