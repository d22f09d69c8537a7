using Velundra.App;

namespace Velundra.Hub;

/// <summary>Zumi at home: says hello, is glad about every star, and shows the next activity when a child hesitates.</summary>
public sealed class HubGuide : Component
{
    private const float Patience = 14;
    private const float Flight = 0.6f;

    private float quietFor;

    public ManagerCategoryOR hub = null!;
    public Zumi zumi = null!;
    public StarProgressUI bar = null!;

    /// <summary>Flies from the activity that was won to its place in the row.</summary>
    public SceneObject star = null!;
    public ParticleSystem? sparkles;

    /// <summary>Shows the child's name where the family has told it.</summary>
    public Label? words;

    public SoundClip[] hellos = [];
    public SoundClip? goodMorning;
    public SoundClip? goodEvening;
    public SoundClip[] hints = [];
    public SoundClip[] starLines = [];
    public SoundClip? almost;
    public SoundClip? five;
    public SoundClip? locked;
    public SoundClip? arrival;

    public void Greet() => Run(SayHello());

    public void BringStar(SceneObject? from) => Run(FlyStar(from));

    /// <summary>What the gift is waiting for.</summary>
    public void ExplainGift()
    {
        quietFor = 0;
        zumi.Point(bar.rewardButton!.Object);
        zumi.Say(locked);
        bar.rewardButton.Object.ShakeTurn(9, 0.5f, 12);
    }

    /// <summary>Zumi likes to be touched.</summary>
    public void Tickle()
    {
        quietFor = 0;
        zumi.Cheer();
        zumi.Say(Chance.Pick(hellos));
    }

    public void OpenWardrobe() => Scenes.Load(bar.targetSceneName);

    protected override void OnCreate()
    {
        var name = Store.Text("ChildName").Trim();
        if (words is not null && name.Length > 0)
        {
            words.Text = $"سلام {name}! چی بازی کنیم؟";
        }
        star.ActiveSelf = false;
        // The new star comes by itself.
        bar.showSavedOnEnable = hub.JustWon is null;
    }

    protected override void OnFrame()
    {
        quietFor = Touches.First is null && !hub.IsBusy ? quietFor + Clock.Delta : 0;
        if (quietFor > Patience)
        {
            quietFor = 0;
            if (hub.NextPost is { } next)
            {
                zumi.Point(next.Object);
                zumi.Say(Chance.Pick(hints));
                next.Object.PunchTurn(6, 0.8f, 3);
            }
            else if (Day.HasFiveStars)
            {
                zumi.Point(bar.rewardButton!.Object);
                zumi.Say(five);
            }
        }
    }

    private IEnumerator<Wait> SayHello()
    {
        yield return Wait.Seconds(0.5f);
        zumi.Wave();
        var hour = Landscape.Hour;
        yield return zumi.Say((hour, Chance.OneIn(2)) switch
        {
            ("morning", true) => goodMorning,
            ("evening", true) => goodEvening,
            _ => Chance.Pick(hellos),
        });
        if (hub.NextPost is { } next && !hub.IsBusy)
        {
            zumi.Point(next.Object);
            zumi.Say(hints.FirstOrDefault());
        }
    }

    private IEnumerator<Wait> FlyStar(SceneObject? from)
    {
        var count = Day.Stars;
        bar.SetStarsImmediately(count - 1);
        var place = bar.stars[Math.Clamp(count, 1, Day.StarsForGift) - 1].Position;
        star.Position = (from?.Get<Signpost>()?.star ?? zumi.Object).Position;
        yield return Wait.Seconds(0.35f);
        star.ActiveSelf = true;
        zumi.LookAt(place, 2);
        star.TurnTo(0, Flight).From(200);
        star.ScaleTo(1, Flight).From(new Vector2(1.7f));
        yield return star.JumpTo(place, 1.4f, Flight);
        star.ActiveSelf = false;
        bar.SetStarsImmediately(count);
        bar.stars[Math.Clamp(count, 1, Day.StarsForGift) - 1].PunchScale(0.5f, 0.7f, 3, 0.6f);
        if (sparkles is not null)
        {
            sparkles.Object.Position = place;
            sparkles.Play();
        }
        Sounds.PlayAt(arrival);
        zumi.Cheer();
        yield return zumi.Say(count switch
        {
            Day.StarsForGift - 1 => almost,
            >= Day.StarsForGift => five,
            _ => Chance.Pick(starLines),
        });
        if (Day.HasFiveStars)
        {
            zumi.Point(bar.rewardButton!.Object);
        }
    }
}
