namespace Velundra.Games.Cooking.Jelly;

/// <summary>The lid comes off, the jelly wobbles, Zumi tastes it, and a photo keeps it.</summary>
public sealed class RevealStep : JellyGame_TaskManager
{
    /// <summary>So many seconds the jelly waits for a finger, and Zumi for his bite; after that it goes on.</summary>
    private const float Trembling = 8;
    private const float Hungry = 12;
    private const int Jumps = 4;

    /// <summary>A stand, the jelly itself, its lid.</summary>
    public SceneObject jelly = null!;
    public Picture[] jellySprites = [];

    /// <summary>The jelly's colour over the pieces in it.</summary>
    public SpriteRenderer shine = null!;

    /// <summary>What light falls through the jelly, in each colour.</summary>
    public SpriteRenderer plateLight = null!;
    public Color[] lights = [];

    /// <summary>A place for a piece in the jelly.</summary>
    public SceneObject jellyPoint = null!;

    /// <summary>Rosettes for the jelly, on special days.</summary>
    public CreamBag cream = null!;

    /// <summary>A bite for Zumi, in each colour, and where he takes it.</summary>
    public SceneObject spoonful = null!;
    public Picture[] spoonfuls = [];
    public SceneObject spoonPlace = null!;
    public DropPlace mouth = null!;

    /// <summary>The recipe card, with a picture of the jelly over its ingredients.</summary>
    public SceneObject recipe = null!;
    public ImageView[] ingredientImg = [];
    public Label[] ingredientTitle = [];
    public ImageView wholePizzaUIImage = null!;
    public int resolution = 1024;

    private bool hasTasted;

    [NotInScene]
    public bool jellyRevealed { get; set; }

    /// <summary>The pieces in the finished jelly.</summary>
    [NotInScene]
    public List<SceneObject> jellyPoints { get; private set; } = [];

    /// <summary>On some days Zumi finds out what a jelly is best for: it makes a trampoline.</summary>
    protected override IEnumerator<Wait>? Surprise => Plays.Bring(5) ? JumpOnJelly() : null;

    private Wobble Body => jelly.Children[1].Need<Wobble>();

    public override void LoadSavedScene()
    {
        SkillRecords.AddBadge("LittleCook");
        base.LoadSavedScene();
    }

    protected override IEnumerator<Wait> ProgressSequence()
    {
        canDrag = false;
        jelly.ActiveSelf = true;
        Body.Fill(jellySprites[spawner.JellyColor]);
        shine.Picture = jellySprites[spawner.JellyColor];
        plateLight.Tint = lights[spawner.JellyColor];
        jellyPoints = spawner.DesignFinalJelly(Body, jellyPoint);
        yield return Wait.Seconds(sequenceStartDelay);
        yield return Run(LiftLid());
        yield return Run(PlayWithJelly());
        yield return Run(FeedZumi());
        Run(CaptureAndSlice());
        FillRecipe();
        gameManager.PlayBackGroundMusic("end");
        MoveToPos(recipe, recipe.Position with { Y = 0 }, 1);
        Sounds.Ask("ScreenShot", () => hasTakenPhoto);
        yield return Wait.Seconds(1);
        CameraSmoothScaleUp(0.5f, new Vector2(1.24f, 7.77f));
        ShowHint("click", cameraBtn, line: "ScreenShot");
        GameIsFinished(sequenceEndDelay);
    }

    private IEnumerator<Wait> LiftLid()
    {
        zumiAnim?.Trigger("Dialog");
        Sounds.Ask("TakeTheLidOff", () => jellyRevealed);
        MoveToPos(jelly, Vector2.Zero, 1.2f);
        Sounds.PlaySFX("JellySlide");
        yield return Wait.Seconds(1.3f);
        var lid = jelly.Children[2];
        lid.Need<CircleCollider>().Enabled = true;
        canDrag = true;
        ShowHint("drag", lid.Child("Knob"), lid.Child("Up"));
        yield return Wait.Until(() => jellyRevealed);
        EndHint();
        Body.Enabled = true;
        Celebrate(starParticle_1);
        zumiAnim?.Trigger("Happiness");
        yield return Wait.Until(() => zumiAnim?.State.Name == "Happy_1", 3, "Zumi's joy");
        yield return Wait.Seconds(0.3f);
        Sounds.PlayVoiceLine("Excitement");
        yield return Wait.Seconds(0.5f);
        Sounds.PlaySFX("Clap");
    }

    private IEnumerator<Wait> PlayWithJelly()
    {
        // Who could resist poking it?
        ShowHint("click", shine.Object, line: "Poke");
        Sounds.Ask("Poke", () => Body.WasPoked);
        var atLatest = Clock.Now + Trembling;
        yield return Wait.Until(() => Body.WasPoked || Clock.Now >= atLatest);
        EndHint();
        yield return Wait.Seconds(1.5f);
        if (Plays.Bring(2))
        {
            cream.Come();
            Sounds.Ask("Cream", () => cream.IsEmpty, since: 2);
            yield return Wait.Until(() => cream.IsEmpty);
        }
    }

    private IEnumerator<Wait> FeedZumi()
    {
        OfferSpoon();
        mouth.Taken += Taste;
        Sounds.Ask("Taste", () => hasTasted);
        ShowHint("drag", Find.First<Carried>()?.Object, mouth.Object);
        var atLatest = Clock.Now + Hungry;
        yield return Wait.Until(() => hasTasted || Clock.Now >= atLatest);
        EndHint();
        yield return Wait.Seconds(1.2f);
        CancelCalls(OfferSpoon);
        Find.First<Carried>()?.Object.Destroy();
    }

    private void OfferSpoon()
    {
        var spoon = spoonful.Copy(Object, spoonPlace.Position);
        spoon.Need<SpriteRenderer>().Picture = spoonfuls[spawner.JellyColor];
    }

    /// <summary>As often as the child likes; there is enough for everybody.</summary>
    private void Taste(Carried spoon)
    {
        hasTasted = true;
        Sounds.PlaySFX("Bite");
        Sounds.PlayVoiceLine("Yummy");
        zumiAnim?.Trigger("Happiness");
        Body.Poke(1, new Vector2(4, 2));
        spoon.Object.Destroy(0.25f);
        CallLater(OfferSpoon, 1.5f);
    }

    private void FillRecipe()
    {
        for (var i = 0; i < ingredientImg.Length && i < spawner.selectedIngredients.Count; i++)
        {
            var ingredient = spawner.allIngredients[spawner.selectedIngredients[i]];
            ingredientImg[i].Picture = ingredient.Need<SpriteRenderer>().Picture;
            ingredientTitle[i].Text = ingredient.Need<JellyGame_IngredientDrag>().title;
        }
    }

    /// <summary>A portrait of the jelly alone.</summary>
    private IEnumerator<Wait> CaptureAndSlice()
    {
        yield return Wait.EndOfFrame;
        using var pixels = Portraits.Take(Body.Object, resolution);
        wholePizzaUIImage.Picture = Content.MakePicture(pixels);
    }

    private IEnumerator<Wait> JumpOnJelly()
    {
        var cook = zumiAnim!.Object;
        Sounds.PlayVoiceLine("Trampoline");
        var top = Body.Position + new Vector2(0, 3.1f);
        cook.ScaleTo(0.5f, 0.5f);
        yield return cook.JumpTo(top, 0.8f, 0.6f);
        for (var jump = 0; jump < Jumps; jump++)
        {
            Body.Poke(1, new Vector2(jump % 2 == 0 ? 3 : -3, -7));
            Sounds.PlaySFX("Boing");
            if (jump == Jumps - 1)
            {
                cook.TurnBy(360, 0.8f);
            }
            yield return cook.JumpTo(top, 1.1f, 0.8f);
        }
    }
}
