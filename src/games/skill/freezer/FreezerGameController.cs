using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Freezer;

/// <summary>
/// A penguin fills its freezer: three of the four foods on the dishes belong onto the shelves, each where it already
/// stands pale. The fourth has no place there. First the places lie open, then under ice, then only their shadows are left.
/// </summary>
public sealed class FreezerGameController : ClassicSkillGame
{
    private const int Steps = 3;
    private const int ToPlace = 3;

    /// <summary>What comes in with these plays: a chick under the snow, a basket for the fourth food, a sledge.</summary>
    private const int Chick = 2, Party = 3, Sledge = 5;

    public List<SceneObject> GoodFood = [];
    public List<SceneObject> BadFood = [];
    public List<SceneObject> Dish = [];
    public List<SceneObject> FreezerSpot = [];

    /// <summary>What stands at a spot: a place for one food.</summary>
    public SceneObject shelfPlace = null!;

    /// <summary>What each food has become at the end.</summary>
    public SceneObject lolly = null!;

    public SoundClip[] StartQClip = [];
    public SoundClip? WinSound;
    public SoundClip? landing;
    public SoundClip? slam;
    public SoundClip? magic;
    public SoundClip? surprise;

    /// <summary>Lies on the penguin's chick.</summary>
    public RubOff? snow;
    public SoundClip? snowVoice;
    public SoundClip? chickVoice;

    /// <summary>Takes what doesn't belong into a freezer.</summary>
    public DropPlace? basket;
    public SoundClip? basketVoice;

    public SceneObject? sledge;
    public SoundClip? sledgeVoice;

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    public Penguin? penguin;
    public SceneObject? door;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    private readonly List<SceneObject> onDishes = [];
    private readonly List<freezerFoodScaleUp> onShelves = [];
    private readonly List<Picture> frozen = [];
    private Penguin? chick;
    private int score;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "PersonalSkill"];

    protected override IReadOnlyList<string> Badges => ["LittleCook"];

    protected override int FirstScenario => 2;

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, StartQClip);
        Run(TryPlayAudio(resetInterval));
        if (Plays.Bring(Party))
        {
            basket?.Object.ActiveSelf = true;
            basket?.Taken += _ => score++;
            audioSource1.SayWhenQuiet(basketVoice);
        }
        PlayStages(Steps, Build, () => score == onDishes.Count - (HasBasket ? 0 : 1), Leave);
        if (snow is not null && penguin is not null && Plays.Bring(Chick))
        {
            Bury(snow, penguin);
        }
    }

    /// <summary>From the first food that is left to its place.</summary>
    protected override void PointHint()
    {
        if (snow is { Object.IsActive: true, IsDone: false })
        {
            Hint?.GetObject(snow.from, snow.to, () => snowVoice);
            return;
        }
        foreach (var place in onShelves)
        {
            if (place.Get<DropPlace>() is { IsOpen: true, takes: [var tag] } && onDishes.Find(food => food.Exists() && food.Tag == tag) is { } food)
            {
                Hint?.GetObject(food, place.Object);
                return;
            }
        }
        if (HasBasket && onDishes.Find(food => food.Exists() && basket!.Takes(food)) is { } sweet)
        {
            Hint?.GetObject(sweet, basket!.Object, () => basketVoice);
        }
    }

    /// <summary>The door closes, and what the child has put in comes out as lollies.</summary>
    protected override float Finale()
    {
        var rides = Plays.Bring(Sledge);
        if (rides)
        {
            starter?.Expect();
        }
        Run(rides ? Race() : Freeze());
        return rides ? 4.7f : 5.4f;
    }

    private bool HasBasket => basket is { Object.IsActive: true };

    /// <summary>Who brushes the snow away finds the penguin's chick, which is glad with everybody from then on.</summary>
    private void Bury(RubOff cover, Penguin mother)
    {
        chick = mother.Object.Copy<Penguin>(null, cover.Position + new Vector2(0, -0.1f));
        chick.Object.LocalScale = new Vector2(0.42f);
        cover.Object.ActiveSelf = true;
        cover.Begin();
        cover.Done += () =>
        {
            chick.Cheer();
            mother.Cheer();
            winzumy.SayWhenQuiet(chickVoice);
            PointHint();
        };
        winzumy.SayWhenQuiet(snowVoice, () => cover.IsDone || HasBasket);
        PointHint();
    }

    private void Build(int stage)
    {
        score = 0;
        FreezerSpot.Shuffle();
        Dish.Shuffle();
        var foods = Deck.Draw("Freezer.good", GoodFood, ToPlace + 1);
        for (var i = 0; i <= ToPlace; i++)
        {
            var place = shelfPlace.Copy<freezerFoodScaleUp>(FreezerSpot[i], FreezerSpot[i].Position);
            place.Await(foods[i], isFull: i == ToPlace, isShadow: stage == 2, isFrozen: stage > 0);
            onShelves.Add(place);
            if (i < ToPlace)
            {
                place.Need<DropPlace>().Taken += Check;
                place.Need<DropPlace>().Refused += _ => penguin?.Shake();
            }
        }
        var bad = Deck.Draw("Freezer.bad", BadFood);
        basket?.takes = [bad.Tag];
        List<SceneObject> served = [.. foods.Take(ToPlace), bad];
        served.Shuffle();
        for (var i = 0; i < served.Count; i++)
        {
            var food = served[i].Copy(Dish[i], Dish[i].Position + new Vector2(0, 0.7f));
            food.Need<ComeIn>().delay = 0.2f + i * 0.25f;
            onDishes.Add(food);
            CallLater(() => Land(food), 0.3f + i * 0.25f);
        }
        Run(NameAll([.. onDishes]));
        PointHint();
        if (stage == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    private void Land(SceneObject food)
    {
        GameSounds.Effects?.PlayOneShot(landing, 0.6f);
        food.Parent?.GetBelow<ParticleSystem>().FirstOrDefault()?.Play();
    }

    /// <summary>Each says what it is, as soon as the others have spoken; who has it in the hand by then knows it.</summary>
    private IEnumerator<Wait> NameAll(SceneObject[] foods)
    {
        yield return Wait.Seconds(0.4f);
        foreach (var food in foods)
        {
            var home = food.Position;
            yield return Speech.Silence(15);
            if (food.Exists() && food.Position == home && !hasWon)
            {
                food.Hop(0.16f);
                audioSource1?.Play(food.Get<Called>()?.voice);
            }
        }
    }

    private void Check(Carried food)
    {
        score++;
        frozen.Add(food.Need<SpriteRenderer>().Picture!);
        penguin?.Cheer();
        chick?.Cheer();
    }

    private float Leave(int stage)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        CallLater(Remove, 1.2f);
        return 1.6f;
    }

    private void Remove()
    {
        foreach (var thing in onDishes.Concat(onShelves.Select(place => place.Object)).Where(thing => thing.Exists()))
        {
            thing.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => thing.Destroy());
        }
        onDishes.Clear();
        onShelves.Clear();
    }

    /// <summary>All the food on one sledge, once from the right and once, nearer, from the left.</summary>
    private IEnumerator<Wait> Race()
    {
        if (sledge is null || penguin is null || starter is null)
        {
            yield break;
        }
        winzumy.SayWhenQuiet(sledgeVoice);
        Remove();
        sledge.ActiveSelf = true;
        for (var i = 0; i < frozen.Count; i++)
        {
            var (row, column) = (i / 4, i % 4);
            var load = lolly.Copy<SpriteRenderer>(sledge);
            load.Picture = frozen[i];
            load.Object.LocalScale = new Vector2(0.8f);
            load.Object.LocalPosition = new Vector2(-2.3f + column * 0.9f + row * 0.35f, 0.7f + row * 0.8f);
            load.Object.Child("Ice")!.ActiveSelf = false;
        }
        penguin.Object.SetParent(sledge);
        penguin.Object.Need<Animator>().Enabled = false;
        penguin.Object.LocalScale = new Vector2(0.6f);
        penguin.Object.LocalPosition = new Vector2(1.4f, 1.5f);
        var far = Camera.Main.HalfWidth + 6;
        sledge.LocalScale = new Vector2(-0.85f, 0.85f);
        yield return sledge.MoveTo(new Vector2(-1, -3.3f), 0.9f).From(new Vector2(far, -3.3f)).Ease(Ease.OutCubic);
        yield return Run(starter.Await());
        sledge.TurnTo(3, 0.18f).From(-3).Ease(Ease.InOutSine).BackAndForth(28);
        yield return sledge.MoveXTo(-far, 1.5f).Ease(Ease.InQuad);
        GameSounds.Effects?.PlayOneShot(magic);
        sledge.LocalScale = new Vector2(1.2f);
        sledge.Position = new Vector2(-far, -3.6f);
        yield return sledge.MoveXTo(far, 3).Ease(Ease.InOutSine);
    }

    private IEnumerator<Wait> Freeze()
    {
        if (door is not null)
        {
            door.ActiveSelf = true;
            yield return door.MoveXTo(0, 0.45f).Ease(Ease.InQuad);
            GameSounds.Effects?.PlayOneShot(slam);
            Remove();
            yield return Wait.Seconds(0.9f);
            door.MoveXTo(20, 0.5f).Ease(Ease.InQuad);
        }
        GameSounds.Effects?.PlayOneShot(magic);
        for (var i = 0; i < frozen.Count; i++)
        {
            var (row, column) = (i / 5, i % 5);
            var made = lolly.Copy<SpriteRenderer>(Object, new Vector2(-7 + column * 1.66f + row * 0.83f, 2.2f - row * 2.67f));
            made.Picture = frozen[i];
            made.Need<ComeIn>().delay = 0.2f + i * 0.08f;
        }
        penguin?.Skate();
        chick?.CallLater(chick.Skate, 0.4f);
        yield return Wait.Seconds(0.6f);
        winzumy.SayWhenQuiet(surprise);
    }
}
