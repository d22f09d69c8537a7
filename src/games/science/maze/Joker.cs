namespace Velundra.Games.Science.Maze;

/// <summary>
/// Somebody who lives where a sight might stand. Where one does, he climbs up on it; else he holds up a painted one. He makes
/// room for whoever passes by, but who stops to photograph his painting has him before his eyes.
/// </summary>
public sealed class Joker : Component
{
    private const float Sees = 1.3f;

    /// <summary>Who stands so near for so many seconds has come for the painting.</summary>
    private const float Here = 0.3f, Looks = 0.6f;

    /// <summary>Before his nose, so that he sees nothing.</summary>
    private static readonly Vector2 InFront = new(0.06f, 0.34f);

    /// <summary>Over all that Zumi rides.</summary>
    private const int Above = 4;

    /// <summary>From the middle of the lane onto the wall behind him, for whoever wants to pass.</summary>
    private static readonly Vector2 Aside = new(0, 0.62f);

    /// <summary>How high he sits on a sight, and on Zumi.</summary>
    public float up = 1.25f;
    public SoundClip? sound;

    private SceneObject? seat;
    private SceneObject? board;
    private bool isAside;
    private float stood;

    /// <summary>In the lane.</summary>
    [NotInScene]
    public Vector2 Home { get; private set; }

    public bool HasSeat => seat is not null;

    /// <summary>Nobody has found out about his painting yet.</summary>
    public bool Fools => board is not null;

    public void Climb(SceneObject sight)
    {
        seat = sight;
        Object.JumpTo(sight.Position + new Vector2(0.1f, up), 0.5f, 0.5f).Then(() => Object.SetParent(sight));
        Object.ScaleTo(Object.LocalScale * 0.75f, 0.5f);
    }

    /// <summary>A board with a picture of a sight; his ears and feet look out.</summary>
    public void HoldUp(SceneObject sight)
    {
        var painted = sight.GetBelow<SpriteRenderer>().First();
        board = new SceneObject("Board", Object) { LocalPosition = new Vector2(0, 0.2f) };
        var shown = board.Add<SpriteRenderer>();
        (shown.Picture, shown.Pivot, shown.Order, shown.Tint) = (painted.Picture, painted.Pivot, 1, new Color(1, 0.93f, 0.84f));
        board.Add(new Swing { rest = 7, seconds = 1.1f });
        board.ScaleTo(painted.Object.LocalScale * 0.66f, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    protected override void OnStart() => Home = Position;

    protected override void OnFrame()
    {
        if (HasSeat || PlayerController.Instance is not { } player)
        {
            return;
        }
        var distance = Vector2.Distance(player.Position, Home);
        stood = distance < Here && !player.IsMoving && player.CanBeSteered ? stood + Clock.Delta : 0;
        if (stood > Looks && Fools)
        {
            Run(Prank(player));
        }
        if (distance < Sees != isAside)
        {
            isAside = distance < Sees;
            Object.JumpTo(isAside ? Home + Aside : Home, 0.4f, 0.4f);
            GameSounds.Effects?.PlayOneShot(isAside ? sound : null, 0.7f);
        }
    }

    protected override void OnPress(Touch touch) => Greet();

    private void Greet()
    {
        Object.Hop(0.2f);
        GameSounds.Effects?.PlayOneShot(sound, 0.7f);
    }

    /// <summary>A leap before his eyes, round and round, and home again.</summary>
    private IEnumerator<Wait> Prank(PlayerController player)
    {
        var painting = board!;
        board = null;
        painting.TurnBy(-80, 0.3f);
        painting.ScaleTo(0, 0.5f).Ease(Ease.InBack).Then(() => painting.Destroy());
        HandTutorial.Here?.CountWrong();
        VoiceManager.Instance?.PlayPrankVoice();
        Object.StopTweens();
        var shown = Object.GetBelow<SpriteRenderer>().First();
        shown.Order = Above;
        yield return Object.JumpTo(player.Position + InFront, 0.8f, 0.4f);
        GameSounds.Effects?.PlayOneShot(sound);
        yield return player.Run(player.WhirlRound());
        yield return Object.JumpTo(Home, 0.7f, 0.5f);
        (shown.Order, isAside) = (0, false);
    }
}
