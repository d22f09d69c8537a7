namespace Velundra.Engine;

/// <summary>
/// A figure of many parts that turn about their joints. Its feet stand on the object's place. Animations move the
/// joints by their names: <c>&lt;Move arm-right="0:0 0.3:-72" head.y="…" rise="…" mouth="open" /&gt;</c>.
/// </summary>
public sealed class Puppet : Renderer, IAnimated, ITintable
{
    private const float DrawingHeight = 1100;

    // Pixels of the parts' pictures in a unit of the drawing.
    private const float PicturePixels = 0.8f;
    // A step sways the figure about this point, seen from the feet.
    private static readonly Vector2 Belly = new(0, -362);
    private static readonly SKSamplingOptions Flat = new(SKFilterMode.Linear);
    private readonly Dictionary<string, PuppetJoint> joints = [];
    private readonly Dictionary<string, PuppetPart[]> views = [];
    private readonly List<PuppetPiece> drawn = [];
    private PuppetPart[] parts = [];
    private PuppetPlan? plan;
    private string view = "front";
    private string outfit = "";
    private string sheetName = "";
    private string front = "";
    private string[] inFront = [];
    private string gait = "";
    private Gait? steps;
    private float gaitWeight;
    private float cycle;

    /// <summary>The feature whose pictures and puppet.json make the figure.</summary>
    public string Figure { get; set; } = "";

    /// <summary>Design pixels from the soles to the tips of the ears.</summary>
    public float Height { get; set; } = 482;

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

    /// <summary>smile, open, round or sad.</summary>
    public string Mouth { get; set; } = "smile";

    /// <summary>closed, half, joy or sad; open for eyes that don't blink; nothing for eyes that do.</summary>
    public string Lids { get; set; } = "";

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
            steps = Gaits.Of(Figure, view, value) ?? steps;
        }
    }

    /// <summary>How fast the steps follow one another; 1 is a calm walk.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>World units in a second at which the feet don't slide; towards us and away it is a matter of taste.</summary>
    public float WalkSpeed => steps is null ? 0 : (steps.Stride > 0 ? steps.Stride : 180) * UnitsPerDrawing * Pace / steps.Seconds;

    /// <summary>How high the figure is off the ground, in drawing units.</summary>
    public float Rise { get; set; }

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
            Build();
            // Room for the shadow.
            var height = Height / Screen.PixelsPerUnit;
            var (low, high) = (new Vector2(-0.32f, -0.06f) * height, new Vector2(0.32f, 0.06f) * height);
            var standing = Standing;
            foreach (var piece in drawn)
            {
                var place = piece.Part.Place * standing;
                var (box, middle) = (piece.Box, Vector2.Transform(new Vector2(piece.Box.MidX, piece.Box.MidY), place));
                var reach = Vector2.Abs(Vector2.TransformNormal(new Vector2(box.Width / 2, 0), place))
                    + Vector2.Abs(Vector2.TransformNormal(new Vector2(0, box.Height / 2), place));
                low = Vector2.Min(low, middle - reach);
                high = Vector2.Max(high, middle + reach);
            }
            return new SKRect(low.X, low.Y, high.X, high.Y);
        }
    }

    private float UnitsPerDrawing => Height / DrawingHeight / Screen.PixelsPerUnit;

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
    public Vector2 PlaceOf(string part)
    {
        Build();
        var found = Array.Find(parts, known => known.Plan.Name == part);
        return found is null
            ? Object.Position
            : Object.ToWorld(Vector2.Transform(found.Plan.Middle, found.Place * Standing));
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
        Build();
        Shadow.Draw(painter, this, Height / Screen.PixelsPerUnit, Rise - (steps?.BobAt(cycle) ?? 0) * gaitWeight);
        if (Alpha * painter.Alpha >= 1 && Tint is { Red: 1, Green: 1, Blue: 1 })
        {
            DrawParts(painter);
            return;
        }
        // Fading each part alone would show those behind it.
        painter.SetTint(Tint);
        painter.Canvas.SaveLayer(Bounds!.Value, painter.Paint);
        painter.ClearTint();
        DrawParts(painter);
        painter.Canvas.Restore();
    }

    internal override void Enter()
    {
        base.Enter();
        Puppets.Add(this);
        Build();
        // A window will show it soon.
        var scale = Object.Scale;
        var pixel = Screen.Fineness * MathF.Sqrt(Math.Abs(scale.X * scale.Y)) * UnitsPerDrawing / PicturePixels;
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
        var standing = Standing;
        var pixel = MathF.Sqrt(Math.Abs(ground.ScaleX * ground.ScaleY - ground.SkewX * ground.SkewY)) * UnitsPerDrawing / PicturePixels;
        var sheet = PuppetSheet.Of(sheetName, pixel, drawn);
        // The pictures end in clear pixels, so their edges need no smoothing.
        painter.Paint.IsAntialias = false;
        foreach (var piece in drawn)
        {
            var name = piece.Part.Plan.Name;
            if (!piece.IsWorn && !IsShown(name))
            {
                continue;
            }
            var place = piece.Part.Place * standing;
            if (name == "mouth-open")
            {
                place = Opened(piece.Box) * place;
            }
            canvas.SetMatrix(ground.PreConcat(Painter.ToSkia(place)));
            canvas.DrawImage(sheet.Image, sheet.PlaceOf(piece.Picture), piece.Box, Flat, painter.Paint);
        }
        painter.Paint.IsAntialias = true;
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
                * Matrix3x2.CreateScale(FacesLeft && view != "front" ? -scale : scale, -scale);
        }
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
            foreach (var part in plan.Views[plan.Views.ContainsKey(view) ? view : "front"])
            {
                made.Add(new PuppetPart(part, part.Parent < 0 ? null : made[part.Parent], Joint(part.Name))
                {
                    IsLoose = Loose.Split(' ').Contains(part.Name),
                });
            }
            views[view] = known = [.. made];
        }
        parts = known;
        steps = Gaits.Of(Figure, view, gait);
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
        var pieces = new List<(bool IsInFront, int Order, PuppetPiece Piece)>();
        foreach (var part in parts.Where(part => part.Picture is not null))
        {
            var name = part.Plan.Name;
            var isBent = inFront.Contains($"{name}!");
            var isInFront = isBent || inFront.Contains(name);
            if (!worn.Hides(name))
            {
                pieces.Add((isInFront, part.Plan.Order, new PuppetPiece(part, part.Picture!, part.Plan.Box, IsWorn: false)));
            }
            foreach (var cloth in clothes)
            {
                if (cloth.After == name && Array.Find(parts, carrier => carrier.Plan.Name == cloth.Carrier) is { } carrier)
                {
                    var comesAlong = isInFront && !(isBent && carrier != part);
                    pieces.Add((comesAlong, part.Plan.Order, new PuppetPiece(carrier, Content.Picture(cloth.Picture), cloth.Box, IsWorn: true)));
                }
            }
        }
        drawn.Clear();
        drawn.AddRange(pieces.OrderBy(one => (one.IsInFront, one.Order)).Select(one => one.Piece));
    }

    private bool IsShown(string part)
    {
        if (part.StartsWith("mouth-"))
        {
            return part.AsSpan(6).SequenceEqual(MouthNow ?? Mouth);
        }
        return !part.StartsWith("lids") || part == (LidsNow ?? Lids) switch
        {
            "closed" => "lids",
            "half" => "lids-half",
            "joy" => "lids-joy",
            "sad" => "lids-sad",
            _ => "",
        };
    }
}
