namespace Velundra.Games.Cooking.Cake;

/// <summary>The book of flavours. One that isn't wanted jumps out and rolls away.</summary>
public sealed class RecipeBook : Component
{
    /// <summary>By their numbers.</summary>
    public List<CakeType> flavours = [];
    public Zumi zumi = null!;
    public SoundClip? page;
    public SoundClip? boing;

    public IEnumerator<Wait> RollAway(int flavour)
    {
        var one = flavours[flavour].Object;
        GameSounds.Effects?.PlayOneShot(boing);
        one.Need<SpriteRenderer>().Order = 29;
        one.TurnBy(1260, 3.2f);
        yield return one.JumpTo(new Vector2(1.5f, -3.2f), 1.4f, 0.8f);
        GameSounds.Effects?.PlayOneShot(boing);
        yield return one.MoveTo(new Vector2(-5.6f, -3.2f), 1.2f).Ease(Ease.OutSine);
        // Right into Zumi, who jumps over it.
        zumi.Cheer();
        yield return one.MoveTo(new Vector2(-11, -3.2f), 1.2f).Ease(Ease.InSine);
        one.ActiveSelf = false;
    }

    /// <summary>It sinks behind the counter.</summary>
    public void Leave()
    {
        GameSounds.Effects?.PlayOneShot(page);
        Object.MoveBy(new Vector2(0, -11), 0.5f).Ease(Ease.InBack).After(0.5f).Then(() => Object.ActiveSelf = false);
    }
}
