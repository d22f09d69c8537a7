namespace Velundra.Games.Cooking.DiningTable;

/// <summary>
/// A course that is eaten: what the child chose lands on the plate, and the child feeds Zumi with it, bite by bite, until the
/// plate is empty.
/// </summary>
public abstract class EatingRound : ServingRound
{
    /// <summary>How often he is fed until the plate is empty.</summary>
    private const int Bites = 2;
    private const float LongestBite = 2;
    private static readonly Vector2 BesidePlate = new(1.35f, 0.75f);

    /// <summary>What lies on the plate. Fruit is given to him as it is.</summary>
    public Feedable served = null!;

    public SoundClip[] tasteVoices = [];
    public ParticleSystem? crumbs;
    public SoundClip? landing;
    public SoundClip? biting;

    protected ServedFood? SelectedFood { get; private set; }

    /// <summary>Bites that are left.</summary>
    [NotInScene]
    public int Left { get; private set; }

    /// <summary>Food has been put on the plate.</summary>
    public void Serve(ServedFood food)
    {
        if (Select(food))
        {
            SelectedFood = food;
            Served();
        }
    }

    /// <summary>He has it in his mouth. There is less of it now.</summary>
    public void RemoveFoodFromSpoon()
    {
        if (Left == 0 || SelectedFood is null)
        {
            return;
        }
        Left--;
        Tool?.bite?.Picture = null;
        Tool?.GoHome();
        GameSounds.Effects?.PlayOneShot(biting);
        crumbs?.Colors = [SelectedFood.color];
        crumbs?.Play();
        if (Left > 0)
        {
            served.Need<SpriteRenderer>().Picture = SelectedFood.halfSprite;
            served.Object.Hop();
        }
        else
        {
            served.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => served.Object.ActiveSelf = false);
        }
    }

    /// <summary>What he is fed with; nothing where he eats it out of the hand.</summary>
    private DraggableItem? Tool => SelectedFood?.EatenWith is { } type ? gameManager.Laid(type) : null;

    protected IEnumerator<Wait> EatFood()
    {
        yield return Run(Choose());
        yield return Run(DropFoodIntoDish());
        var onPlate = served.Need<Handle>();
        for (Left = Bites; Left > 0;)
        {
            if (Tool is { } tool)
            {
                tool.bite?.Picture = SelectedFood!.bite;
                onPlate.of = tool.Object;
                yield return Run(Give(tool, serving.Position + BesidePlate, -24));
                onPlate.of = null;
            }
            else
            {
                yield return Run(Give(served, serving.Position + new Vector2(0, 0.5f), 0));
            }
            var before = Left;
            zumiAnimator.Trigger(SelectedFood!.Way);
            yield return Wait.Until(() => Left < before, LongestBite, "a bite");
            if (Left == before)
            {
                RemoveFoodFromSpoon();
            }
            yield return Wait.Seconds(0.5f);
            GameSounds.Narrator.Remark(Left > 0 ? tasteVoices : ThanksVoices);
            yield return Wait.Seconds(0.4f);
        }
        yield return ReturnCartsToStart();
    }

    /// <summary>From its own plate onto the one that the child has laid.</summary>
    private IEnumerator<Wait> DropFoodIntoDish()
    {
        var food = SelectedFood!;
        served.Position = food.Position;
        served.Object.ActiveSelf = true;
        served.Need<SpriteRenderer>().Picture = food.whole;
        served.Object.LocalScale = food.Object.LocalScale;
        food.Object.ScaleTo(0, 0.2f).Then(() => food.Object.ActiveSelf = false);
        served.Rest(serving.Position, 0);
        yield return served.Object.ScaleTo(1, 0.36f).Ease(Ease.OutCubic);
        GameSounds.Effects?.PlayOneShot(landing);
        yield return served.Object.PunchScale(new Vector2(0.08f, -0.08f), 0.35f, 3);
    }
}
