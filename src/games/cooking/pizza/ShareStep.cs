namespace Velundra.Games.Cooking.Pizza;

/// <summary>A slice for everybody, then the recipe and the photo.</summary>
public sealed class ShareStep : PizzaStep
{
    private const float End = 10;

    /// <summary>On this table the slices are seen from the side.</summary>
    private static readonly Vector2 OnTable = new(0.62f, 0.46f);

    /// <summary>Plates, each with its guest.</summary>
    public DropPlace[] dishes = [];
    public SceneObject zumiSeat = null!;

    /// <summary>A slice to carry, and where all of them lie.</summary>
    public SceneObject slice = null!;
    public SceneObject slicesPos = null!;

    /// <summary>The whole pizza once more, for the photo.</summary>
    public SpriteRenderer portrait = null!;

    public SceneObject recipe = null!;
    public ImageView wholePizzaUIImage = null!;
    public ImageView[] ingredientImg = [];
    public Label[] ingredientTitle = [];

    /// <summary>Its place in the sky.</summary>
    public SceneObject moon = null!;

    private int shared;

    /// <summary>On some nights the pizza rises, and is the moon over the town.</summary>
    protected override IEnumerator<Wait>? Surprise => Plays.Bring(5) ? RiseAsMoon() : null;

    public override void LoadSavedScene()
    {
        Game.Finish();
        base.LoadSavedScene();
    }

    protected override IEnumerator<Wait> Arrange()
    {
        zumiAnim!.Get<Puppet>()?.Order = 8;
        zumiAnim.Object.Position = zumiSeat.Position;
        portrait.Picture = pizzaSlicer.baked.Picture;
        foreach (var (piece, thing) in pizzaSlicer.Slices)
        {
            var served = slice.Copy(null, slicesPos.Position + (piece.Middle + Vector2.Normalize(piece.Heart) * 0.45f) * OnTable);
            served.LocalScale = OnTable;
            served.Need<SpriteRenderer>().Picture = piece.Draw();
            served.Need<PizzaPortion>().piece = piece;
            thing.Destroy();
        }
        foreach (var plate in dishes)
        {
            plate.Taken += thing => Serve(plate, thing);
        }
        yield return Wait.Frame;
    }

    protected override IEnumerator<Wait> Play()
    {
        yield return Run(ShareOut());
        yield return Wait.Seconds(0.6f);
        Sounds.PlaySFX("Clap");
        Game.playBackAudioSource.Play(Game.endMusic);
        Game.step++;
        yield return Wait.Seconds(0.5f);
        FillRecipe();
        MoveToPos(recipe, recipe.Position with { Y = 0 }, 1);
        Sounds.Ask("ScreenShot", () => hasTakenPhoto);
        yield return Wait.Seconds(0.8f);
        CameraSmoothScaleUp(0.5f, new Vector2(1.24f, 7.77f));
        Sounds.PlaySFX("CameraSpawn");
        ShowHint("click", cameraBtn);
        GameIsFinished(End);
    }

    private IEnumerator<Wait> ShareOut()
    {
        zumiAnim?.Trigger("Happiness");
        Sounds.Ask("Share", () => shared > 1);
        while (shared < dishes.Length)
        {
            var next = Find.All<Carried>().FirstOrDefault(one => !one.IsAtHome);
            var plate = dishes.FirstOrDefault(one => one.IsOpen);
            if (next is not null && plate is not null)
            {
                ShowHint("drag", next.Object, plate.Object);
            }
            var before = shared;
            yield return Wait.Until(() => shared > before);
            // Any slice is for anybody.
            LetChoose();
        }
        EndHint();
    }

    private void Serve(DropPlace plate, Carried thing)
    {
        shared++;
        GameSounds.Narrator.SayNext(Sounds.Clip($"{shared}"));
        Sounds.PlaySFX("Plate");
        var guest = plate.Need<PizzaGuest>();
        var piece = thing.Need<PizzaPortion>().piece!;
        // The plates reach over the pizza: a slice that lies there must not catch the finger that means the next one.
        thing.Need<Collider>().Enabled = false;
        LayAcross(thing.Object, piece.Heart);
        guest.Run(guest.Eat(piece, thing.Need<SpriteRenderer>()));
    }

    /// <summary>With its crust along the plate, which is as wide as the slice is long.</summary>
    private static void LayAcross(SceneObject slice, Vector2 heart)
    {
        var turn = MathF.Atan2(heart.X, heart.Y) * 180 / MathF.PI;
        turn -= MathF.Abs(turn) > 90 ? MathF.CopySign(180, turn) : 0;
        slice.TurnBy(turn, 0.25f);
        slice.ScaleTo(Vector2.Lerp(OnTable, new Vector2(OnTable.Y, OnTable.X), MathF.Abs(turn) / 90), 0.25f);
    }

    private void FillRecipe()
    {
        wholePizzaUIImage.Picture = pizzaSlicer.baked.Picture;
        for (var i = 0; i < ingredientImg.Length; i++)
        {
            var ingredient = spawner.allIngredients[Game.tray.selectedIngredients[i]];
            ingredientImg[i].Picture = ingredient.Need<SpriteRenderer>().Picture;
            ingredientTitle[i].Text = ingredient.Need<PizzaGame_IngredientsDrag>().title;
        }
    }

    private IEnumerator<Wait> RiseAsMoon()
    {
        MoveToPos(recipe, recipe.Position + new Vector2(0, 12), 0.6f);
        moon.Need<SpriteRenderer>().Picture = pizzaSlicer.baked.Picture;
        moon.ActiveSelf = true;
        var sky = moon.Position;
        moon.Position = slicesPos.Position;
        Sounds.PlayVoiceLine("Moon");
        moon.ScaleTo(0.56f, 2.4f).From(new Vector2(0.1f)).Ease(Ease.OutCubic);
        moon.TurnBy(-200, 2.4f).Ease(Ease.OutCubic);
        yield return moon.MoveTo(sky, 2.4f).Ease(Ease.InOutSine);
        Celebrate(sky);
        foreach (var plate in dishes)
        {
            plate.Need<PizzaGuest>().person?.Feel(Feeling.Glad);
        }
        yield return Wait.Seconds(1.4f);
    }
}
