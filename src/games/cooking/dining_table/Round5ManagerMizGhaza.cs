namespace Velundra.Games.Cooking.DiningTable;

/// <summary>A dish in the rack, what sticks to it, and the foam that takes it away.</summary>
public sealed class DishSpritePair
{
    public SceneObject dish = null!;
    public SpriteRenderer dirt = null!;

    /// <summary>What was in it: 0 the drink, 1 the main dish, 2 the dessert.</summary>
    public int course;
    public List<Round5Foam> foams = [];

    /// <summary>By so much it is larger when it is clean.</summary>
    public float cleanScaleX = 0.07f;
    public float cleanScaleY = 0.07f;
}

/// <summary>
/// Round 5: the child rubs foam onto the dishes with a sponge and rinses it off. Then all of them shine, and one day they
/// float away in soap bubbles.
/// </summary>
public sealed class Round5ManagerMizGhaza : Component
{
    private const float Finale = 2.6f;

    /// <summary>The play in which the bubbles come, and how long they take.</summary>
    private const int Bubbles = 5;
    private const float Floating = 4.4f;

    public List<DishSpritePair> dishes = [];
    public Round5Sponge sponge = null!;
    public Round5Faucet faucet = null!;
    public Zumi? helper;
    public ParticleSystem? foamComplete;
    public ParticleSystem? allFoamComplete;

    public SoundClip[] gameStartVoices = [];
    public SoundClip[] rinseVoices = [];
    public SoundClip? shineVoice;

    /// <summary>Large enough for a dish.</summary>
    public SceneObject? bubble;
    public SoundClip? bubbleVoice;
    public SoundClip? filled;
    public SoundClip? allClean;

    /// <summary>All that has not been rinsed.</summary>
    [NotInScene]
    public List<Round5Foam> Foams { get; } = [];

    /// <param name="eaten">The colour of each course.</param>
    public void StartRound5(IReadOnlyList<Color> eaten)
    {
        foreach (var dish in dishes.Where(dish => dish.course < eaten.Count))
        {
            dish.dirt.Tint = eaten[dish.course];
        }
        Foams.AddRange(dishes.SelectMany(dish => dish.foams));
        Run(StartRound5Sequence());
    }

    /// <summary>The foam nearest to a place, if there is one within reach.</summary>
    /// <param name="place">A place in the world.</param>
    /// <param name="reach">How far it may be.</param>
    /// <param name="isGrowing">Only one that can still grow.</param>
    public Round5Foam? Nearest(Vector2 place, float reach = float.MaxValue, bool isGrowing = false)
    {
        var (nearest, shortest) = ((Round5Foam?)null, reach);
        foreach (var foam in Foams)
        {
            var distance = Vector2.Distance(foam.Position, place);
            if (distance < shortest && !(isGrowing && foam.IsFoamFilled))
            {
                (nearest, shortest) = (foam, distance);
            }
        }
        return nearest;
    }

    public void FoamRinsed(Round5Foam foam) => Foams.Remove(foam);

    /// <summary>A foam has its full size: nothing sticks to this dish any more.</summary>
    public void FoamReachedFullSize(Round5Foam foam)
    {
        GameSounds.Effects?.PlayOneShot(filled);
        foamComplete?.Position = foam.Position;
        foamComplete?.Play();
        var dish = dishes.Find(dish => dish.foams.Contains(foam))!;
        if (dish.foams.TrueForAll(one => one.IsFoamFilled))
        {
            dish.dirt.FadeTo(0, 0.3f);
            dish.dish.ScaleTo(dish.dish.LocalScale + new Vector2(dish.cleanScaleX, dish.cleanScaleY), 0.3f).Ease(Ease.OutBack);
        }
    }

    private IEnumerator<Wait> StartRound5Sequence()
    {
        sponge.Object.ActiveSelf = true;
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw(gameStartVoices), () => Foams.TrueForAll(foam => foam.IsFoamFilled));
        yield return Run(DoAll(sponge, gameStartVoices, () => Foams.Find(foam => !foam.IsFoamFilled)));
        sponge.FinishSponge();
        GameSounds.Effects?.PlayOneShot(allClean);
        allFoamComplete?.Play();
        helper?.Clap();
        yield return Wait.Seconds(0.4f);
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw(rinseVoices), () => Foams.Count == 0);
        faucet.EnableFaucet();
        dishes.ForEach(dish => dish.dish.Need<Handle>().of = faucet.Object);
        yield return Run(DoAll(faucet, rinseVoices, () => Foams.FirstOrDefault()));
        faucet.GoHome();
        dishes.ForEach(dish => dish.dish.Need<Handle>().of = null);
        Run(Shine());
        Find.Named<WinHandler>("WinManager")!.OnWin(Plays.Bring(Bubbles) ? Finale + Floating : Finale);
    }

    /// <summary>Shows one foam after the other to whoever waits, until there is nothing left to do for the tool.</summary>
    private static IEnumerator<Wait> DoAll(HandTool tool, SoundClip[] asks, Func<Round5Foam?> next)
    {
        for (var isNew = true; next() is { } foam; isNew = false)
        {
            GameManagerMizGhaza.ShowMove(tool.Object, foam.Object, asks, isNew);
            yield return Wait.Until(() => next() != foam);
        }
        GameManagerMizGhaza.ShowNoMove();
    }

    /// <summary>One dish after the other hops and rings, each a little higher.</summary>
    private IEnumerator<Wait> Shine()
    {
        GameSounds.Narrator.SayWhenQuiet(shineVoice);
        helper?.Cheer();
        foreach (var dish in dishes)
        {
            GameSounds.Effects?.PlayOneShot(allClean);
            foamComplete?.Position = dish.dish.Position;
            foamComplete?.Play();
            dish.dish.Hop(0.16f);
            yield return Wait.Seconds(0.35f);
        }
        allFoamComplete?.Play();
        if (bubble is not null && helper is not null && Plays.Bring(Bubbles))
        {
            Float(bubble, helper);
        }
    }

    /// <summary>Each in its own bubble, and Zumi in the largest.</summary>
    private void Float(SceneObject template, Zumi guest)
    {
        GameSounds.Narrator.SayWhenQuiet(bubbleVoice);
        SceneObject[] floating = [guest.Object, .. dishes.Select(dish => dish.dish)];
        for (var i = 0; i < floating.Length; i++)
        {
            var thing = floating[i];
            var isGuest = i == 0;
            var skin = template.Copy(thing, thing.Position + new Vector2(0, isGuest ? 2.1f : 0));
            var full = skin.LocalScale * (isGuest ? 1.5f : 0.85f);
            skin.ScaleTo(full, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
            thing.MoveBy(new Vector2(isGuest ? -1.2f : 0.3f, 1.3f + i % 2 * 0.8f), Floating).Ease(Ease.InOutSine).After(0.3f + i * 0.2f);
            thing.TurnTo(6, 1.1f).From(-6).Ease(Ease.InOutSine).BackAndForth(4);
        }
        guest.Cheer();
    }
}
