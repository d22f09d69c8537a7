/*
 * Leads through the categories one after another, as a coroutine that shows cards, waits for a
 * button, hides the cards and moves the index on or back. SelectItem, called by a card, only
 * records the choice and places the thing on the meadow; it doesn't go on by itself. The buttons
 * set step, which is what the coroutine waits for. IsWaiting is true only between the end of Show
 * and the start of hiding, and touches outside that time are ignored.
 */
namespace Velundra.Games.Science.Picnic;

/// <summary>What comes along: for the mat, the shade and the toys one thing each. It stands on the meadow at once, and can be changed until the child goes on.</summary>
public sealed class PicnicCustomizer : Component
{
    private const int Cards = 3;
    private const float CardGap = 2.25f;

    public List<CustomCategory> categories = [];

    /// <summary>A card with the picture of a thing, and the middle of their row.</summary>
    public SceneObject cardTemplate = null!;
    public SceneObject row = null!;
    public SceneObject prevButton = null!;
    public SceneObject nextButton = null!;
    public float navClickDelay = 0.28f;
    public float buttonPopDuration = 0.4f;
    public float buttonPopStagger = 0.1f;
    public float objectPopDuration = 0.45f;
    public ParticleSystem? pa;

    /// <summary>Sparkles about the cards until the first of them is taken.</summary>
    public ParticleSystem? hintParticle;

    /// <summary>What Zumi says when it is chosen.</summary>
    public SoundClip[] chosen = [];

    private readonly List<PicnicCard> cards = [];
    private int currentCategoryIndex;
    /// <summary>
    /// 0 while the child is undecided, then 1 or -1 for the way to go.
    /// </summary>
    private int step;

    /// <summary>The thing that is here to be tapped next; nothing while the cards come and go.</summary>
    public SceneObject? NextTap => !IsWaiting ? null : HasChoice ? nextButton : cards[cards.Count / 2].Object;

    /// <summary>
    /// Needs an index within the list; an empty string stands for no choice yet.
    /// </summary>
    public bool HasChoice => categories[currentCategoryIndex].Choice != "";

    [NotInScene]
    public bool IsWaiting { get; private set; }

    /// <summary>
    /// The name has to be that of a category in the list, otherwise this throws. Gives an empty
    /// string before anything is chosen.
    /// </summary>
    public string Chosen(string category) => categories.Find(other => other.categoryName == category)!.Choice;

    /// <summary>Runs until all is chosen.</summary>
    public IEnumerator<Wait> StartCustomization()
    {
        (prevButton.ActiveSelf, nextButton.ActiveSelf) = (false, false);
        foreach (var category in categories)
        {
            // Drawn once before the loop, so that whoever goes back finds the same cards again.
            category.Offer = Deck.Draw($"Picnic.{category.categoryName}", category.items, Cards);
        }
        while (currentCategoryIndex < categories.Count)
        {
            var category = categories[currentCategoryIndex];
            yield return Run(Show(category));
            // The condition turns true once the question is out of date: the cards are leaving or
            // something is chosen.
            GameSounds.Narrator.SayWhenQuiet(category.ask, () => !IsWaiting || category.Choice != "");
            yield return Wait.Until(() => step != 0);
            IsWaiting = false;
            yield return Wait.Seconds(navClickDelay);
            yield return Run(HideCards());
            currentCategoryIndex += step;
        }
        // The loop ends with the index one past the last category; HasChoice would throw there.
        currentCategoryIndex--;
        pa?.Play();
        yield return Wait.Seconds(0.6f);
    }

    public void OnNextButtonClicked() => Go(1);

    public void OnPrevButtonClicked() => Go(-1);

    /// <param name="item">As it is named.</param>
    public void SelectItem(string item)
    {
        var category = categories[currentCategoryIndex];
        // Taking the same thing again does nothing, so neither its pop nor its name is repeated.
        if (!IsWaiting || item == category.Choice)
        {
            return;
        }
        // Has to be read before the choice is overwritten: only the first choice in a category
        // brings the next button, later ones merely swap the thing.
        var isFirst = category.Choice == "";
        category.Choice = item;
        var thing = category.place;
        thing.Picture = Content.Picture($"picnic/{category.prefix}{item}");
        thing.Object.ActiveSelf = true;
        // Someone who changes their mind quickly may do so while the last pop still runs; two
        // tweens would then fight over the scale.
        thing.Object.StopTweens();
        thing.Object.ScaleTo(1, objectPopDuration).From(Vector2.Zero).Ease(Ease.OutBack);
        thing.Get<Called>()?.voice = Content.Sound($"picnic/{item}");
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/pop"));
        // Out of date as soon as another thing is chosen.
        GameSounds.Narrator.SayWhenQuiet(Content.Sound($"picnic/{item}"), () => category.Choice != item);
        if (isFirst)
        {
            hintParticle?.Stop();
            Hint()?.Succeed();
            Pop(nextButton);
            Find.Named<Zumi>("Zumi")?.Clap();
        }
        else
        {
            Find.Named<Zumi>("Zumi")?.Get<AudioSource>().Remark(chosen);
        }
    }

    private static HandTutorial? Hint() => HandTutorial.Here;

    private void Go(int by)
    {
        // The first tap counts: once step is set, a second one can't turn it round before the
        // coroutine has read it. A step back from the first category is refused. Going on without
        // a choice isn't checked here; that rests on the next button being shown only once there
        // is one.
        if (IsWaiting && step == 0 && currentCategoryIndex + by >= 0)
        {
            step = by;
        }
    }

    private IEnumerator<Wait> Show(CustomCategory category)
    {
        // Cleared before the cards come, otherwise the wait in StartCustomization would end at
        // once with the old step.
        step = 0;
        if (category.Choice == "")
        {
            hintParticle?.Play();
        }
        for (var i = 0; i < category.Offer.Count; i++)
        {
            // Centred on the row: three cards stand at -2.25, 0 and 2.25, two at -1.125 and 1.125.
            var card = cardTemplate.Copy<PicnicCard>(row, row.Position + new Vector2((i - (category.Offer.Count - 1) / 2f) * CardGap, 0));
            card.Show(category.Offer[i], category.prefix);
            cards.Add(card);
            card.Object.ScaleTo(1, buttonPopDuration).From(Vector2.Zero).Ease(Ease.OutBack);
            yield return Wait.Seconds(buttonPopStagger);
        }
        if (currentCategoryIndex > 0)
        {
            Pop(prevButton);
        }
        // On the way back a choice is already there, so going on is possible without choosing
        // again.
        if (category.Choice != "")
        {
            Pop(nextButton);
        }
        IsWaiting = true;
    }

    private IEnumerator<Wait> HideCards()
    {
        hintParticle?.Stop();
        foreach (var button in new[] { prevButton, nextButton })
        {
            button.StopTweens();
            button.ScaleTo(0, 0.2f).Ease(Ease.InBack).Then(() => button.ActiveSelf = false);
        }
        foreach (var card in cards)
        {
            card.Object.ScaleTo(0, 0.22f).Ease(Ease.InBack).Then(() => card.Object.Destroy());
        }
        // The list is emptied while the cards still shrink; each tween holds its own card and
        // destroys it at the end.
        cards.Clear();
        // Longer than the tweens above, so that the buttons are switched off before the next Show
        // pops them up again.
        yield return Wait.Seconds(0.3f);
    }

    private static void Pop(SceneObject button)
    {
        button.StopTweens();
        button.ActiveSelf = true;
        button.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
    }
}
