namespace Velundra.Games.Cooking.DiningTable;

/// <summary>A dish in the rack, what sticks to it, and the foam that takes it away.</summary>
public sealed class DishSpritePair
{
    public SceneObject dish = null!;
    public SpriteRenderer dirt = null!;
    public List<Round5Foam> foams = [];
}

/// <summary>Round 5: the child rubs foam onto the dishes with a sponge and rinses it off. Then all of them shine.</summary>
public sealed class Round5ManagerMizGhaza : Component
{
    private const float Finale = 2.6f;

    public List<DishSpritePair> dishes = [];
    public Round5Sponge sponge = null!;
    public Round5Faucet faucet = null!;
    public Zumi? helper;
    public ParticleSystem? foamComplete;
    public ParticleSystem? allFoamComplete;

    public SoundClip[] gameStartVoices = [];
    public SoundClip[] rinseVoices = [];
    public SoundClip? shineVoice;
    public SoundClip? filled;
    public SoundClip? allClean;

    public IEnumerable<Round5Foam> Foams => dishes.SelectMany(dish => dish.foams).Where(foam => foam.Exists());

    public void StartRound5() => Run(Wash());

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
        }
    }

    private IEnumerator<Wait> Wash()
    {
        sponge.Object.ActiveSelf = true;
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw(gameStartVoices), () => Foams.All(foam => foam.IsFoamFilled));
        yield return Run(DoAll(sponge, foam => !foam.IsFoamFilled));
        sponge.FinishSponge();
        GameSounds.Effects?.PlayOneShot(allClean);
        allFoamComplete?.Play();
        helper?.Clap();
        yield return Wait.Seconds(0.4f);
        GameSounds.Narrator.SayWhenQuiet(Deck.Draw(rinseVoices), () => !Foams.Any());
        faucet.EnableFaucet();
        yield return Run(DoAll(faucet, foam => !foam.IsCleaned));
        faucet.FinishFaucet();
        Run(Shine());
        Find.Named<WinHandler>("WinManager")!.OnWin(Finale);
    }

    /// <summary>Shows one foam after the other to whoever waits, until there is nothing left to do for the tool.</summary>
    private IEnumerator<Wait> DoAll(HandTool tool, Func<Round5Foam, bool> isLeft)
    {
        for (var isNew = true; Foams.FirstOrDefault(isLeft) is { } next; isNew = false)
        {
            GameManagerMizGhaza.ShowMove(tool.Object, next.Object, isNew);
            yield return Wait.Until(() => !next.Exists() || !isLeft(next));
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
    }
}
