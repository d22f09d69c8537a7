namespace Velundra.Hub;

/// <summary>A place where there is something to do, and how Zumi invites the child there.</summary>
public sealed class HubInvitation
{
    public SceneObject? thing;
    public SoundClip? line;
}

/// <summary>Zumi at home: says hello, is glad about every star, and shows the next activity when a child hesitates.</summary>
public sealed class HubGuide : Component
{
    private const float HandComes = 1.5f;

    /// <summary>Time to open the gift that was just earned, when the day's play is over.</summary>
    private const float GiftWaits = 10;

    private readonly Patience patience = new(9);
    private SceneObject? shown;
    private bool saysHello;

    public HubManager hub = null!;
    public Zumi zumi = null!;
    public StarProgressUI bar = null!;

    /// <summary>A star to copy: it flies from the activity that was won to its place in the row, or into the jar.</summary>
    public StarRewardController star = null!;
    public StarContainer jar = null!;
    public ParticleSystem? sparkles;

    /// <summary>Greets the child by name where the family has told it.</summary>
    public SceneObject? bubble;

    public SoundClip? welcome;
    public SoundClip[] hellos = [];
    public SoundClip[] tickles = [];
    public SoundClip? goodMorning;
    public SoundClip? goodEvening;
    public SoundClip[] hints = [];

    /// <summary>Where there is more to do when everything on the path is won.</summary>
    public List<HubInvitation> invitations = [];

    /// <summary>The last one speaks of another star: it isn't for the first.</summary>
    public SoundClip[] starLines = [];
    public SoundClip? almost;
    public SoundClip? five;

    /// <summary>A gift from another day still waits.</summary>
    public SoundClip? kept;
    public SoundClip? all;

    /// <summary>Stars fly to their places.</summary>
    [NotInScene]
    public bool IsCounting { get; private set; }

    /// <summary>The star that the child has brought is in its place.</summary>
    [NotInScene]
    public bool HasCounted { get; private set; }

    private SceneObject Gift => bar.rewardButton!.Object;

    /// <summary>The very first time: the words are the hub's, the gestures his.</summary>
    public void Introduce(SoundClip words) => Run(Wave(words));

    /// <summary>The same with his own words.</summary>
    public void Introduce()
    {
        zumi.Say(welcome);
        Introduce(welcome!);
    }

    /// <summary>Says hello; what is left of yesterday's stars moves into the jar.</summary>
    public void Greet()
    {
        Run(SayHello());
        // Some of them may be spent.
        PourStars(Math.Clamp(Store.Int(ReturnProtocol.Coins) - Day.StarsInRow, 0, Day.TakeLeftStars()));
    }

    public Routine BringStar(SceneObject? from)
    {
        Day.TakeLeftStars();
        // The new star comes by itself.
        bar.showSavedOnEnable = false;
        jar.Elsewhere = Math.Min(Day.Stars, Day.STARS_REQUIRED_FOR_GIFT + 1);
        return Run(FlyStar(from));
    }

    /// <summary>The stars of a row that is done with fly into the jar, one after the other.</summary>
    public void PourStars(int count)
    {
        jar.Elsewhere = Day.StarsInRow + count;
        if (count > 0)
        {
            bar.showSavedOnEnable = false;
            Run(Pour(count));
        }
    }

    /// <summary>No gift is left; the stars of the row are the child's all the same.</summary>
    public void CelebrateAllGifts(int stars)
    {
        zumi.Cheer();
        zumi.Say(all);
        PourStars(stars);
    }

    /// <summary>For whoever touches the words; what is being said comes to its end.</summary>
    public void AskAgain()
    {
        if (Sounds.Said is null)
        {
            Remind();
        }
    }

    /// <summary>What to do now: a gift that waits comes before another game, and after the path there is more elsewhere.</summary>
    public void Remind()
    {
        if (hub.ShowsGift)
        {
            zumi.Say(Day.HasFiveStars ? five : kept);
            PointAtGift();
        }
        else if (hub.NextPost is { } next)
        {
            zumi.Say(Deck.Draw(hints));
            PointAtNext(next.Object);
        }
        else if (invitations.FindAll(one => one.thing is { IsActive: true }) is { Count: > 0 } open)
        {
            var invitation = Deck.Draw("Hub.invitations", open);
            zumi.Say(invitation.line);
            PointAtNext(invitation.thing!);
        }
    }

    /// <summary>Zumi likes to be touched.</summary>
    public void Tickle()
    {
        Chance.Pick<Action>([zumi.Cheer, zumi.Clap, zumi.Wonder])();
        zumi.Giggle(tickles);
    }

    /// <summary>His house stands in the land behind the path.</summary>
    public void OpenHouse()
    {
        if (!hub.IsBusy)
        {
            Scenes.Load("Home");
        }
    }

    protected override void OnCreate()
    {
        var name = ChildProfile.FirstName;
        if (name.Length > 0 && bubble?.GetBelow<Label>().FirstOrDefault() is { } words)
        {
            words.Markup = false;
            words.Text = $"سلام {name}! چی\u00a0بازی\u00a0کنیم؟"; // the question stays on one line
        }
        star.Object.ActiveSelf = false;
    }

    /// <summary>The hub has begun the day by now.</summary>
    protected override void OnStart() => (jar.Elsewhere, saysHello) = (Day.StarsInRow, Hello.IsDue("Hub"));

    protected override void OnFrame()
    {
        if (hub.IsBusy)
        {
            HandTutorial.Here?.PauseTutorial();
        }
        if (patience.IsOver(hub.IsBusy))
        {
            Remind();
        }
    }

    private void PointAtGift()
    {
        PointAt(Gift);
        Gift.ShakeTurn(11, 0.7f, 12);
    }

    private void PointAtNext(SceneObject next)
    {
        PointAt(next);
        next.PunchTurn(6, 0.8f, 3);
    }

    /// <summary>Who can't read and doesn't understand yet sees what to do.</summary>
    private void PointAt(SceneObject thing)
    {
        zumi.Point(thing);
        shown = thing;
        CancelCalls(ShowHand);
        CallLater(ShowHand, HandComes);
    }

    private void ShowHand()
    {
        if (!hub.IsBusy && shown is { IsActive: true })
        {
            HandTutorial.Here?.Show(shown);
        }
    }

    private IEnumerator<Wait> Wave(SoundClip words)
    {
        zumi.Wave();
        // The last words tell what to touch.
        yield return Wait.Seconds(words.Length * 0.6f);
        if (hub.NextPost is { } next)
        {
            PointAtNext(next.Object);
        }
    }

    private IEnumerator<Wait> SayHello()
    {
        yield return Wait.Seconds(0.5f);
        if (saysHello)
        {
            zumi.Wave();
            var ofHour = Landscape.Hour switch
            {
                "morning" => goodMorning,
                "evening" => goodEvening,
                _ => null,
            };
            yield return zumi.Say(Deck.Draw(ofHour is null ? hellos : [.. hellos, ofHour]));
        }
        if (!hub.IsBusy)
        {
            Remind();
        }
    }

    private IEnumerator<Wait> FlyStar(SceneObject? from)
    {
        var count = Day.Stars;
        bar.SetStarsImmediately(count - 1);
        bar.Need<StarTargetManager>().isFilled.AsSpan(0, Math.Min(count - 1, Day.STARS_REQUIRED_FOR_GIFT)).Fill(true);
        yield return Wait.Seconds(0.35f);
        var won = star.Object.Copy(at: (from?.Get<Signpost>()?.star ?? zumi.Object).Position).Need<StarRewardController>();
        won.Object.ActiveSelf = true;
        won.PlayReward();
        won.Object.TurnTo(0, won.moveDuration).From(200);
        won.Object.ScaleTo(1, won.moveDuration).From(new Vector2(1.7f));
        zumi.LookAt(won.GoesToJar ? jar.Position : bar.Position, 2);
        won.StartMoveToTarget();
        yield return Wait.Until(() => won.HasLanded, 8, "the star to land");
        if (!won.GoesToJar)
        {
            won.Object.Destroy();
            Land(count);
        }
        zumi.Cheer();
        yield return zumi.Say(count switch
        {
            Day.STARS_REQUIRED_FOR_GIFT - 1 => almost,
            >= Day.STARS_REQUIRED_FOR_GIFT => five,
            _ => Deck.Draw(Store.Int(ReturnProtocol.Coins) > 1 ? starLines : starLines[..^1]),
        });
        if (Day.HasGift)
        {
            PointAtGift();
            yield return Wait.Seconds(PlayTime.IsOver ? GiftWaits : 0);
        }
        HasCounted = true;
    }

    /// <summary>From now on it is one of the row.</summary>
    private void Land(int count)
    {
        bar.SetStarsImmediately(count);
        var place = bar.stars[count - 1];
        place.PunchScale(0.5f, 0.7f, 3, 0.6f);
        if (sparkles is not null)
        {
            sparkles.Object.Position = place.Position;
            sparkles.Play();
        }
    }

    private IEnumerator<Wait> Pour(int count)
    {
        IsCounting = true;
        yield return Wait.Frame;
        bar.SetStarsImmediately(count);
        yield return Wait.Seconds(0.8f);
        jar.ShowContainer();
        yield return Wait.Until(() => jar.IsReady, 5, "the jar");
        jar.OpenLid();
        yield return Wait.Seconds(0.4f);
        for (var left = count; left > 0; left--)
        {
            var one = star.Object.Copy(at: bar.stars[left - 1].Position);
            one.ActiveSelf = true;
            bar.SetStarsImmediately(left - 1);
            one.TurnBy(-300, jar.moveDuration);
            jar.StartMoveToJar(one);
            yield return Wait.Seconds(0.3f);
        }
        jar.StartCloseDelay();
        bar.SetStarsImmediately(Day.Stars);
        jar.HideCountSoon();
        IsCounting = false;
    }
}
