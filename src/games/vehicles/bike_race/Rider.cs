namespace Velundra.Games.Vehicles.BikeRace;

/// <summary>
/// Zumi on his bicycle: his feet stay on the pedals and his paws on the handlebar, whatever these do. Animations let him
/// drink and cheer.
/// </summary>
public sealed class Rider : Component, IAnimated
{
    // Places in the drawing of the figure, seen from the side.
    private static readonly Vector2 CrankAt = new(465, 1019);
    private static readonly Vector2 Handlebar = new(592, 758);
    private static readonly Vector2 AtTheMouth = new(590, 640);
    private static readonly Vector2 InTheAir = new(566, 600);
    private static readonly Vector2 Hips = new(430, 960);

    // From joint to joint: hip, knee, ankle and shoulder, elbow, paw; the far side first.
    private static readonly Vector2[][] Legs = [[new(452, 902), new(457, 1002), new(448, 1094)], [new(420, 902), new(425, 1010), new(416, 1102)]];
    private static readonly Vector2[][] Arms = [[new(452, 697), new(473.1f, 767), new(500, 856)], [new(414, 700), new(421.9f, 771.3f), new(432, 862)]];
    private static readonly string[] Sides = ["right", "left"];

    /// <summary>Turns with the pedals.</summary>
    public SceneObject crank = null!;

    /// <summary>In his paw while he drinks.</summary>
    public SpriteRenderer bottle = null!;

    /// <summary>From the middle of the crank to a pedal, in the drawing.</summary>
    public float pedal = 36;

    /// <summary>Degrees that he leans forward.</summary>
    public float lean = 13;

    private Puppet puppet = null!;

    /// <summary>From 0, paws on the handlebar, to 1, the bottle at his mouth.</summary>
    public float Drinking { get; set; }

    /// <summary>From 0 to 1, both arms in the air.</summary>
    public float Cheering { get; set; }

    public AnimatedValue? Animated(string name) => name switch
    {
        "drinking" => AnimatedValue.Of(() => Drinking, value => Drinking = value),
        "cheering" => AnimatedValue.Of(() => Cheering, value => Cheering = value),
        _ => null,
    };

    protected override void OnCreate()
    {
        puppet = Need<Puppet>();
        puppet.HasShadow = false;
        bottle.Visible = false;
    }

    protected override void OnLateFrame()
    {
        var body = puppet.Joint("body");
        body.Turn = lean * (1 - Cheering * 0.8f) - Drinking * 9;
        puppet.Joint("head").Turn = -lean * 0.7f - Drinking * 8;
        for (var side = 0; side < 2; side++)
        {
            // Clockwise, as the wheels: the drawing counts downwards.
            var angle = (-crank.LocalAngle + side * 180) * MathF.PI / 180;
            var foot = CrankAt + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * pedal;
            var (thigh, shin) = Bend(Legs[side], foot, -1);
            Turn($"leg-{Sides[side]}", thigh);
            Turn($"shin-{Sides[side]}", shin);
            Turn($"foot-{Sides[side]}", -(thigh + shin));
            var paw = Vector2.Lerp(Handlebar, AtTheMouth, side == 1 ? Drinking : 0);
            paw = Vector2.Lerp(paw, InTheAir + new Vector2(side * -130, 0), Cheering);
            // Arms hang on the body and lean with it.
            paw = Vector2.Transform(paw, Matrix3x2.CreateRotation(-(body.Turn + body.MoreTurn) * MathF.PI / 180, Hips));
            var (arm, hand) = Bend(Arms[side], paw, 1);
            Turn($"arm-{Sides[side]}", arm);
            Turn($"hand-{Sides[side]}", hand);
        }
        // Before his head, which is larger than his arms are long.
        puppet.Front = Cheering > 0.2f || Drinking > 0.2f ? "arm-left hand-left" : "";
        bottle.Visible = Drinking > 0.15f && bottle.Picture is not null;
        if (bottle.Visible)
        {
            bottle.Object.LocalPosition = bottle.Object.Parent!.ToLocal(puppet.PlaceOn("hand-left", Arms[1][2]));
            bottle.Object.LocalAngle = -28 * Drinking;
        }
    }

    private void Turn(string part, float angle)
    {
        var joint = puppet.Joint(part);
        (joint.Turn, joint.MoreTurn) = (angle, 0);
    }

    /// <summary>How two bones turn so that the end of the second comes to a place, or as near as it can.</summary>
    /// <param name="joints">As drawn.</param>
    /// <param name="to">The place.</param>
    /// <param name="side">To which side the joint between them bends.</param>
    private static (float First, float Second) Bend(Vector2[] joints, Vector2 to, int side)
    {
        var (upper, lower) = (joints[1] - joints[0], joints[2] - joints[1]);
        var (a, b) = (upper.Length(), lower.Length());
        var way = to - joints[0];
        var far = Math.Clamp(way.Length(), Math.Abs(a - b) + 1, a + b - 1);
        way = Vector2.Normalize(way) * far;
        var bend = MathF.Acos(Math.Clamp((a * a + far * far - b * b) / (2 * a * far), -1, 1));
        var first = Angle(way) + side * bend;
        var middle = new Vector2(MathF.Cos(first), MathF.Sin(first)) * a;
        var turned = Degrees(first - Angle(upper));
        return (turned, Degrees(Angle(way - middle) - Angle(lower)) - turned);
    }

    private static float Angle(Vector2 way) => MathF.Atan2(way.Y, way.X);

    private static float Degrees(float angle) => MathF.IEEERemainder(angle * 180 / MathF.PI, 360);
}
