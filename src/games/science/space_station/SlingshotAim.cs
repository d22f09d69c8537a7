namespace Velundra.Games.Science.SpaceStation;

/// <summary>
/// What a pull at the rubber means: where Zumi would fly, how hard, and at whom. The child sees it as dots, off the walls and
/// all. Who nearly aims at a letter hits it.
/// </summary>
public sealed class SlingshotAim : Component
{
    /// <summary>By so many degrees a shot may miss, and by how many more after each vain one. Strangers draw him less.</summary>
    private const float Help = 11, MoreHelp = 7, HelpToStranger = 7;

    /// <summary>Whoever pulls so near to where the hint hand would does as it shows.</summary>
    private const float AsShown = 0.4f;

    /// <summary>A shot so far beside the way to every letter, in degrees, was not aimed at any.</summary>
    private const float Wild = 38;

    /// <summary>Of a body that loses 1.2 of its speed in a second, the way is this share of it.</summary>
    private const float WayOfSpeed = 1 / 1.2f;

    private const float LongestFlight = 9;

    /// <summary>Units of the way that are shown for the weakest pull, and how many more for the strongest.</summary>
    private const float Shortest = 1, Longer = 4;

    public SlingshotLauncher playerLauncher = null!;
    public LetterFlock letters = null!;
    public ShotHint hint = null!;
    public float minDragDistance = 0.2f;
    public float maxDragDistance = 2.5f;
    public float powerMultiplierExponent = 1;

    /// <summary>The dots of his way, the arrow at their end, and the rubber between him and the finger.</summary>
    public LineRenderer dots = null!;
    public SceneObject arrowRoot = null!;
    public LineRenderer rubber = null!;

    private Vector2 From => playerLauncher.Position;

    /// <summary>Where a finger has to pull to, for a shot that gets there.</summary>
    public Vector2 PullTo(Vector2 target)
    {
        var (direction, way, _) = Course.To(From, target, LongestFlight);
        return PullFor(direction, way);
    }

    /// <summary>Where a finger has to pull to, for a flight of that length.</summary>
    public Vector2 PullFor(Vector2 direction, float way)
    {
        var power = Math.Clamp(way / WayOfSpeed * playerLauncher.Need<Body>().Mass / (playerLauncher.launchForce * maxDragDistance), 0.15f, 1);
        return From - direction * Math.Max(Whole(-direction) * power, minDragDistance + 0.15f);
    }

    /// <param name="finger">Where it pulls.</param>
    /// <param name="vain">So many shots met nobody: each makes the next one easier.</param>
    /// <returns>The power from 0 to 1, and whom he would hit.</returns>
    public (Vector2 Direction, float Power, WorldLetterCard? Meant) CalculateLaunchVector(Vector2 finger, int vain)
    {
        var pull = finger - From;
        var length = pull.Length();
        if (length <= minDragDistance)
        {
            return default;
        }
        var whole = Whole(pull / length);
        // By way of a wall it looks as if nobody was meant.
        var (direction, card) = Vector2.Distance(finger, hint.Position) < AsShown ? (-pull / length, letters.FindClosestLetter()) : Aimed(-pull / length, Help + MoreHelp * vain);
        return (direction, MathF.Pow(Math.Min(length, whole) / whole, powerMultiplierExponent), card);
    }

    /// <summary>Whether a shot goes at least roughly to a letter, or to the wall that leads there.</summary>
    public bool IsAtLetter(Vector2 direction) =>
        letters.OpenLetters.Any(letter => Apart(direction, letter.Position - From) < Wild && Course.IsFree(From, letter.Position))
        || (letters.FindClosestLetter() is { } next && Apart(direction, Course.To(From, next.Position, LongestFlight).Direction) < Wild);

    /// <returns>Where the rubber ends.</returns>
    public Vector2 UpdateArrowVisual(Vector2 finger, int vain)
    {
        var pull = finger - From;
        var hand = From + pull * Math.Min(1, maxDragDistance / Math.Max(0.01f, pull.Length()));
        var (direction, power, _) = CalculateLaunchVector(finger, vain);
        Switch(power > 0);
        if (power > 0)
        {
            rubber.Points = [From, hand];
            var (from, corner, end) = Course.Of(From, direction, Shortest + Longer * power);
            dots.Points = corner == end ? [from, end] : [from, corner, end];
            arrowRoot.Position = end;
            var last = end - (corner == end ? from : corner);
            arrowRoot.Angle = MathF.Atan2(last.Y, last.X) * 180 / MathF.PI;
        }
        return hand;
    }

    public void HideArrow() => Switch(false);

    protected override void OnCreate() => HideArrow();

    /// <summary>In degrees.</summary>
    private static float Apart(Vector2 one, Vector2 other) =>
        MathF.Acos(Math.Clamp(Vector2.Dot(Vector2.Normalize(one), Vector2.Normalize(other)), -1, 1)) * 180 / MathF.PI;

    private void Switch(bool shows) => arrowRoot.ActiveSelf = dots.Visible = rubber.Visible = shows;

    /// <summary>The longest pull in a direction: near the edge of the screen a short one is as strong.</summary>
    private float Whole(Vector2 pull)
    {
        var edge = new Vector2(Camera.Main.HalfWidth, Camera.Main.HalfHeight) - new Vector2(0.35f);
        var place = From - Camera.Main.Position;
        var across = pull.X == 0 ? float.MaxValue : (edge.X * MathF.Sign(pull.X) - place.X) / pull.X;
        var up = pull.Y == 0 ? float.MaxValue : (edge.Y * MathF.Sign(pull.Y) - place.Y) / pull.Y;
        return Math.Clamp(Math.Min(across, up), 0.7f, maxDragDistance);
    }

    /// <summary>A shot that nearly hits somebody is bent to him.</summary>
    private (Vector2 Direction, WorldLetterCard? Meant) Aimed(Vector2 direction, float help)
    {
        var (best, least, found) = (direction, help, (WorldLetterCard?)null);
        foreach (var card in letters.OpenCards)
        {
            var way = Vector2.Normalize(card.Position - From);
            var apart = Apart(way, direction);
            if (apart < (card.IsStranger ? Math.Min(least, HelpToStranger) : least) && Course.IsFree(From, card.Position))
            {
                (best, least, found) = (way, apart, card);
            }
        }
        return (best, found);
    }
}
