using Velundra.Spare;
using Velundra.Tests.Kit;

namespace Velundra.Tests.Spare;

public sealed class LifeTests : IDisposable
{
    private readonly TestScenes scenes = new(
        """
        Lively=<Object name="Floating" at="1 2"><IdleFloating moveRadius="10" /></Object>
        <Object name="Sparkling"><StarRewardController Idle_Y="Dust" /><IdleYParticleBehaviour /><IdleFloating moveRadius="1" />
            <Animator><State name="Idle" length="1" enter="StartSparkling" leave="StopSparkling"><Go to="Rest" /></State><State name="Rest" /></Animator>
            <Object name="Dust"><ParticleSystem loop="true" playOnStart="false" rate="10" /></Object></Object>
        <Object name="Chancy"><RandomPlay states="Up Down" /><Animator>
            <State name="First" length="0.5" leave="PlayAny"><Go to="Way" /></State>
            <State name="Way" leave="PlayAny" /><State name="Up" /><State name="Down" /></Animator></Object>
        <Object name="Resuming"><Animator><State name="Still" /><State name="Round" loop="yes" length="1"><Move x="0:0:Linear 1:1" /></State>
            <Any><Go to="Still" when="Tired, Speed above 9" on="Stop" /></Any></Animator><AnimatorResumeController /></Object>
        <Object name="Coloured"><Puppet /><SpineColorChanger color1="#FF0000" color2="#00FF00" color3="#0000FF" /></Object>
        <Object name="Page"><Canvas />
            <Object name="Group"><Element /><ScaleUp><scaleOpacityList>
                <ScaleOpacityData targetObject="Slow" duration="2" /><ScaleOpacityData targetObject="Quick" endScale="3" /><ScaleOpacityData />
            </scaleOpacityList></ScaleUp>
                <Object name="Slow"><Element anchoredPosition="50 0" /><ImageView /></Object><Object name="Quick"><Element /></Object></Object>
            <Object name="Held"><Element anchoredPosition="0 300" size="200 200" /><ButtonClickToggle targetObject="Light" /><TouchArea />
                <Object name="Light" active="false" /></Object></Object>
        """);

    private readonly Play play = new("Lively");

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void What_floats_comes_back_to_its_place_of_rest()
    {
        var floating = Find.First<IdleFloating>()!;
        floating.Activate();
        play.Run(0.1f);
        Assert.Equal(new Vector2(1, 12), floating.Position);
        floating.Activate();
        play.Run(0.1f);
        floating.Deactivate();
        Assert.Equal(new Vector2(1, 12), floating.Position);
    }

    [Fact]
    public void A_star_sparkles_and_floats_only_in_its_state()
    {
        var (star, dust) = (Find.Named("Sparkling")!, Find.Named("Dust")!.Need<ParticleSystem>());
        play.Run(0.3f);
        Assert.True(dust.IsPlaying);
        Assert.NotEqual(Vector2.Zero, star.Position);
        play.Run(1);
        Assert.False(dust.IsPlaying);
        Assert.Equal(Vector2.Zero, star.Position);
    }

    [Fact]
    public void Chance_decides_what_follows_a_state()
    {
        var states = Find.Named("Chancy")!.Need<Animator>();
        var seen = new HashSet<string>();
        for (var i = 0; i < 12; i++)
        {
            states.Play("First", 0);
            play.Run(0.7f);
            seen.Add(states.State.Name);
        }
        Assert.Equal(["Down", "Up"], seen.Order());
    }

    [Fact]
    public void A_hidden_animation_goes_on_where_it_was()
    {
        var states = Find.Named("Resuming")!.Need<Animator>();
        states.Play("Round", 2.4f);
        states.Set("Tired", true);
        states.Set("Speed", 4);
        for (var round = 0; round < 2; round++)
        {
            states.Object.ActiveSelf = false;
            play.Run(0.5f);
            states.Object.ActiveSelf = true;
            Assert.True(states.Is("Tired"));
            Assert.Equal(4, states.Number("Speed"));
            play.Run(0.03f);
            Assert.Equal("Round", states.State.Name);
            Assert.Equal(2.42f, states.State.Progress, 0.06f);
        }
    }

    [Fact]
    public void A_figure_goes_through_its_three_colours()
    {
        var figure = Find.Named("Coloured")!.Need<Puppet>();
        foreach (var expected in new Color[] { new(1, 0, 0), new(0, 1, 0), new(0, 0, 1), new(1, 0, 0) })
        {
            Assert.Equal(expected, figure.Tint);
            play.Run(2);
        }
    }

    [Fact]
    public void Things_grow_and_appear_each_in_its_own_time_and_so_do_their_copies()
    {
        play.Run(3);
        var copy = Find.Named("Group")!.Copy(Find.Named("Page"));
        play.Run(1);
        var slow = copy.Child("Slow")!;
        Assert.Equal(0.5f, slow.LocalScale.X, 0.02f);
        Assert.Equal(0.5f, slow.Need<ImageView>().Alpha, 0.02f);
        Assert.Equal(Vector2.Zero, slow.Need<Element>().AnchoredPosition);
        Assert.Equal(new Vector2(3), copy.Child("Quick")!.LocalScale);
        Assert.Equal(Vector2.One, Find.Named("Group")!.Child("Slow")!.LocalScale);
    }

    [Fact]
    public void What_is_held_shows_its_light_follows_sideways_and_springs_back()
    {
        var held = Find.Named("Held")!;
        var place = held.Position;
        var finger = play.Press(place);
        Assert.True(Find.Named("Light")!.IsActive);
        play.Move(finger, place + new Vector2(2, 1));
        Assert.Equal(place.X + 2, held.Position.X, 0.001);
        Assert.Equal(place.Y, held.Position.Y, 0.001);
        play.Release(finger, place + new Vector2(2, 1));
        Assert.Equal(place, held.Position);
        Assert.False(held.Child("Light")!.IsActive);
    }

    [Fact]
    public void It_is_gone_when_the_man_gets_it()
    {
        var held = Find.Named("Held")!;
        (held.Add<CircleCollider>().Radius, held.Need<CircleCollider>().IsTrigger) = (60, true);
        var man = new SceneObject("Runner") { Tag = "man", Position = held.Position };
        man.Add<Body>();
        man.Add<CircleCollider>().Radius = 0.5f;
        play.Run(0.1f);
        Assert.False(held.Exists());
    }
}
