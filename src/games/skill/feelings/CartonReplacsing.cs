namespace Velundra.Games.Skill.Feelings;

/// <summary>The puppets' box: a card goes into its slot, and a puppet comes up who feels like that.</summary>
public sealed class CartonReplacsing : Component
{
    private const float Gathered = 0.2f;

    /// <summary>So long she tries what isn't looked for, and so much longer what comes after that.</summary>
    private const float Trying = 2.8f, TryingMore = 1;

    /// <summary>Even who only guesses gets to the end.</summary>
    private const int MostMore = 3;

    /// <summary>The star of the theatre, and who else comes up in the end.</summary>
    public Person puppet = null!;
    public List<Person> others = [];

    /// <summary>What the feeling is about, beside her.</summary>
    public SpriteRenderer about = null!;

    /// <summary>Their places are their outer edges.</summary>
    public List<SceneObject> curtains = [];

    /// <summary>All that the theatre is made of, and its legs.</summary>
    public List<SceneObject> house = [];
    public List<SceneObject> legs = [];

    public SoundClip? rustle;
    public SoundClip? pop;
    public SoundClip? stepping;

    private DraggingEhs? played;
    private Routine? scene;

    /// <summary>What she has tried for the feeling that is looked for.</summary>
    private int tried;
    private bool isOpen;

    /// <summary>She hasn't had her say yet.</summary>
    public bool IsPlaying => scene is { IsDone: false };

    /// <summary>A new feeling is looked for: first she shows it, then only what it is about is there, then she is heard behind the curtain.</summary>
    /// <returns>Seconds until somebody else may speak.</returns>
    public float Await(DraggingEhs card, int stage)
    {
        Stop(scene);
        (played, tried) = (card, 0);
        about.Picture = card.about;
        about.Object.ActiveSelf = stage < 2;
        Draw(stage < 2);
        if (stage == 0)
        {
            puppet.Rest();
            Feel(card);
            puppet.Need<BehindLedge>().ComeUp();
        }
        else
        {
            puppet.Need<BehindLedge>().Duck();
        }
        if (stage < 2)
        {
            return 0;
        }
        puppet.Say(card.says);
        return card.says?.Length ?? 0;
    }

    public void Take(DraggingEhs card)
    {
        card.Need<SpriteRenderer>().Order = 27;
        card.Object.MoveTo(Position + new Vector2(0, 0.2f), 0.2f);
        card.Object.ScaleTo(new Vector2(0.9f, 0.05f), 0.35f).Ease(Ease.InQuad).Then(() => card.Object.ActiveSelf = false);
        Stop(scene);
        scene = Run(Play(card));
    }

    /// <summary>What the child has put in isn't it: she tries how that feels, and finds it funny.</summary>
    public IEnumerator<Wait> Try(DraggingEhs card)
    {
        var (box, right) = (Need<DropPlace>(), played);
        box.IsBusy = true;
        GameSounds.Effects?.PlayOneShot(pop);
        var ledge = puppet.Need<BehindLedge>();
        var wasUp = ledge.isUp;
        Feel(card);
        if (!wasUp && isOpen)
        {
            ledge.ComeUp(0.3f);
        }
        foreach (var one in curtains.Append(puppet.Object))
        {
            one.PunchTurn(4, 1, 6);
        }
        yield return Wait.Seconds(Trying + Math.Min(tried++, MostMore) * TryingMore);
        if (!wasUp)
        {
            ledge.Duck(0.3f);
        }
        else if (right is not null)
        {
            puppet.Rest();
            Feel(right);
        }
        box.IsBusy = false;
    }

    /// <summary>Whoever knocks at the stage hears her once more, wherever she hides.</summary>
    public void SayAgain()
    {
        foreach (var one in curtains.SelectMany(curtain => curtain.Children).Append(puppet.Object))
        {
            one.Hop(0.04f);
        }
        if (played is not null)
        {
            puppet.Need<AudioSource>().Remark(played.says);
        }
    }

    /// <summary>Who breathes deeply doesn't complain any more.</summary>
    public void Calm() => played = null;

    public void Close()
    {
        Calm();
        Draw(false);
        puppet.Need<BehindLedge>().Duck();
    }

    /// <summary>She has calmed down and feels well again.</summary>
    public IEnumerator<Wait> Relax(SoundClip? relief)
    {
        about.Object.ActiveSelf = false;
        puppet.Feel(Feeling.Glad);
        puppet.Rest();
        yield return puppet.Say(relief);
    }

    /// <summary>The theatre itself gets up on its legs and dances, with everybody in it.</summary>
    public IEnumerator<Wait> Dance()
    {
        const float Up = 0.5f;
        foreach (var one in legs)
        {
            one.ActiveSelf = true;
        }
        Move(new Vector2(0, Up), 0.5f);
        yield return Wait.Seconds(0.7f);
        for (var beat = 0; beat < 12; beat++)
        {
            var side = beat % 2 == 0 ? 1 : -1;
            Move(new Vector2(side * (beat == 0 ? 0.12f : 0.24f), 0), 0.34f);
            legs[beat % 2].JumpTo(legs[beat % 2].Position, 0.5f, 0.34f);
            GameSounds.Effects?.PlayOneShot(stepping, 0.6f);
            yield return Wait.Seconds(0.38f);
        }

        void Move(Vector2 way, float seconds)
        {
            foreach (var one in house)
            {
                one.MoveBy(way, seconds).Ease(Ease.OutBack);
            }
        }
    }

    /// <summary>Everybody comes up and bows.</summary>
    public void Bow()
    {
        Draw(true);
        played = null;
        about.Object.ActiveSelf = false;
        foreach (var one in others.Append(puppet))
        {
            one.Feel(Feeling.Glad);
            one.Rest();
            Run(BowTwice(one));
        }
    }

    private IEnumerator<Wait> Play(DraggingEhs card)
    {
        yield return Wait.Seconds(0.35f);
        Draw(true);
        GameSounds.Effects?.PlayOneShot(pop);
        about.Picture = card.about;
        about.Object.ActiveSelf = true;
        about.Object.Hop(0.25f);
        Feel(card);
        yield return puppet.Need<BehindLedge>().ComeUp();
        puppet.Object.PunchTurn(3, 1.4f, 4);
        yield return Speech.Silence();
        if (!Speech.IsEnough)
        {
            yield return puppet.Say(card.says);
        }
    }

    private void Feel(DraggingEhs card)
    {
        puppet.Feel(card.feeling);
        puppet.Do(card.does);
    }

    private void Draw(bool opens)
    {
        if (opens == isOpen)
        {
            return;
        }
        isOpen = opens;
        GameSounds.Effects?.PlayOneShot(rustle);
        foreach (var curtain in curtains)
        {
            var side = MathF.Sign(curtain.LocalScale.X);
            curtain.ScaleTo(new Vector2(side * (opens ? Gathered : 1), 1), 0.6f).Ease(Ease.InOutSine);
        }
    }

    private IEnumerator<Wait> BowTwice(Person one)
    {
        yield return one.Need<BehindLedge>().ComeUp();
        yield return Run(one.Need<BehindLedge>().Bow());
        one.Wave();
    }
}
