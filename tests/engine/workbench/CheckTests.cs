/*
 * Tries the checks that look through scenes and component code for things that do not fit
 * together. Each test writes small content files, and those about states and needs build the scene
 * with SceneReader and collect what Check adds to a list. Boat and Diver below are the components
 * that the scenes name; how their fields are declared and used is itself the test data, so
 * changing them changes the expected problems.
 */
using System.Diagnostics.CodeAnalysis;

namespace Velundra.Tests.Engine.Workbench;

public class CheckTests
{
    [Fact]
    public void States_that_code_asks_for_must_be_in_the_scene()
    {
        using var content = new TestContent([], ("sea/Sea.xml", """
            <Scene>
              <Object name="Fish"><Animator><State name="Swim"><Go to="Swim" on="Turn" /></State></Animator></Object>
              <Object name="Diver"><Diver fish="Fish" /></Object>
            </Scene>
            """));
        using var play = new Play();
        var (reader, problems) = (new SceneReader("Sea"), new List<SceneProblem>());
        reader.Build();
        Check.Animators(reader.Scene, problems);
        // Each text is cut to what follows "asks " up to the comma, and sorted by character code,
        // so the order of finding does not matter. Swim and Turn exist on Fish and are not
        // reported.
        Assert.Equal(["Fish for Jump", "an animator for Sing"], problems.Select(problem => problem.Text.Split("asks ")[1].Split(',')[0]).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void What_a_component_cannot_do_without_must_be_in_the_scene()
    {
        using var content = new TestContent([], ("sea/Sea.xml", """
            <Scene>
              <Object name="Harbour" />
              <Object name="Tug"><Boat home="Harbour" /></Object>
              <Object name="Raft"><Boat /></Object>
            </Scene>
            """));
        using var play = new Play();
        var (reader, problems) = (new SceneReader("Sea"), new List<SceneProblem>());
        reader.Build();
        Check.Needs(reader.Scene, problems);
        // Tug names its home and Raft does not; sail and own are missing from both without a
        // complaint.
        Assert.Equal("Raft: Boat needs home", Assert.Single(problems).Text);
    }

    [Fact]
    public void Who_waits_for_a_scene_lies_apart_from_who_has_one()
    {
        using var content = new TestContent([], ("sea/Sea.xml", """
            <Scene>
              <Object name="Tug"><Boat /></Object>
              <Object name="Back"><LoadSceneButton /></Object>
            </Scene>
            """), ("gallery/Gallery.xml", "<Scene />"));
        using var play = new Play();
        var problems = Unused.Problems().ToList();
        // No scene here has a Diver, while Boat is in use on Tug, so exactly one problem may name
        // this folder.
        Assert.Contains("makes a Diver", Assert.Single(problems, problem => problem.File == "engine/workbench").Text);
        // LoadSceneButton stands in the third line of the scene text.
        Assert.Equal(3, problems.Find(problem => problem.Text.StartsWith("LoadSceneButton has found its scene")).Line);
    }

    /// <summary>The table is as tools/made-of.mjs writes it.</summary>
    [Theory]
    [InlineData("VELUNDRA=voice-0a1b2c3d4e5f", true)]
    [InlineData("VELUNDRA=voice-111111111111", false)]
    [InlineData("a real recording", true)]
    public void A_voice_that_was_left_out_of_a_commit_is_missed(string present, bool isRight)
    {
        using var content = new TestContent([], ("sea/lines.tsv", "hello\tzumi\tسَلام\n"), ("sea/sounds/hello.ogg", present),
            ("sea/sounds/splash.ogg", "VELUNDRA=effect-0a1b2c3d4e5f"), ("sea/sounds/made-of.tsv", "*\t886b8ad1b025\n../lines.tsv\t17381e85336d\n"));
        // Of the three cases only the one with other digits in the same form as the first may be
        // reported; a file without that form passes.
        Assert.Equal(isRight, !MadeOf.Problems(Content.Root).Any());
    }

    private sealed class Boat : Component
    {
        /// <summary>
        /// Not nullable and set by nobody in code, so the scene has to give it.
        /// </summary>
        public SceneObject home = null!;
        public SceneObject? sail = null;

        /// <summary>
        /// Marks a field that the scene may leave out although its type is not nullable: OnCreate
        /// fills it.
        /// </summary>
        [AllowNull]
        public Animator own = null!;

        protected internal override void OnCreate() => own ??= Object.Add<Animator>();
    }

    private sealed class Diver : Component
    {
        public Animator? fish = null;
        public Animator? friend = null;
        private Animator own = null!;

        protected internal override void OnCreate() => own = Need<Animator>();

        protected internal override void OnStart()
        {
            fish!.Play("Swim");
            // Nothing in the scene sets friend, and the call allows for that, so Wave is no
            // problem; the same goes for Dive on an animator that may be absent.
            friend?.Play("Wave");
            Get<Animator>()?.Trigger("Dive");
            Run(Call());
        }

        private IEnumerator<Wait> Call()
        {
            yield return Wait.Frame;
            // Fish has no state Jump, which makes the first expected problem. Names inside an
            // iterator must be found as well as those in plain methods.
            fish!.FadeTo("Jump", 0.2f);
            fish.Trigger("Turn");
            // Own comes from Need on the Diver's object, which has no animator in the scene: the
            // second expected problem.
            own.Play("Sing");
        }
    }
}
