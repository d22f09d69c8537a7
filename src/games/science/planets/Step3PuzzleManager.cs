/*
 * Cuts a planet's picture into four or six pieces, lays each in a shuffled dish and counts them
 * home. StartPuzzle builds the shadow, the dishes and the pairs of piece and place; NextMove reads
 * those pairs, and OnPiecePlacedSuccessfully counts up to their number. The last piece starts the
 * closing animation. Lists and count are never emptied here, so one component serves one puzzle.
 */
namespace Velundra.Games.Science.Planets;

/// <summary>The planet that was found comes apart, and the child puts it together again.</summary>
public sealed class Step3PuzzleManager : Component
{
    /// <summary>In these plays it has six pieces.</summary>
    private const int MorePieces = 3;

    public PlanetVoiceManager voices = null!;
    public SceneObject leftTargetContainer = null!;

    /// <summary>A dish, once for each piece.</summary>
    public SceneObject holder = null!;

    /// <summary>The middle of all dishes, and from one to the next.</summary>
    public Vector2 trayMiddle;
    public Vector2 trayStep = new(2.65f, 2.65f);

    public float completionAnimDuration = 0.6f;

    /// <summary>As high and as wide as the planet may be.</summary>
    public Vector2 room = new(8.4f, 5.9f);

    public float trayFillPercentage = 0.95f;
    public float trayScaleDuration = 0.35f;
    public ParticleSystem? joined;
    public SoundClip? click;

    private readonly List<SceneObject> dishes = [];
    private readonly List<(PuzzlePiece Piece, DropPlace Place)> currentPieces = [];
    private int placedPiecesCount;

    [NotInScene]
    public bool IsCompleted { get; private set; }

    /// <summary>The next piece and where it belongs.</summary>
    public (SceneObject? Thing, SceneObject? Place)? NextMove
    {
        get
        {
            foreach (var (piece, place) in currentPieces)
            {
                if (!piece.IsAtHome)
                {
                    return (piece.Object, place.Object);
                }
            }
            return null;
        }
    }

    public void StartPuzzle(PlanetData planetData)
    {
        var whole = Content.Picture($"planets/{planetData.planetType}");
        var size = new Vector2(whole.Width, whole.Height) / Screen.PixelsPerUnit;
        // The largest scale at which the picture still fits the room both ways: 5 by 5 units gives
        // min(1.68, 1.18) = 1.18.
        var scale = Math.Min(room.X / size.X, room.Y / size.Y);
        leftTargetContainer.LocalScale = new Vector2(scale);
        leftTargetContainer.Child("Shadow")!.Need<SpriteRenderer>().Picture = whole;
        // On the outer thirds of Saturn's ring there is too little to be seen in a dish.
        var columns = Plays.Bring(MorePieces) && size.X < 1.5f * size.Y ? 3 : 2;
        var cut = new JigsawCut(whole, columns, 2);
        // The cells are shuffled, not the pieces, so currentPieces keeps the order of the cut and
        // NextMove goes through it from the front.
        var places = Enumerable.Range(0, columns * 2).ToList();
        places.Shuffle();
        for (var i = 0; i < places.Count; i++)
        {
            // Whole-number division gives the row. With three columns, cell 4 is column 1, row 1:
            // 4 % 3 - 1 = 0 and 0.5 - 1 = -0.5, so its dish lies at (0, -1.325) from trayMiddle.
            var dish = holder.Copy(Object, trayMiddle + trayStep * new Vector2((places[i] % columns) - (columns - 1) / 2f, 0.5f - places[i] / columns));
            dishes.Add(dish);
            AddPiece(cut.Piece(i % columns, i / columns), $"piece{i + 1}", dish, scale);
        }
    }

    public void OnPiecePlacedSuccessfully(PuzzlePiece piece)
    {
        placedPiecesCount++;
        piece.Object.PunchScale(0.08f, 0.2f, 4);
        GameSounds.Effects?.PlayOneShot(click);
        joined?.Position = piece.Position;
        joined?.Play();
        // Calls are counted, not pieces, so each piece may report only once.
        if (placedPiecesCount == currentPieces.Count)
        {
            Run(OnPuzzleCompleted());
        }
        else if (placedPiecesCount == 1)
        {
            voices.SayPieceFits();
        }
    }

    /// <summary>At least a fifth, at most two and a half times as large as it is.</summary>
    private float CalculateTrayScale(Vector2 piece, float dish) =>
        Math.Clamp(Math.Min(dish * trayFillPercentage / piece.X, dish * trayFillPercentage / piece.Y), 0.2f, 2.5f);

    private void AddPiece((Picture Picture, Vector2 Middle) cut, string tag, SceneObject dish, float scale)
    {
        // A child of the container, so the cut's middle is scaled together with the shadow. The
        // piece hangs on this object instead and is handed the same scale in Setup.
        var place = new SceneObject($"{tag}Place", leftTargetContainer) { LocalPosition = cut.Middle };
        var middle = place.Add<CircleCollider>();
        (middle.Radius, middle.IsTrigger) = (0.7f, true);
        var drop = place.Add<DropPlace>();
        (drop.takes, drop.room) = ([tag], 1);
        var piece = new SceneObject(tag, Object) { Position = dish.Position, Tag = tag };
        var look = piece.Add<SpriteRenderer>();
        (look.Picture, look.Order) = (cut.Picture, 12);
        piece.Add<BoxCollider>().IsTrigger = true;
        var size = new Vector2(cut.Picture.Width, cut.Picture.Height) / Screen.PixelsPerUnit;
        var item = piece.Add<PuzzlePiece>();
        // A dish leaves 2.1 * 0.95 = 1.995 units, so a piece of 3 by 2 units gets 1.995 / 3 =
        // 0.665 there.
        item.Setup(this, CalculateTrayScale(size, 2.1f), scale);
        currentPieces.Add((item, drop));
    }

    private IEnumerator<Wait> OnPuzzleCompleted()
    {
        // Set before the animation: the eyes open about 0.9 seconds later.
        IsCompleted = true;
        foreach (var dish in dishes)
        {
            dish.ScaleTo(0, 0.4f).Ease(Ease.InBack);
        }
        // Shorter than the 0.4 seconds of shrinking, so the planet sets off while the dishes still
        // vanish.
        yield return Wait.Seconds(0.3f);
        yield return leftTargetContainer.MoveTo(new Vector2(0, 0.5f), completionAnimDuration).Ease(Ease.OutBack);
        leftTargetContainer.Child("Eyes")!.ActiveSelf = true;
        leftTargetContainer.PunchScale(0.16f, 0.6f, 3);
        joined?.Position = leftTargetContainer.Position;
        joined?.Play();
    }
}
