namespace Velundra.Engine;

/// <summary>
/// A figure of many parts that turn about their joints. Its feet stand on the object's place. Animations move the
/// joints by their names: <c>&lt;Move arm-right="0:0 0.3:-72" head.y="…" rise="…" mouth="open" /&gt;</c>.
/// </summary>
[InBundles]
public sealed class Puppet : Renderer, IAnimated, ITintable
{
    // Design pixels in a unit of the drawing, of all figures alike: side by side they have their right sizes.
    private const float NaturalSize = 482 / 1100f;

    // Pixels of the parts' pictures in a unit of the drawing.
    private const float PicturePixels = 0.8f;

    // Above every order that a figure's plan knows.
    private const int InFront = 1 << 20;

    // A step sways the figure about this point, seen from the feet.
    private static readonly Vector2 Belly = new(0, -362);
    private static readonly SKSamplingOptions Flat = new(SKFilterMode.Linear);
    private readonly Dictionary<string, PuppetJoint> joints = [];
    private readonly Dictionary<string, PuppetPart[]> views = [];
    private List<PuppetPiece> drawn = [];
    private List<PosedPiece> shown = [];
    private List<PosedPiece> posed = [];
    private float shownRise;
    private int shownDress;

    // Parts of the figure that look different since the window last showed it; none where all of it does.
    private readonly List<SKRect> changed = [];
    private bool isChanged;
    private SKRect bounds;
    private int version;

    /// <summary>
    /// Nobody waits for those who live in a large world, nor while the scene before still lies over this one: they come when
    /// their pictures are ready.
    /// </summary>
    private Task? coming;
    private bool wasShown;
    private PuppetPart[] parts = [];
    private PuppetPlan? plan;
    private string view = "front";
    private string outfit = "";
    private string sheetName = "";

    // What the window shows: until the pictures of another side or of other clothes are ready, that is the old ones.
    private (string Name, List<PuppetPiece> Pieces, float Pixel) sheet = ("", [], 1);
    private string front = "";
    private string[] inFront = [];
    private string gait = "";
    private Gait? steps;
    private float gaitWeight;
    private float cycle;

    /// <summary>The feature whose pictures and puppet.json make the figure. Another one does what its animations did with this one.</summary>
    public string Figure
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                if (views.Count > 0)
                {
                    (plan, parts) = (null, []);
                    views.Clear();
                    Build();
                }
            }
        }
    } = "";

    /// <summary>Design pixels from the soles to the tips of the ears; 0 for the size that it has beside Zumi, who is 482 high.</summary>
    public float Height { get; set; }

    /// <summary>front, three-quarter, side, three-quarter-back or back.</summary>
    public string View
    {
        get => view;
        set
        {
            if (view != value)
            {
                view = value;
                Build();
                if (IsRunning && !wasShown)
                {
                    PrepareSheet(Screen.Fineness);
                }
            }
        }
    }

    /// <summary>The turned views look right; this turns them round.</summary>
    public bool FacesLeft { get; set; }

    /// <summary>What is worn, from the figure's outfits.json; nothing is what it wears by itself.</summary>
    public string Outfit
    {
        get => outfit;
        set
        {
            if (outfit != value)
            {
                outfit = value;
                Sort();
            }
        }
    }

    /// <summary>Colours the whole figure, as coloured light would.</summary>
    public Color Tint { get; set; } = new(1, 1, 1);

    public float Alpha
    {
        get => Tint.Alpha;
        set => Tint = Tint.WithAlpha(value);
    }

    /// <summary>smile, open, round or sad; people have more.</summary>
    public string Mouth { get; set; } = "smile";

    /// <summary>closed, half, joy or sad; people have more. Open for eyes that don't blink; nothing for eyes that do.</summary>
    public string Lids { get; set; } = "";

    /// <summary>Which colour a feeling gives to the face, where the figure has such: glad, angry, afraid.</summary>
    public string Mood { get; set; } = "";

    /// <summary>
    /// Parts drawn before all others, such as a paw at the face; "hand-right!" also comes before the sleeve that lies
    /// over it otherwise, for an arm that is bent back.
    /// </summary>
    public string Front
    {
        get => front;
        set
        {
            if (front != value)
            {
                front = value;
                inFront = value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
                Sort();
            }
        }
    }

    /// <summary>Steps from the figure's walk.json that go on by themselves: walk, run, swim, sit; nothing to stand.</summary>
    public string Gait
    {
        get => gait;
        set
        {
            gait = value;
            steps = StepsOf(value) ?? steps;
        }
    }

    /// <summary>How fast the steps follow one another; 1 is a calm walk.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>World units in a second at which the feet don't slide; towards us and away it is a matter of taste.</summary>
    public float WalkSpeed => steps is null ? 0 : (steps.Stride > 0 ? steps.Stride : 180) * UnitsPerDrawing * Pace / steps.Seconds;

    /// <summary>How high the figure is off the ground, in drawing units.</summary>
    public float Rise { get; set; }

    /// <summary>Stands on the ground and shades it; a figure on a swing or in the air doesn't.</summary>
    public bool HasShadow { get; set; } = true;

    /// <summary>How deep it stands in water, in units: what is under the surface doesn't show.</summary>
    public float Sunk { get; set; }

    /// <summary>The whole figure turned about its feet, in degrees clockwise.</summary>
    public float Lean { get; set; }

    /// <summary>Squashed below 1, stretched above; its bulk stays the same.</summary>
    public float Stretch { get; set; } = 1;

    /// <summary>Loose parts that follow after.</summary>
    public string Loose { get; set; } = "ear-left ear-right tail ends";

    /// <summary>Passes once a mouth, a lid or the like was chosen by life itself, not by an animation.</summary>
    [NotInScene]
    public string? MouthNow { get; set; }

    [NotInScene]
    public string? LidsNow { get; set; }

    /// <summary>How far the open mouth is open; 1 as drawn.</summary>
    [NotInScene]
    public Vector2 MouthSize { get; set; } = Vector2.One;

    protected internal override SKRect? Bounds
    {
        get
        {
            if (version == 0)
            {
                Follow(0, Matrix3x2.Identity);
            }
            return bounds;
        }
    }

    protected internal override int? Look => HashCode.Combine(version, Dress);

    /// <summary>What changes all of the figure at once.</summary>
    private int Dress => HashCode.Combine(Tint.WithAlpha(1), Height, Sunk, HasShadow);

    internal override float OwnAlpha => Tint.Alpha;

    internal override bool StandsOut => true;

    private float UnitsPerDrawing => (Height > 0 && plan is not null ? Height / plan.Height : NaturalSize) / Screen.PixelsPerUnit;

    /// <summary>It will be in most scenes: what describes the figure is read on another thread, so that the first doesn't wait.</summary>
    public static void ReadAhead(string figure) => Task.Run(() =>
    {
        PuppetPlan.Of(figure);
        Gaits.Of(figure, "", "");
    });

    /// <summary>The joint of that name, in whatever view has it.</summary>
    public PuppetJoint Joint(string name)
    {
        if (!joints.TryGetValue(name, out var joint))
        {
            joints[name] = joint = new PuppetJoint(name);
        }
        return joint;
    }

    /// <summary>Where the middle of a part is in the world: a paw to put something in, eyes to look from.</summary>
    public Vector2 PlaceOf(string part) => PlaceOn(part, null);

    /// <summary>Where a point of the drawing is in the world while a part carries it: a knee for a plaster.</summary>
    public Vector2 PlaceOn(string part, Vector2? drawn)
    {
        Build();
        var found = Array.Find(parts, known => known.Plan.Name == part);
        return found is null
            ? Object.Position
            : Object.ToWorld(Vector2.Transform(drawn ?? found.Plan.Middle, found.Place * Standing));
    }

    /// <summary>Where a point of the front's drawing is in the drawing of this view: as far up and across its part.</summary>
    public Vector2 FromFront(string part, Vector2 drawn)
    {
        Build();
        var front = plan?.Views.GetValueOrDefault("front")?.FirstOrDefault(known => known.Name == part)?.Box ?? SKRect.Empty;
        var now = Array.Find(parts, known => known.Plan.Name == part)?.Plan.Box ?? front;
        return front.IsEmpty ? drawn : new Vector2(now.Left + (drawn.X - front.Left) * now.Width / front.Width, now.Top + (drawn.Y - front.Top) * now.Height / front.Height);
    }

    /// <summary>Where the middle of a part was drawn: <see cref="PlaceOn"/> another part it stays known when the part itself is gone.</summary>
    public Vector2 DrawnPlaceOf(string part)
    {
        Build();
        return Array.Find(parts, known => known.Plan.Name == part)?.Plan.Middle ?? Vector2.Zero;
    }

    public AnimatedValue? Animated(string name)
    {
        var dot = name.IndexOf('.');
        var part = dot < 0 ? name : name[..dot];
        plan ??= PuppetPlan.Of(Figure);
        // "lids" alone is what they look like, not how they are turned.
        if (plan is null || !plan.Views.Values.Any(view => Array.Exists(view, known => known.Name == part && (dot > 0 || known.Turn != Vector2.Zero))))
        {
            return null;
        }
        var joint = Joint(part);
        return (dot < 0 ? "" : name[(dot + 1)..]) switch
        {
            "" => AnimatedValue.Of(() => joint.Turn, value => joint.Turn = value),
            "x" => AnimatedValue.Of(() => joint.X, value => joint.X = value),
            "y" => AnimatedValue.Of(() => joint.Y, value => joint.Y = value),
            "size" => AnimatedValue.Of(() => joint.Size, value => joint.Size = value),
            _ => null,
        };
    }

    public override void Draw(Painter painter)
    {
        if (Sunk > 0)
        {
            var surface = Bounds!.Value;
            painter.Canvas.Save();
            painter.Canvas.ClipRect(new SKRect(surface.Left, 0, surface.Right, surface.Bottom + Sunk));
            painter.Canvas.Translate(0, -Sunk);
            DrawFigure(painter);
            painter.Canvas.Restore();
        }
        else
        {
            if (HasShadow)
            {
                Shadow.Draw(painter, this, (plan?.Foot ?? 0) * UnitsPerDrawing, shownRise);
            }
            DrawFigure(painter);
        }
    }

    private void DrawFigure(Painter painter)
    {
        if (Alpha * painter.Alpha >= 1)
        {
            DrawParts(painter);
            return;
        }
        // Fading each part alone would show those behind it.
        painter.SetTint(new Color(1, 1, 1, Alpha));
        painter.Canvas.SaveLayer(Bounds!.Value, painter.Paint);
        painter.ClearTint();
        DrawParts(painter);
        painter.Canvas.Restore();
    }

    /// <summary>So many parts take the processor long: each is seen in steps too small for the eye.</summary>
    internal override void Follow(float pixels, in Matrix3x2 view)
    {
        Build();
        if (IsChanging)
        {
            return;
        }
        (sheet.Name, sheet.Pieces) = (sheetName, drawn);
        Pose();
        var least = version == 0 ? -1 : pixels / Painter.ScaleOf(this, view);
        var rise = Rise - (steps?.BobAt(cycle) ?? 0) * gaitWeight;
        if (shown.Count != posed.Count || Math.Abs(rise - shownRise) * UnitsPerDrawing > least)
        {
            (shown, posed, shownRise) = (posed, shown, rise);
            Change(null);
            bounds = BoundsOf(shown);
            return;
        }
        var last = version;
        for (var i = 0; i < posed.Count; i++)
        {
            var (before, now) = (shown[i], posed[i]);
            if (before.Piece != now.Piece || Painter.WayBetween(before.Place, now.Place, now.Piece.Box) > least)
            {
                shown[i] = now;
                Change(SKRect.Union(before.Area, now.Area));
            }
        }
        if (version != last)
        {
            bounds = BoundsOf(shown);
        }
    }

    /// <summary>A blink leaves the rest of the figure as it is.</summary>
    internal override void Spoil(Stale stale, in Trace before, in Trace now)
    {
        var dress = Dress;
        if (changed.Count == 0 || dress != shownDress || before with { Area = now.Area, Look = now.Look } != now)
        {
            base.Spoil(stale, before, now);
        }
        else
        {
            var place = Painter.ToSkia(now.Place);
            foreach (var part in changed)
            {
                // In water it is drawn lower than it stands.
                var area = place.MapRect(part with { Top = part.Top - Sunk, Bottom = part.Bottom - Sunk });
                area.Inflate(1, 1);
                area.Intersect(now.Clip);
                stale.Add(SKRectI.Ceiling(area, outwards: true));
            }
        }
        shownDress = dress;
        changed.Clear();
        isChanged = false;
    }

    internal override void Enter()
    {
        base.Enter();
        Puppets.Add(this);
        Build();
        if (!Scenes.Active.IsSpread)
        {
            PrepareSheet(Screen.Fineness);
        }
    }

    protected internal override void Expect(float fineness)
    {
        if (!Scenes.Active.IsSpread)
        {
            PrepareSheet(fineness);
        }
    }

    /// <summary>It will turn: each view's pictures are made ready on worker threads, so that the first turn holds up nothing.</summary>
    public void PrepareViews()
    {
        Build();
        if (plan is null)
        {
            return;
        }
        var now = view;
        foreach (var other in plan.Views.Keys)
        {
            View = other;
            PrepareSheet(Screen.Fineness);
        }
        View = now;
    }

    /// <summary>A window will show it soon.</summary>
    private void PrepareSheet(float fineness)
    {
        Build();
        var scale = Object.Scale;
        var pixel = fineness * MathF.Sqrt(Math.Abs(scale.X * scale.Y)) * UnitsPerDrawing / PicturePixels;
        if (pixel > 0 && drawn.Count > 0)
        {
            _ = PuppetSheet.Prepare(sheetName, pixel, drawn);
        }
    }

    internal override void Leave()
    {
        base.Leave();
        Puppets.Remove(this);
    }

    /// <summary>After animations and everything else have had their say.</summary>
    internal void Settle()
    {
        Build();
        Walk();
        if (coming is { IsCompleted: true })
        {
            coming = null;
            shownDress = 0;
            version++;
        }
        foreach (var part in parts)
        {
            part.Put();
        }
        if (Clock.Delta <= 0)
        {
            return;
        }
        var figure = Standing * Matrix3x2.CreateScale(1 / UnitsPerDrawing) * Matrix3x2.CreateTranslation(Object.Position / UnitsPerDrawing);
        foreach (var part in parts)
        {
            if (part.IsLoose)
            {
                part.Swing(figure, Math.Clamp(Clock.Delta, 0.004f, 0.03f));
            }
        }
    }

    private void DrawParts(Painter painter)
    {
        var canvas = painter.Canvas;
        var ground = canvas.TotalMatrix;
        var pixel = MathF.Sqrt(Math.Abs(ground.ScaleX * ground.ScaleY - ground.SkewX * ground.SkewY)) * UnitsPerDrawing / PicturePixels;
        sheet.Pixel = pixel;
        var pictures = PuppetSheet.Of(sheet.Name, pixel, sheet.Pieces, mayLack: !wasShown && (Scenes.Active.IsSpread || DrawOrder.IsFading), out coming);
        if (pictures is null)
        {
            return;
        }
        wasShown = true;
        // The pictures end in clear pixels, so their edges need no smoothing.
        painter.Paint.IsAntialias = false;
        var (world, tint) = (Painter.FromSkia(ground), (SKColor)Tint.WithAlpha(1));
        if (FittedPictures.Shown is not null)
        {
            // On whole pixels, as all pictures there: then a way alone turns no part anew.
            world.Translation = new Vector2(MathF.Round(world.M31), MathF.Round(world.M32));
        }
        foreach (var (piece, place) in shown)
        {
            var (from, to) = pictures.PlaceOf(piece.Cut, piece.Box);
            if (from.IsEmpty)
            {
                continue;
            }
            if (!painter.PrintArea.IsEmpty)
            {
                canvas.ResetMatrix();
                var inWindow = Matrix3x2.CreateTranslation(-from.Left, -from.Top) * Matrix3x2.CreateScale(to.Width / from.Width, to.Height / from.Height)
                    * Matrix3x2.CreateTranslation(to.Left, to.Top) * place * world;
                if (piece.Print.Draw(painter, pictures, from, inWindow, tint))
                {
                    continue;
                }
            }
            painter.SetTint(new Color(Tint.Red, Tint.Green, Tint.Blue, 1 / painter.Alpha));
            canvas.SetMatrix(ground.PreConcat(Painter.ToSkia(place)));
            canvas.DrawImage(pictures.Image, from, to, Flat, painter.Paint);
            painter.ClearTint();
        }
        painter.Paint.IsAntialias = true;
    }

    /// <summary>No frame waits for who turns or changes clothes: for a moment the figure stays as it is.</summary>
    private bool IsChanging => wasShown && Pictures.AreShown && sheet.Name != sheetName && !PuppetSheet.Prepare(sheetName, sheet.Pixel, drawn).Sheet.IsCompleted;

    private void Pose()
    {
        posed.Clear();
        var (standing, lids) = (Standing, LidsShown);
        var hidesEyes = false;
        foreach (var part in parts)
        {
            hidesEyes |= part.Plan.IsInstead && part.Plan.Name == lids;
        }
        foreach (var piece in drawn)
        {
            var name = piece.Part.Plan.Name;
            if (!piece.IsWorn && (!IsShown(name, lids) || (hidesEyes && (name.StartsWith("eye-") || name.StartsWith("pupil-")))))
            {
                continue;
            }
            var place = piece.Part.Place * standing;
            posed.Add(new PosedPiece(piece, name == "mouth-open" ? Opened(piece.Box) * place : place));
        }
    }

    private void Change(SKRect? part)
    {
        if (part is { } area && !(isChanged && changed.Count == 0) && changed.Count < shown.Count)
        {
            changed.Add(area);
        }
        else
        {
            changed.Clear();
        }
        isChanged = true;
        version++;
    }

    private SKRect BoundsOf(List<PosedPiece> pieces)
    {
        // Room for the shadow.
        var foot = (plan?.Foot ?? 0) * UnitsPerDrawing;
        var (low, high) = (new Vector2(-1.19f, -0.22f) * foot, new Vector2(1.19f, 0.22f) * foot);
        var bounds = new SKRect(low.X, low.Y, high.X, high.Y);
        foreach (var piece in pieces)
        {
            bounds.Union(piece.Area);
        }
        return bounds;
    }

    /// <summary>From the drawing (y down, feet at its foot) to the object's space.</summary>
    private Matrix3x2 Standing
    {
        get
        {
            var feet = plan?.Feet ?? Vector2.Zero;
            var scale = UnitsPerDrawing;
            var bob = steps is null ? 0 : steps.BobAt(cycle) * gaitWeight;
            var turn = steps is null ? 0 : steps.TurnAt(cycle) * gaitWeight;
            var stretch = Math.Max(0.2f, Stretch);
            return Matrix3x2.CreateTranslation(-feet)
                * Matrix3x2.CreateRotation(turn * MathF.PI / 180, Belly)
                * Matrix3x2.CreateRotation(Lean * MathF.PI / 180)
                * Matrix3x2.CreateScale(1 / MathF.Sqrt(stretch), stretch)
                * Matrix3x2.CreateTranslation(0, bob - Rise)
                * Matrix3x2.CreateScale(FacesLeft && plan?.Nearest(view) != "front" ? -scale : scale, -scale);
        }
    }

    private Gait? StepsOf(string name)
    {
        plan ??= PuppetPlan.Of(Figure);
        return plan is null ? null : Gaits.Of(Figure, plan.Nearest(view), name);
    }

    private Matrix3x2 Opened(SKRect mouth) =>
        Matrix3x2.CreateScale(MouthSize, new Vector2(mouth.MidX, mouth.Top + 8));

    private void Walk()
    {
        var seconds = Clock.Delta;
        gaitWeight = Math.Clamp(gaitWeight + (gait == "" ? -seconds : seconds) / 0.2f, 0, 1);
        if (steps is null)
        {
            return;
        }
        cycle = (cycle + seconds * Pace / steps.Seconds) % 1;
        foreach (var part in parts)
        {
            part.Step = gaitWeight > 0 && steps.Joints.TryGetValue(part.Plan.Name, out var values)
                ? steps.At(values, cycle) * gaitWeight
                : Vector3.Zero;
        }
        if (gaitWeight <= 0)
        {
            (steps, cycle) = (null, 0);
        }
    }

    private void Build()
    {
        plan ??= PuppetPlan.Of(Figure);
        if (plan is null || (views.TryGetValue(view, out var known) && parts == known))
        {
            return;
        }
        if (known is null)
        {
            var made = new List<PuppetPart>();
            foreach (var part in plan.Views[plan.Nearest(view)])
            {
                made.Add(new PuppetPart(part, part.Parent < 0 ? null : made[part.Parent], Joint(part.Name))
                {
                    IsLoose = Loose.Split(' ').Contains(part.Name),
                });
            }
            views[view] = known = [.. made];
        }
        parts = known;
        steps = StepsOf(gait);
        Sort();
        foreach (var part in parts)
        {
            part.Put();
        }
    }

    /// <summary>Far things first; clothes come right after what they cover, wherever a pose draws that.</summary>
    private void Sort()
    {
        sheetName = $"{Figure}/{view}/{outfit}";
        var worn = PuppetOutfit.Of(Figure, outfit);
        var clothes = worn.Of(view);
        var pieces = new List<PuppetPiece>();
        foreach (var part in parts.Where(part => part.Picture is not null))
        {
            var name = part.Plan.Name;
            var isBent = inFront.Contains($"{name}!");
            var isInFront = isBent || inFront.Contains(name);
            if (!worn.Hides(name))
            {
                pieces.Add(new PuppetPiece(part, CutOf(part), part.Plan.Box, isWorn: false, OrderOf(part, isInFront)));
            }
            foreach (var cloth in clothes)
            {
                if (cloth.After == name && Array.Find(parts, carrier => carrier.Plan.Name == cloth.Carrier) is { } carrier)
                {
                    var comesAlong = isInFront && !(isBent && carrier != part);
                    pieces.Add(new PuppetPiece(carrier, new PuppetCut(Content.PictureToCopy(cloth.Picture), null), cloth.Box, isWorn: true, OrderOf(part, comesAlong)));
                }
            }
        }
        drawn = [.. pieces.OrderBy(piece => piece.Order)];
    }

    private static int OrderOf(PuppetPart part, bool isInFront) => part.Plan.Order + (isInFront ? InFront : 0);

    private static PuppetCut CutOf(PuppetPart part)
    {
        var (at, box) = (part.Plan.At * PicturePixels, part.Plan.Box);
        return new PuppetCut(part.Picture!, at is { } corner ? SKRect.Create(corner.X, corner.Y, box.Width * PicturePixels, box.Height * PicturePixels) : null);
    }

    private string LidsShown => (LidsNow ?? Lids) switch
    {
        "" => "",
        "closed" => "lids",
        var name => "lids-" + name,
    };

    private bool IsShown(string part, string lids)
    {
        if (part.StartsWith("mouth-"))
        {
            return part.AsSpan(6).SequenceEqual(MouthNow ?? Mouth);
        }
        if (part.StartsWith("mood-"))
        {
            return part.AsSpan(5).SequenceEqual(Mood);
        }
        return !part.StartsWith("lids") || part == lids;
    }
}
