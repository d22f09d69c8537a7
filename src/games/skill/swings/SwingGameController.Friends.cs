namespace Velundra.Games.Skill.Swings;

/// <summary>Whoever comes out of the sand pushes Zumi's swing; in the end all fly round the moon.</summary>
public sealed partial class SwingGameController
{
    /// <summary>How far Zumi swings after each answer, in degrees.</summary>
    private static readonly float[] Heights = [30, 55, 80];

    /// <summary>Whoever comes out of the sand, as a template, and where they stay.</summary>
    public SceneObject friend = null!;
    public List<SceneObject> friendPlaces = [];

    public Swing moonSwing = null!;
    public SpriteRenderer moon = null!;
    public Picture? moonAwake;

    /// <summary>From the third play on it flies off Zumi's head into the sand.</summary>
    public Carried cap = null!;
    public DropPlace head = null!;

    public SoundClip? pushing;
    public SoundClip? capLost;
    public SoundClip? whoosh;
    public SoundClip? surprise;
    public ParticleSystem? splash;
    public ParticleSystem? trail;

    private readonly List<SceneObject> friends = [];

    private bool isPushed;

    /// <summary>A tap on whoever came out of the sand, or on Zumi himself: his swing goes higher.</summary>
    public void Push() => isPushed = true;

    protected override float Finale()
    {
        Run(FlyRoundTheMoon());
        return 7.5f;
    }

    /// <summary>Somebody made of sand gets up and is strong.</summary>
    private IEnumerator<Wait> Wake(ShapeOnClick piece)
    {
        yield return Wait.Seconds(0.25f);
        splash?.Play();
        print.Picture = null;
        piece.Object.ActiveSelf = false;
        var one = friend.Copy<SpriteRenderer>(Object, trspown.Position);
        one.Picture = piece.friend;
        one.Object.ScaleTo(1.15f, 0.6f).From(new Vector2(0.5f, 0)).Ease(Ease.OutElastic);
        friends.Add(one.Object);
        audioSource1?.Play(piece.friendVoice);
        isPushed = false;
        Hint?.Show(one.Object, () => pushing);
        winzumy.SayWhenQuiet(pushing, () => isPushed || round > 0);
        yield return Wait.Until(() => isPushed);
        Hint?.PauseTutorial();
        GameSounds.Effects?.PlayOneShot(whoosh);
        one.Object.JumpTo(one.Position, 0.7f, 0.5f);
        moonSwing.Push(Heights[round]);
        yield return Wait.Seconds(0.8f);
        if (round == 0 && Plays.Bring(3))
        {
            yield return Run(LoseCap());
        }
        isStrong = true;
    }

    /// <summary>So high that the cap stays behind: the child brings it back.</summary>
    private IEnumerator<Wait> LoseCap()
    {
        var sand = cap.Position;
        cap.Object.ActiveSelf = head.Object.ActiveSelf = true;
        cap.Position = head.Position;
        yield return cap.Object.JumpTo(sand, 1.5f, 0.8f);
        winzumy.SayWhenQuiet(capLost, () => cap.IsAtHome);
        Hint?.ResetValues();
        Hint?.Point(cap.Object, head.Object, () => capLost);
        yield return Wait.Until(() => cap.IsAtHome);
        cap.Object.SetParent(head.Object);
        zumi?.Clap();
        yield return Wait.Seconds(0.6f);
        head.Enabled = false;
    }

    private IEnumerator<Wait> FlyRoundTheMoon()
    {
        RemoveShapes();
        moon.Picture = moonAwake;
        moon.Object.Hop(0.12f);
        trail?.Play();
        GameSounds.Effects?.PlayOneShot(whoosh);
        var flight = Run(moonSwing.GoRound(3, 4.2f));
        yield return Wait.Seconds(0.7f);
        foreach (var one in friends)
        {
            one.JumpTo(friendPlaces[friends.IndexOf(one)].Position, 0.6f, 4, 8);
        }
        if (Plays.Bring(5))
        {
            Run(ComeAlong());
        }
        yield return flight;
        trail?.Stop();
        zumi?.Cheer();
        winzumy.SayWhenQuiet(surprise);
    }

    /// <summary>Everybody made of sand flies round the moon, too, one behind the other.</summary>
    private IEnumerator<Wait> ComeAlong()
    {
        var centre = moonSwing.Position;
        for (var time = 0f; time < 4.6f; time += Clock.Delta)
        {
            for (var i = 0; i < friends.Count; i++)
            {
                var way = time * 4.2f + i * MathF.Tau / friends.Count;
                var there = centre + new Vector2(MathF.Cos(way), MathF.Sin(way)) * 2.5f;
                friends[i].Position = Vector2.Lerp(friends[i].Position, there, FrameConsistentSmoothnes.Smoothness(5));
                friends[i].LocalAngle = way * 180 / MathF.PI;
            }
            yield return Wait.Frame;
        }
    }
}
