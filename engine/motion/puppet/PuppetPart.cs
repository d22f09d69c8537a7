namespace Velundra.Engine;

/// <summary>One part of a living puppet: how it is held now, and how loosely it hangs.</summary>
internal sealed class PuppetPart(PartPlan plan, PuppetPart? parent, PuppetJoint joint)
{
    private const float Stiffness = 260;
    private const float Damping = 13;
    private float swing;
    private float swingSpeed;
    private float lastAngle;
    private Vector2 lastPivot;
    private Vector2 lastSpeed;
    private bool hasMoved;

    public PartPlan Plan { get; } = plan;

    public PuppetPart? Parent { get; } = parent;

    public PuppetJoint Joint { get; } = joint;

    public Picture? Picture { get; } = plan.Picture is null ? null : Content.PictureToCopy(plan.Picture);

    /// <summary>Steps of a gait: turn and slides.</summary>
    public Vector3 Step { get; set; }

    /// <summary>An ear or a tail comes after, and swings past before it rests.</summary>
    public bool IsLoose { get; set; }

    /// <summary>From the drawing as it was made to the drawing as it is held.</summary>
    public Matrix3x2 Place { get; private set; } = Matrix3x2.Identity;

    /// <summary>The same for the parts on it.</summary>
    private Matrix3x2 Hold { get; set; } = Matrix3x2.Identity;

    private float Angle { get; set; }

    public void Put()
    {
        var turn = Joint.Turn + Joint.MoreTurn + Step.X;
        var (least, most) = (Plan.Turn.X, Plan.Turn.Y);
        turn = Math.Clamp(turn, least, most);
        var slide = Vector2.Clamp(new Vector2(Joint.X + Joint.MoreX + Step.Y, Joint.Y + Joint.MoreY + Step.Z), -Plan.Slide, Plan.Slide);
        Angle = turn + (Parent?.Angle ?? 0);
        if (IsLoose)
        {
            // Past its limits it may swing a little: nothing that moves so fast shows a seam.
            turn = Math.Clamp(turn + swing, least - 6, most + 6);
        }
        Hold = Matrix3x2.CreateTranslation(-Plan.Pivot)
            * Matrix3x2.CreateScale(Joint.Size * Joint.MoreSize)
            * Matrix3x2.CreateRotation(turn * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(Plan.Pivot + slide)
            * (Parent?.Hold ?? Matrix3x2.Identity);
        Place = Joint.Swell == Vector2.One ? Hold : Matrix3x2.CreateScale(Joint.Swell, Plan.Pivot) * Hold;
    }

    /// <summary>Lets what hangs loosely feel how its root was moved and turned.</summary>
    /// <param name="figure">From the drawing to where the figure stands, in drawing units.</param>
    public void Swing(in Matrix3x2 figure, float seconds)
    {
        var pivot = Vector2.Transform(Vector2.Transform(Plan.Pivot, Place), figure);
        var speed = (pivot - lastPivot) / seconds;
        var pull = speed - lastSpeed;
        var turned = Angle - lastAngle;
        (lastPivot, lastAngle) = (pivot, Angle);
        if (!hasMoved || pull.LengthSquared() > 4000 * 4000)
        {
            // It has only just appeared, or was put elsewhere.
            (hasMoved, lastSpeed, swing, swingSpeed) = (true, Vector2.Zero, 0, 0);
            return;
        }
        lastSpeed = speed;
        var reach = Vector2.TransformNormal(Plan.Middle - Plan.Pivot, Place);
        var side = new Vector2(-reach.Y, reach.X) / Math.Max(1, reach.LengthSquared());
        // The tip stays behind where the root goes; half of a turn is taken up by the bend of the part itself.
        swingSpeed -= Vector2.Dot(pull, side) * 180 / MathF.PI * 0.35f;
        swing -= turned * 0.5f;
        swingSpeed += (-Stiffness * swing - Damping * swingSpeed) * seconds;
        swing = Math.Clamp(swing + swingSpeed * seconds, -24, 24);
    }
}
