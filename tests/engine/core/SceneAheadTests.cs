namespace Velundra.Tests.Engine.Core;

public class SceneAheadTests
{
    /// <summary>So many that they take several frames.</summary>
    private static readonly string Crowd = string.Concat(Enumerable.Range(0, 300).Select(i => $"""<Object name="Fish{i}"><Diary /></Object>"""));

    [Fact]
    public void WhatIsBuiltAheadIsThereForNobodyUntilItsSceneOpens()
    {
        using var content = new TestContent([], ("pool/Pool.xml", """<Scene><Object name="Duck" /></Scene>"""), ("sea/Sea.xml", $"""
            <Scene>
              <Object name="Boat" active="no"><Rower friend="Fish299" /></Object>
              {Crowd}
            </Scene>
            """));
        using var play = new Play("Pool");
        Diary.Read();

        Scenes.Expect("Sea");
        play.Run(0.5f);
        Assert.Equal("Pool", Scenes.Active.Name);
        Assert.Empty(Find.All<Component>(inactive: true));
        Assert.Empty(Diary.Read());

        Scenes.Load("Sea");
        play.Run(0.1f);
        Assert.Null(Find.Named("Duck"));
        Assert.Equal("Fish299", Find.First<Rower>(inactive: true)!.friend.Name);
        Assert.Equal(Enumerable.Range(0, 300).Select(i => $"Fish{i}"), Find.All<Diary>().Select(diary => diary.Object.Name));
        Assert.Equal(["create Fish0", "enable Fish0", "create Fish1"], Diary.Read().Take(3));
    }

    [Fact]
    public void TheChildPlaysOnUntilTheNextSceneIsWhole()
    {
        using var content = new TestContent([], ("pool/Pool.xml", """<Scene><Object name="Duck" /></Scene>"""), ("sea/Sea.xml", $"<Scene>{Crowd}</Scene>"));
        using var play = new Play("Pool");

        Scenes.Load("Sea");
        play.Run(1 / 60f);
        Assert.True(Find.Named("Duck").Exists());
        Assert.Empty(Find.All<Diary>());
        play.Run(0.1f);
        Assert.Equal(300, Find.All<Diary>().Count);

        // Another scene was expected than the one that comes.
        Scenes.Expect("Pool");
        play.Run(1 / 60f);
        Scenes.Load("Sea");
        play.Run(0.1f);
        Assert.Equal(300, Find.All<Diary>().Count);
        Diary.Read();
    }

    /// <summary>Else a test would take longer on a busy machine.</summary>
    [Theory]
    [InlineData(true, "Pool")]
    [InlineData(false, "Sea")]
    public void OnlyWhereThereIsAWindowItWaitsForPictures(bool isSeen, string expected)
    {
        using var content = new TestContent([], ("pool/Pool.xml", "<Scene />"), ("sea/Sea.xml", "<Scene />"));
        using var play = new Play("Pool");
        Pictures.AreShown = isSeen;
        Pictures.CountAhead(1);
        try
        {
            Scenes.Load("Sea");
            play.Run(0.1f);
            Assert.Equal(expected, Scenes.Active.Name);
        }
        finally
        {
            Pictures.CountAhead(-1);
            Pictures.AreShown = false;
        }
    }

    [Fact]
    public void AFaultInTheNextSceneLetsTheChildPlayOn()
    {
        using var content = new TestContent([], ("pool/Pool.xml", """<Scene><Object name="Duck" /></Scene>"""), ("sea/Sea.xml", """
            <Scene><Object name="Rock"><Wreck /></Object></Scene>
            """));
        using var play = new Play("Pool");

        Scenes.Expect("Sea");
        play.Run(0.2f);

        Assert.True(Find.Named("Duck").Exists());
        Assert.Equal("Pool", Scenes.Active.Name);
    }

    private sealed class Rower : Component
    {
        public SceneObject friend = null!;
    }

    private sealed class Wreck : Component
    {
        public Wreck() => throw new InvalidOperationException("It was built badly");
    }
}
