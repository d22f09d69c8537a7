namespace Velundra.Games.Cooking.Jelly;

/// <summary>Step 4: the lid comes off, the jelly wobbles, Zumi tastes it, and a photo keeps it.</summary>
public sealed partial class JellyGame_TaskManager
{
    /// <summary>So many seconds Zumi waits for his bite; after that it is time for the photo.</summary>
    private const float Hungry = 12;
    private const int Jumps = 4;

    /// <summary>A stand, the jelly itself, its lid.</summary>
    public SceneObject? jelly;
    public Picture[] jellySprites = [];

    /// <summary>The jelly's colour over the pieces in it.</summary>
    public SpriteRenderer? shine;

    /// <summary>A place for a piece in the jelly.</summary>
    public SceneObject? jellyPoint;

    /// <summary>What light falls through the jelly, in each colour.</summary>
    public SpriteRenderer? plateLight;
    public Color[] lights = [];

    public string[] allTitles = [];

    /// <summary>The recipe card, with a picture of the jelly over its ingredients.</summary>
    public SceneObject? recipe;
    public ImageView[] ingredientImg = [];
    public Label[] ingredientTitle = [];
    public ImageView? wholePizzaUIImage;
    public int resolution = 1024;

    /// <summary>A bite for Zumi, in each colour, and where he takes it.</summary>
    public SceneObject? spoonful;
    public Picture[] spoonfuls = [];
    public SceneObject? spoonPlace;
    public DropPlace? mouth;

    [NotInScene]
    public bool jellyRevealed;

    /// <summary>The pieces in the finished jelly.</summary>
    [NotInScene]
    public List<SceneObject> jellyPoints { get; } = [];

    /// <summary>Rosettes for the jelly, on special days.</summary>
    public CreamBag? cream;

    private bool hasTasted;

    private IEnumerator<Wait> Sequence4()
    {
        canDrag = false;
        jelly!.ActiveSelf = true;
        AssignJellyColor();
        spawner.DesignFinalJelly(this);
        yield return Wait.Seconds(sequenceStartDelay);
        zumiAnim?.Trigger("Dialog");
        Sounds.Ask("TakeTheLidOff", () => jellyRevealed);
        MoveToPos(jelly, Vector2.Zero, 1.2f);
        Sounds.PlaySFX("JellySlide");
        yield return Wait.Seconds(1.3f);
        var (body, lid) = (jelly.Children[1], jelly.Children[2]);
        lid.Need<CircleCollider>().Enabled = true;
        canDrag = true;
        ShowHint("drag", lid.Child("Knob"), lid.Child("Up"));
        yield return Wait.Until(() => jellyRevealed);
        EndHint();
        body.Need<Wobble>().Enabled = true;
        Celebrate(starParticle_1);
        zumiAnim?.Trigger("Happiness");
        yield return Wait.Until(() => zumiAnim?.State.Name == "Happy_1", 3, "Zumi's joy");
        yield return Wait.Seconds(0.3f);
        Sounds.PlayVoiceLine("Excitement");
        yield return Wait.Seconds(0.5f);
        Sounds.PlaySFX("Clap");
        // Who could resist poking it?
        ShowHint("click", shine!.Object, line: "Poke");
        yield return Wait.Seconds(1.5f);
        if (Plays.Bring(2))
        {
            cream!.Come();
            Sounds.Ask("Cream", () => cream.IsEmpty, since: 2);
            yield return Wait.Until(() => cream.IsEmpty);
        }
        OfferSpoon();
        mouth!.Taken += Taste;
        Sounds.Ask("Taste", () => hasTasted);
        ShowHint("drag", Find.First<Carried>()?.Object, mouth.Object);
        var atLatest = Clock.NowExact + Hungry;
        yield return Wait.Until(() => hasTasted || Clock.NowExact >= atLatest);
        EndHint();
        yield return Wait.Seconds(1.2f);
        CancelCalls(OfferSpoon);
        Find.First<Carried>()?.Object.Destroy();
        Run(CaptureAndSlice(body));
        FillRecipe();
        gameManager.PlayBackGroundMusic("end");
        MoveToPos(recipe!, recipe!.Position with { Y = 0 }, 1);
        Sounds.PlayVoiceLine("ScreenShot");
        yield return Wait.Seconds(1);
        CameraSmoothScaleUp(0.5f, new Vector2(1.24f, 7.77f));
        ShowHint("click", cameraBtn, line: "ScreenShot");
        GameIsFinished(sequenceEndDelay);
    }

    /// <summary>On some days Zumi finds out what a jelly is best for: it makes a trampoline.</summary>
    protected override IEnumerator<Wait>? Surprise => Plays.Bring(5) ? JumpOnJelly() : null;

    private IEnumerator<Wait> JumpOnJelly()
    {
        var (cook, body) = (zumiAnim!.Object, jelly!.Children[1]);
        Sounds.PlayVoiceLine("Trampoline");
        var top = body.Position + new Vector2(0, 3.1f);
        cook.ScaleTo(0.5f, 0.5f);
        yield return cook.JumpTo(top, 0.8f, 0.6f);
        for (var jump = 0; jump < Jumps; jump++)
        {
            body.Need<Wobble>().Poke(1, new Vector2(jump % 2 == 0 ? 3 : -3, -7));
            Sounds.PlaySFX("Boing");
            if (jump == Jumps - 1)
            {
                cook.TurnBy(360, 0.8f);
            }
            yield return cook.JumpTo(top, 1.1f, 0.8f);
        }
    }

    private void OfferSpoon()
    {
        var spoon = spoonful!.Copy(Object, spoonPlace!.Position);
        spoon.Need<SpriteRenderer>().Picture = spoonfuls[spawner.JellyColor ?? 0];
    }

    /// <summary>As often as the child likes; there is enough for everybody.</summary>
    private void Taste(Carried spoon)
    {
        hasTasted = true;
        Sounds.PlaySFX("Bite");
        Sounds.PlayVoiceLine("Yummy");
        zumiAnim?.Trigger("Happiness");
        jelly!.Children[1].Need<Wobble>().Poke(1, new Vector2(4, 2));
        spoon.Object.Destroy(0.25f);
        CallLater(OfferSpoon, 1.5f);
    }

    private void FillRecipe()
    {
        for (var i = 0; i < ingredientImg.Length && i < spawner.selectedIngredients.Count; i++)
        {
            var ingredient = spawner.selectedIngredients[i];
            ingredientImg[i].Picture = allIngredients[ingredient].Need<SpriteRenderer>().Picture;
            ingredientTitle[i].Text = allTitles[ingredient];
        }
    }

    /// <summary>A portrait of the jelly alone.</summary>
    private IEnumerator<Wait> CaptureAndSlice(SceneObject body)
    {
        yield return Wait.EndOfFrame;
        using var pixels = Portraits.Take(body, resolution);
        wholePizzaUIImage!.Picture = Content.MakePicture(pixels);
    }
}
