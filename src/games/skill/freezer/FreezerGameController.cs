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

    /// <summary>Plays when a stage is complete.</summary>
    public ParticleSystem? pe;

    public Penguin? penguin;
    public SceneObject? door;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    private readonly List<SceneObject> onDishes = [];
    private readonly List<freezerFoodScaleUp> onShelves = [];
    private readonly List<Picture> frozen = [];
    private int score;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "PersonalSkill"];

    protected override IReadOnlyList<string> Badges => ["LittleCook"];

    protected override int FirstScenario => 2;

    protected override void OnStart()
    {
        base.OnStart();
        PlayIntro(audioSource1, StartQClip);
        Run(TryPlayAudio(resetInterval));
        PlayStages(Steps, Build, () => score == ToPlace, Leave);
    }

    /// <summary>From the first food that is left to its place.</summary>
    protected override void PointHint()
    {
        foreach (var place in onShelves)
        {
            if (place.Need<DropPlace>() is { IsOpen: true, takes: [var tag] } && onDishes.Find(food => food.Exists() && food.Tag == tag) is { } food)
            {
                Hint?.GetObject(food, place.Object);
                return;
            }
        }
    }

    /// <summary>The door closes, and what the child has put in comes out as lollies.</summary>
    protected override float Finale()
    {
        Run(Freeze());
        return 5.4f;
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
            place.Need<DropPlace>().Taken += Place;
            place.Need<DropPlace>().Refused += _ => penguin?.Shake();
            onShelves.Add(place);
        }
        List<SceneObject> served = [.. foods.Take(ToPlace), Deck.Draw("Freezer.bad", BadFood)];
        served.Shuffle();
        for (var i = 0; i < served.Count; i++)
        {
            var food = served[i].Copy(Dish[i], Dish[i].Position + new Vector2(0, 0.7f));
            food.Need<ComeIn>().delay = 0.2f + i * 0.25f;
            onDishes.Add(food);
            CallLater(() => Land(food), 0.3f + i * 0.25f);
        }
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

    private void Place(Carried food)
    {
        score++;
        frozen.Add(food.Need<SpriteRenderer>().Picture!);
        penguin?.Cheer();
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
        yield return Wait.Seconds(0.6f);
        winzumy.SayWhenQuiet(surprise);
    }
}
