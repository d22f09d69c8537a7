using Velundra.Kit;

namespace Velundra.Tests.Kit.Patterns;

public sealed class HandToolTests : IDisposable
{
    private readonly TestScenes scenes = new(
        "Sink=<Use template=\"HoldToExit\" /><Use template=\"Zumi\" at=\"4 -3\" order=\"5\" click=\"Zumi.Wave\" />"
        + "<Object name=\"Sponge\" sprite=\"look/star\"><CircleCollider radius=\"0.5\" isTrigger=\"true\" /><Sponge resetLocationOnrelease=\"false\" /></Object>"
        + "<Object name=\"Plate\" sprite=\"look/heart\" at=\"-4 0\"><BoxCollider size=\"2 2\" isTrigger=\"true\" /><Plate /></Object>");

    private readonly Play play;

    public HandToolTests() => play = new Play("Sink");

    private static Sponge Tool => Find.First<Sponge>()!;

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    /// <summary>The plate is clean and gone; nobody tells the sponge any more what the finger does.</summary>
    [Fact]
    public void A_tool_follows_its_finger_and_lets_go_with_it_though_what_was_touched_is_gone()
    {
        var plate = Find.Named("Plate")!;
        var finger = play.Press(plate.Position);
        play.Run(0.2f);
        plate.Destroy();
        play.Move(finger, new Vector2(3, 1));
        play.Run(0.5f);
        Assert.Equal(0, Vector2.Distance(Tool.Position, new Vector2(3, 1)), 1f);
        play.Release(finger, new Vector2(3, 1));
        play.Run(1.5f);
        Assert.False(Tool.Works);
        play.Drag(Tool.Position, default);
        play.Run(0.2f);
        Assert.Equal(0, Tool.Position.Length(), 0.3f);
    }

    /// <summary>A small hand rubs before the sponge has come: it works there from then on, and nowhere on its way.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(4)]
    public void Who_rubs_in_quick_circles_rubs_there_alone(int rounds)
    {
        var plate = Find.Named("Plate")!.Position;
        var finger = play.Press(plate + Vector2.UnitX);
        for (var time = 0f; time < 1; time += 1 / 60f)
        {
            var (sin, cos) = MathF.SinCos(time * rounds * MathF.Tau);
            play.Move(finger, plate + new Vector2(cos, sin));
        }
        Assert.InRange(Tool.Worked.Count, 30, 60);
        Assert.All(Tool.Worked, place => Assert.InRange(Vector2.Distance(place, plate), 0, 1.8f));
    }

    [Theory]
    [InlineData("HoldToExit")]
    [InlineData("Zumi")]
    public void Nothing_stays_where_no_finger_gets_it_back(string cover)
    {
        play.Drag(Tool.Position, Find.Named(cover)!.Position + (cover == "Zumi" ? new Vector2(0, 2) : default), 0.6f);
        play.Run(2);
        Assert.Equal(0, Tool.Position.Length(), 0.1f);
    }

    /// <summary>Wipes nothing, and remembers where.</summary>
    public sealed class Sponge : HandTool
    {
        public List<Vector2> Worked { get; } = [];

        protected override Vector2? ToDo => null;

        protected override void Work(Vector2 from, Vector2 to) => Worked.Add(from);
    }

    /// <summary>A finger on it means the sponge.</summary>
    public sealed class Plate : Component
    {
        protected internal override void OnPress(Touch touch) => Tool.Take(touch);

        protected internal override void OnDrag(Touch touch) => Tool.Drag(touch);

        protected internal override void OnRelease(Touch touch) => Tool.Release(touch);
    }
}
