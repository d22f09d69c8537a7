/*
 * Tests the animator with a chest whose states, ways and layer are written as XML. The constructor
 * begins the game, listens to the log and gives the chest a lid to be moved and a Notes component
 * that writes down what the animation calls. Tests set values and triggers, let frames pass with
 * Run, and then compare state, angles, notes and log. Dispose must take the listener off again,
 * because the log event is static and would outlive the test.
 */
namespace Velundra.Tests.Engine.Motion;

[Collection("engine")]
public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// Keys are written as time:value, and the last one gives Open its length of 0.5. A move
    /// without "what" moves the chest itself. No test sets Weight, so "Weight below 3" holds by its
    /// starting value, and Held alone decides whether Open may be left.
    /// </summary>
    private const string Chest = """
        <Animations>
          <State name="Closed"><Go to="Open" on="Open" /></State>
          <State name="Open" enter="Count">
            <Move what="Lid" angle="0:0 0.5:100" scale="0:1 0.5:2,1" ease="Linear" />
            <Call at="0.25" do="Say(creak)" />
            <Call at="0.5" do="Say(clack)" />
            <Go to="Closed" when="not Held, Weight below 3" after="1" fade="0.2" />
          </State>
          <Any><Go to="Hop" on="Hop" /></Any>
          <State name="Hop" loop="yes" length="1"><Move y="0:0 0.5:2 1:0" /><Call at="0" do="Count" /></State>
          <Layer name="Glow" weight="0">
            <State name="Dark" />
            <State name="Bright"><Move what="Lid" angle="10" /></State>
          </Layer>
        </Animations>
        """;

    private readonly List<string> log = [];
    private readonly SceneObject chest;
    private readonly SceneObject lid;
    private readonly Animator animator;
    private readonly Notes notes;

    public AnimatorTests()
    {
        Game.Begin(new GameSetup());
        Log.Written += Listen;
        chest = new SceneObject("Chest");
        // The angle 5 is the lid's own. Since it is not 0, a return to it can be told from a
        // reset.
        lid = new SceneObject("Lid", chest) { LocalAngle = 5 };
        notes = chest.Add<Notes>();
        animator = chest.Add<Animator>();
        animator.Animations = AnimationSet.Parse(Chest);
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        Game.End();
    }

    [Fact]
    public void ATriggerWaitsUntilItIsUsedAndTheStateHasChangedOneFrameLater()
    {
        animator.Trigger("Hop");
        // A trigger taken back before any frame has used it has no effect.
        animator.TakeBack("Hop");
        Run(0.1f);
        Assert.Equal("Closed", animator.State.Name);

        animator.Set("Held", true);
        animator.Trigger("Open");
        // Triggers are looked at only during a frame, so the state is still the old one here.
        Assert.Equal("Closed", animator.State.Name);
        Game.Frame();
        Assert.Equal(("Open", 0.5f), (animator.State.Name, animator.State.Length));

        animator.Trigger("Open"); // No way asks for it here, so it waits.
        Run(0.25f);
        // After 0.25 of 0.5 seconds the angle is half of 100. One frame turns the lid by 3.3, so
        // the tolerance of 4 allows for about one frame.
        Assert.Equal(50, lid.LocalAngle, 4f);
        Assert.Equal(1.5f, lid.LocalScale.X, 0.05f);
        Run(1);
        Assert.Equal(("Open", 100f), (animator.State.Name, lid.LocalAngle));
        // A state that does not loop holds its last values while its progress counts on: about
        // 1.27 seconds divided by 0.5 is 2.5.
        Assert.InRange(animator.State.Progress, 2, 3);

        animator.Set("Held", false);
        Game.Frame();
        // The state already bears the new name while the fade of 0.2 seconds is still running.
        Assert.Equal(("Closed", true), (animator.State.Name, animator.IsChanging()));
        Game.Frame();
        // The trigger that waited since its second call opens the chest again, in the middle of
        // the fade. That entry counts 2, while creak and clack were each said only once, although
        // Open lasted beyond its length.
        Assert.Equal("Open", animator.State.Name);
        Assert.Equal("1 creak clack 2", string.Join(' ', notes.Lines));
    }

    [Fact]
    public void WhatAStateMovesIsItsOwnUntilTheAnimatorIsOffOrTheStateEnds()
    {
        animator.Set("Held", true);
        // The 1 is progress, not seconds: the state starts at its end, so the lid stands at 100,
        // and the animator writes over the 0 set by hand.
        animator.Play("Open", 1);
        Game.Frame();
        lid.LocalAngle = 0;
        Game.Frame();
        Assert.Equal(100, lid.LocalAngle);

        animator.Set("Held", false);
        Run(0.1f);
        // Half-way through the fade the lid is between 100 and its own 5, which it reaches when
        // the fade is over. From then on no state moves it, and an angle set by hand stays.
        Assert.InRange(lid.LocalAngle, 6, 99);
        Run(0.2f);
        Assert.Equal(5, lid.LocalAngle);
        lid.LocalAngle = 40;
        Run(0.1f);
        Assert.Equal(40, lid.LocalAngle);

        animator.Play("Open", 0.5f);
        animator.Enabled = false;
        lid.LocalAngle = 7;
        Run(0.1f);
        Assert.Equal((7, "Open"), (lid.LocalAngle, animator.State.Name));
    }

    [Fact]
    public void LoopsCallInEveryRoundAndHidingBeginsAnew()
    {
        // States outside a Layer element belong to "Base Layer". In 3.5 seconds rounds begin at 0,
        // 1, 2 and 3, which makes four calls, and the chest is at its highest, 2, in the middle of
        // the fourth.
        animator.Play("Base Layer.Hop", 0);
        Run(3.5f);
        Assert.Equal("1 2 3 4", string.Join(' ', notes.Lines));
        Assert.Equal(2, chest.LocalPosition.Y, 0.05f);

        chest.ActiveSelf = false;
        // Showing the chest again starts with the first state and also takes back the height that
        // Hop gave it.
        chest.ActiveSelf = true;
        Game.Frame();
        Assert.Equal(("Closed", 0), (animator.State.Name, chest.LocalPosition.Y));
    }

    [Theory]
    [InlineData("0", 100)]
    [InlineData("0.5", 55)]
    public void ALayerCountsByItsWeight(string weight, float angle)
    {
        animator.Animations = AnimationSet.Parse(Chest.Replace("weight=\"0\"", $"weight=\"{weight}\""));
        animator.Play("Open", 1);
        animator.Play("Bright");
        // Without Held the way to Closed would be free and the lid would not stay at 100. With
        // weight 0.5 the angle is half of 100 plus half of 10, which is 55.
        animator.Set("Held", true);
        Game.Frame();
        Assert.Equal(angle, lid.LocalAngle, 0.01f);
    }

    [Fact]
    public void WhatDoesNotExistIsToldOnceWithItsLineAndChangesNothing()
    {
        animator.Play("Dance", 0);
        animator.Play("Dance", 0);
        Assert.Equal("Closed", animator.State.Name);
        // The same missing state was asked for twice, but only one line may be in the log.
        Assert.Single(log);
        Assert.Equal((true, false, true), (animator.HasState("Hop"), animator.HasState("Dance"), animator.HasValue("Held")));

        var faults = Assert.Throws<FormatException>(() => AnimationSet.Parse("""
            <Animations>
              <State name="A"><Move angle="0:1 0.5:2:OutBak" /></State>
              <State name="B"><Go to="C" when="Speed over 2" /></State>
            </Animations>
            """, "box.anim.xml")).Message;
        Assert.Equal(
            ["box.anim.xml:2: There is no ease OutBak", "box.anim.xml:3: \"Speed over 2\"", "box.anim.xml:3: There is no state C"],
            faults.Split('\n').Select(line => line.Split(" is not a condition")[0].Split(" in ")[0]));

        log.Clear();
        // Parsing accepts this text, because only the chest can show that its lid has no color and
        // that there is no Lock.
        animator.Animations = AnimationSet.Parse("""
            <Animations>
              <State name="A"><Move what="Lid" color="0:1 1:2" /><Move what="Lock" angle="1" /></State>
            </Animations>
            """, "box.anim.xml");
        Game.Frame();
        Assert.Equal(["box.anim.xml:2: Chest/Lid has no color", "box.anim.xml:2: There is no Lock below Chest"], log);
    }

    private static void Run(float seconds)
    {
        // A frame is a sixtieth of a second, so 0.25 seconds are 15 frames.
        for (var frames = MathF.Round(seconds * 60); frames > 0; frames--)
        {
            Game.Frame();
        }
    }

    private void Listen(LogLevel level, string text) => log.Add(text);

    /// <summary>
    /// The XML calls these methods by name, so renaming one means changing the text of the
    /// animation as well.
    /// </summary>
    private sealed class Notes : Component
    {
        private int count;

        public List<string> Lines { get; } = [];

        public void Count() => Lines.Add($"{++count}");

        public void Say(string what) => Lines.Add(what);
    }
}
