namespace Velundra.Tests.Engine.Core;

public class SceneFileTests
{
    [Theory]
    [InlineData("<Object>\n", "3: Unexpected end of file")]
    [InlineData("<Thing/>", "2: <Thing> stands where")]
    [InlineData("<Object at='x y'/>", "2: \"x\" is not a number")]
    [InlineData("DEEP", "2: Nothing stands so deep")]
    [InlineData("<Object angle=''/>", "2: \"\" is not a number")]
    [InlineData("<Object><Label font='Comic'/></Object>", "2: Font: There is no font Comic")]
    [InlineData("<Object at='0,5 1'/>", "2: \"0,5\" is not a number")]
    [InlineData("<Object><AudioSource volume='0,5'/></Object>", "2: Volume: \"0,5\" is not a number")]
    [InlineData("<Object sprite='fish/none'/>", "2: There is no picture fish/none")]
    [InlineData("<Object>\n<Nonsense/></Object>", "3: There is no component Nonsense")]
    [InlineData("<Object>\n<AudioSorce/></Object>", "3: There is no component AudioSorce, but AudioSource")]
    [InlineData("<Object>\n<AudioSource clip='fish/none'/></Object>", "3: Clip: There is no sound fish/none")]
    [InlineData("<Object>\n<SpriteRenderer colour='red'/></Object>", "3: SpriteRenderer has no colour")]
    [InlineData("<Object>\n<SpriteRenderer><Picture/></SpriteRenderer></Object>", "3: A Picture is named")]
    [InlineData("<Object name='a'>\n<Button click='a.Sing'/></Object>", "3: a has no operation Sing")]
    [InlineData("<Use template='Nobody'/>", "2: There is no template or part Nobody")]
    [InlineData("<Template name='Doll'><Use template='Doll'/></Template>", "2: Doll uses itself")]
    public void AFaultIsToldWithItsFileAndLine(string inside, string problem)
    {
        inside = inside == "DEEP" ? string.Concat(Enumerable.Repeat("<Object>", 20_000).Concat(Enumerable.Repeat("</Object>", 20_000))) : inside;
        using var content = new TestContent([], ("sea/Fish.xml", $"<Scene>\n{inside}{(problem.Contains("end of file") ? "" : "</Scene>")}"));
        using var play = new Play();
        Scenes.Load("Fish");
        play.Run(0.1f);
        Assert.StartsWith($"src/sea/Fish.xml:{problem}", play.TakeErrors()[0]);
    }

    [Fact]
    public void WhatAPartGetsWronglyIsToldWhereItWasWritten()
    {
        using var content = new TestContent(
            [],
            ("sea/Sea.xml", "<Scene>\n<Use template='Ship' horns='none'/>\n<Use template='Ship' horn='none'/></Scene>"),
            ("sea/Ship.xml", "<Part horn=''>\n\n\n<Object><Tappable when='{horn}' click='{horn}.Blow'/></Object></Part>"));
        using var play = new Play();
        Scenes.Load("Sea");
        play.Run(0.1f);
        var told = play.TakeErrors();
        Assert.StartsWith("src/sea/Sea.xml:2: Ship has no horns, but horn", told[0]);
        Assert.StartsWith("src/sea/Sea.xml:3: There is no object none", told[1]);
    }

    [Fact]
    public void AFileThatCannotBeReadLeavesTheChildWhereItIs()
    {
        using var content = new TestContent([], ("sea/Sea.xml", "<Scene><Object name='Boat'/></Scene>"), ("sea/Torn.xml", "<Scene"));
        using var play = new Play("Sea");
        Scenes.Load("Torn");
        play.Run(0.1f);
        Assert.Single(play.TakeErrors());
        Assert.True(Find.Named("Boat").Exists());
        play.Open("Sea");
    }

    [Fact]
    public void WhatASceneDestroysIsTheWholeThing()
    {
        using var content = new TestContent(
            [], ("sea/Sea.xml", "<Scene><Object name='Bubble'><AudioSource/><Button click='Bubble.Destroy'/></Object></Scene>"));
        using var play = new Play("Sea");
        Find.Named<Button>("Bubble")!.Push();
        Assert.Null(Find.Named("Bubble"));
    }

    [Fact]
    public void ComponentsOfOneKindStayApartAndFurtherValuesGoToTheFirst()
    {
        using var content = new TestContent(
            [],
            ("sea/Sea.xml", """
                <Scene>
                  <Template name="Buoy"><CircleCollider radius="1" /><CircleCollider radius="2" /></Template>
                  <Use template="Buoy"><CircleCollider radius="3" /></Use>
                  <Use template="Ship"><CircleCollider radius="3" /></Use>
                </Scene>
                """),
            ("sea/Ship.xml", "<Part><Object name='Ship'><CircleCollider radius='1'/><CircleCollider radius='2'/></Object></Part>"));
        using var play = new Play("Sea");
        foreach (var name in new[] { "Buoy", "Ship" })
        {
            Assert.Equal([3, 2], Find.Named(name)!.GetAll<CircleCollider>().Select(circle => circle.Radius));
        }
    }
}
