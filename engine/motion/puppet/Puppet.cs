namespace Velundra.Engine;

/// <summary>
/// A figure of many parts that turn about their joints. Its feet stand on the object's place. Animations move the
/// joints by their names: <c>&lt;Move arm-right="0:0 0.3:-72" head.y="…" rise="…" mouth="open" /&gt;</c>.
/// </summary>
[InBundles]
public sealed partial class Puppet : Renderer, IAnimated, ITintable
{
    // Design pixels in a unit of the drawing, of all figures alike: side by side they have their right sizes.
    private const float NaturalSize = 482 / 1100f;

    // A step sways the figure about this point, seen from the feet.
    private static readonly Vector2 Belly = new(0, -362);
    private readonly Dictionary<string, PuppetJoint> joints = [];
    private readonly Dictionary<string, PuppetPart[]> views = [];
    private readonly PuppetPose pose = new();
    private readonly PuppetWalk walk = new();
    private List<PuppetPiece> drawn = [];
    private int shownDress;

    private PuppetPart[] parts = [];
    private PuppetPlan? plan;
    private string view = "front";
    private string outfit = "";
    private string sheetName = "";

    private string front = "";
    private string[] inFront = [];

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
        get => walk.Name;
        set => walk.Take(value, StepsOf(value));
    }

    /// <summary>How fast the steps follow one another; 1 is a calm walk.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>World units in a second at which the feet don't slide; towards us and away it is a matter of taste.</summary>
    public float WalkSpeed => walk.Speed(UnitsPerDrawing, Pace);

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
            if (pose.Version == 0)
            {
                Follow(0, Matrix3x2.Identity);
            }
            return pose.Bounds;
        }
    }

    protected internal override int? Look => HashCode.Combine(pose.Version, Dress);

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
        pose.Follow(Rise - walk.Bob, UnitsPerDrawing, (plan?.Foot ?? 0) * UnitsPerDrawing, pixels / Painter.ScaleOf(this, view));
    }

    /// <summary>A blink leaves the rest of the figure as it is.</summary>
    internal override void Spoil(Stale stale, in Trace before, in Trace now)
    {
        var dress = Dress;
        if (pose.Changed.Count == 0 || dress != shownDress || before with { Area = now.Area, Look = now.Look } != now)
        {
            base.Spoil(stale, before, now);
        }
        else
        {
            var place = Painter.ToSkia(now.Place);
            foreach (var part in pose.Changed)
            {
                // In water it is drawn lower than it stands.
                var area = place.MapRect(part with { Top = part.Top - Sunk, Bottom = part.Bottom - Sunk });
                area.Inflate(1, 1);
                area.Intersect(now.Clip);
                stale.Add(SKRectI.Ceiling(area, outwards: true));
            }
        }
        shownDress = dress;
        pose.Forget();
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

    internal override void Leave()
    {
        base.Leave();
        Puppets.Remove(this);
    }

    /// <summary>After animations and everything else have had their say.</summary>
    internal void Settle()
    {
        Build();
        walk.Go(parts, Pace);
        if (coming is { IsCompleted: true })
        {
            coming = null;
            shownDress = 0;
            pose.Version++;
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

    private void Pose()
    {
        pose.Next.Clear();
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
            pose.Next.Add(new PosedPiece(piece, name == "mouth-open" ? Opened(piece.Box) * place : place));
        }
    }

    /// <summary>From the drawing (y down, feet at its foot) to the object's space.</summary>
    private Matrix3x2 Standing
    {
        get
        {
            var feet = plan?.Feet ?? Vector2.Zero;
            var scale = UnitsPerDrawing;
            var stretch = Math.Max(0.2f, Stretch);
            return Matrix3x2.CreateTranslation(-feet)
                * Matrix3x2.CreateRotation(walk.Turn * MathF.PI / 180, Belly)
                * Matrix3x2.CreateRotation(Lean * MathF.PI / 180)
                * Matrix3x2.CreateScale(1 / MathF.Sqrt(stretch), stretch)
                * Matrix3x2.CreateTranslation(0, walk.Bob - Rise)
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
        walk.Turned(StepsOf(walk.Name));
        Sort();
        foreach (var part in parts)
        {
            part.Put();
        }
    }

    private void Sort()
    {
        sheetName = $"{Figure}/{view}/{outfit}";
        drawn = PuppetOutfit.Of(Figure, outfit).On(parts, view, inFront);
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
