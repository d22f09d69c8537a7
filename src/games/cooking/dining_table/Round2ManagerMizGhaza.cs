/*
 * Runs the main dish from the choice to the last bite through the inherited EatFood, then hands
 * its colour to the cleaning round and starts round 3. Beside that, a few public methods show,
 * shorten and hide the strand of pasta.
 */
namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Round 2: the main dish.</summary>
public sealed class Round2ManagerMizGhaza : EatingRound
{
    /// <summary>The play in which the cat is hungry, too.</summary>
    private const int HungryCat = 3;

    public Round3ManagerMizGhaza round3Manager = null!;
    public CatGuest? cat;

    /// <summary>Pasta that hangs out of Zumi's mouth, ever shorter.</summary>
    public SpriteRenderer strand = null!;
    /// <summary>
    /// Needs at least four pictures, since the strand's stages use the indexes 0 to 3.
    /// </summary>
    public Picture[] pastaSprites = [];
    public SoundClip? slurping;

    public void StartRound2() => Start(Serve());

    public void SpawnPasta()
    {
        strand.Object.ActiveSelf = true;
        ShowStrand(0);
    }

    public void ChangePastaSprite2()
    {
        GameSounds.Effects?.PlayOneShot(slurping);
        ShowStrand(1);
    }

    public void ChangePastaSprite3() => ShowStrand(2);

    public void ChangePastaSprite4() => ShowStrand(3);

    public void RemovePasta() => strand.Object.ActiveSelf = false;

    private void ShowStrand(int length) => strand.Picture = pastaSprites[length];

    private IEnumerator<Wait> Serve()
    {
        yield return Run(EatFood());
        // SelectedFood is set by now, because EatFood goes on only after a choice.
        cleaningManager.SpawnRound2Dirt(SelectedFood!.color);
        if (cat is not null && Plays.Bring(HungryCat))
        {
            // Round 3 waits until the cat has finished.
            yield return Run(cat.Eat());
        }
        round3Manager.StartRound3();
    }
}
