namespace Velundra.Games.Daily.Balloon;

/// <summary>Who lives on the branches of the cypress, one storey above the other. In the end all wave the child's balloons.</summary>
public sealed class Dwellers : Component
{
    private const float Storey = 6;

    public SceneObject branch = null!;

    /// <summary>From below; the later ones take the lower branches from the second play on.</summary>
    public Picture[] pictures = [];

    public SoundClip[] greetings = [];

    /// <summary>How many live here in the first play.</summary>
    public int firstOnes = 5;

    /// <summary>Above the top, from the fifth play on.</summary>
    public SceneObject? stars;
    public SoundClip? starsVoice;

    private readonly List<(SceneObject Branch, SoundClip? Greeting)> floors = [];

    public SoundClip? Greeting(int floor) =>
        floor > firstOnes ? null : floor == firstOnes && stars?.ActiveSelf == true ? starsVoice : floors.ElementAtOrDefault(floor - 1).Greeting;

    /// <summary>Those who live nearest to where the balloons have come, if they have come to anybody.</summary>
    public SceneObject? Hosts(int floor) => Who(Math.Min(floor, floors.Count));

    private SceneObject? Who(int floor) => floors.ElementAtOrDefault(floor - 1).Branch?.Child("Who");

    /// <summary>The airship has come to them.</summary>
    public void Welcome(int floor)
    {
        if (Who(floor) is { } who)
        {
            who.JumpLocalTo(who.LocalPosition, 0.7f, 0.9f, 2);
        }
    }

    /// <summary>Everybody up to there gets a balloon of the child's colours.</summary>
    public void Wave(IReadOnlyList<Picture?> balloons)
    {
        for (var floor = 1; floor <= Math.Min(balloons.Count, floors.Count); floor++)
        {
            var gift = floors[floor - 1].Branch.Child("Gift")!;
            gift.Need<SpriteRenderer>().Picture = balloons[floor - 1];
            gift.ActiveSelf = true;
            gift.PunchScale(0.3f, 0.7f, 4);
            Welcome(floor);
        }
    }

    public void TakeBack()
    {
        foreach (var (one, _) in floors)
        {
            one.Child("Gift")!.ActiveSelf = false;
        }
    }

    protected override void OnStart()
    {
        var who = Enumerable.Range(0, firstOnes).ToList();
        if (Plays.Bring(2))
        {
            var others = Deck.Draw("BalloonGame.dwellers", [.. Enumerable.Range(firstOnes, pictures.Length - firstOnes)], 3);
            who = [others[0], others[1], others[2], .. who.Skip(3)];
        }
        stars?.ActiveSelf = Plays.Bring(5);
        for (var floor = 1; floor <= who.Count; floor++)
        {
            var side = floor % 2 == 0 ? -1 : 1;
            var one = branch.Copy(Object, new Vector2(side * 5.4f, floor * Storey - 1.1f));
            one.Child("Who")!.Need<SpriteRenderer>().Picture = pictures[who[floor - 1]];
            floors.Add((one, greetings.ElementAtOrDefault(who[floor - 1])));
        }
    }
}
