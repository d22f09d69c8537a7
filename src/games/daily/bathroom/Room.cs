namespace Velundra.Games.Daily.Bathroom;

/// <summary>What Zumi is covered with.</summary>
public enum Dirt
{
    Mud,
    Jam,
    Paint,
}

/// <summary>
/// The room itself. It is the same one through all scenes of an evening, with the lamp as it was left and every peephole in the
/// steamed window; the tune goes on as well. When the child goes elsewhere, it is gone.
/// </summary>
public sealed class Room : Component
{
    private const string First = "Healthcare";

    private static readonly Color[] Colors = [new(0.55f, 0.38f, 0.25f), new(0.93f, 0.22f, 0.36f), new(0.24f, 0.55f, 0.95f)];

    public RubOff steam = null!;

    /// <summary>Who may look in: owl, snowman, moon.</summary>
    public List<SceneObject> visitors = [];

    private const int Spots = 9;

    /// <summary>He is dirty in other places than on the first evening. Settled at the door: each scene would draw anew what later evenings bring.</summary>
    private bool isElsewhere;
    private List<int>? dirty;
    private float tuneAt;
    private SoundClip? tune;
    private SceneObject? visitor;
    private bool isSeen;

    [NotInScene]
    public Dirt Dirt { get; private set; }

    /// <summary>The rubber duck wants a wash as well.</summary>
    [NotInScene]
    public bool HasDuck { get; private set; }

    public Color DirtColor => Colors[(int)Dirt];

    private static bool IsHere(string scene) => scene is First or "HealthcareToothbrush" or "HealthcareExit";

    protected override void OnCreate()
    {
        foreach (var other in Find.All<Room>().Where(other => other != this))
        {
            // Whoever comes from the scene before brings the room along; at the door a new evening begins.
            (Scenes.Active.Name == First ? other : this).Object.Destroy();
        }
    }

    protected override void OnStart()
    {
        // The first evening was the one with the mud.
        isElsewhere = Plays.Bring(2);
        Dirt = isElsewhere ? (Dirt)Deck.Draw("Healthcare.dirt", Colors.Length, kind => Plays.Number != 2 || kind != (int)Dirt.Mud) : Dirt.Mud;
        HasDuck = Plays.Bring(3);
        visitor = Plays.Bring(5) ? Deck.Draw("Healthcare.visitors", visitors) : null;
        foreach (var one in visitors)
        {
            one.ActiveSelf = one == visitor;
        }
        steam.Begin();
        Scenes.Loaded += GoAlong;
    }

    protected override void OnDestroy() => Scenes.Loaded -= GoAlong;

    protected override void OnFrame()
    {
        if (Find.Named<AudioSource>("Music") is { } music)
        {
            (tune, tuneAt) = (music.Clip, music.Time);
        }
        if (!isSeen && steam.Share > 0.2f)
        {
            isSeen = true;
            var name = visitor is null ? "window" : $"window-{visitor.Name.ToLowerInvariant()}";
            visitor?.PunchScale(0.25f, 0.6f, 3);
            // Whoever wipes on wants to know it, too.
            GameSounds.Narrator.SayWhenQuiet(Content.Sound($"bathroom/{name}"), () => false);
        }
    }

    /// <summary>Zumi is as dirty as he was at the door, and in the same places. After mud each evening brings other ones.</summary>
    public void Soil(IReadOnlyList<FoamPatch> patches)
    {
        if (isElsewhere)
        {
            dirty ??= Deck.Draw("Healthcare.places", Enumerable.Range(0, patches.Count).ToList(), Spots);
        }
        for (var i = 0; i < patches.Count; i++)
        {
            patches[i].Soil(DirtColor, dirty?.Contains(i));
        }
    }

    /// <summary>To be called before the next scene of the evening opens.</summary>
    public void Stay() => Scenes.Keep(Object);

    private void GoAlong(Scene scene)
    {
        if (!IsHere(scene.Name))
        {
            Object.Destroy();
        }
        else if (Find.Named<AudioSource>("Music") is { } music && music.Clip == tune)
        {
            music.Time = tuneAt;
        }
    }
}
