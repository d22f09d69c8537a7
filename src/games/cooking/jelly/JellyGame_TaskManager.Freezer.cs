namespace Velundra.Games.Cooking.Jelly;

/// <summary>Step 3: into the freezer, three, two, one, and out again.</summary>
public sealed partial class JellyGame_TaskManager
{
    private const float SongAfter = 5.7f;

    public Animator? freezerAnim;
    public SceneObject? jellyDishOut;
    public SceneObject? jellyDishIn;

    /// <summary>The dish on the table, in each colour.</summary>
    public Picture[] setDishes = [];

    /// <summary>Darkens the kitchen behind the clock.</summary>
    public ImageView? backPanel;
    public SceneObject? timer;
    public SceneObject? timerSp1;
    public SceneObject? timerSp2;
    public SceneObject? timerSp3;
    public SceneObject? timerSp4;
    public Label? timerTxt;
    public ParticleSystem? snowParticle;

    /// <summary>Where the dish is carried first, and then.</summary>
    public SceneObject? freezer;
    public SceneObject? dish;
    public SceneObject? jellyDishFinalPos;

    [NotInScene]
    public bool placedInRef;

    [NotInScene]
    public bool placedOnTab;

    private float elapsedTime;
    private bool zumiSinging;
    private bool isTicked;

    private IEnumerator<Wait> Sequence3()
    {
        AssignJellyColor();
        spawner.FillDishes(jellyDishOut!.Child("Pieces")!, jellyDishIn!.Child("Pieces")!);
        yield return Wait.Seconds(sequenceStartDelay);
        zumiAnim?.Trigger("Dialog");
        Sounds.Ask("PlaceInFridge", () => placedInRef);
        jellyDishOut.ActiveSelf = true;
        zumiSinging = true;
        Sounds.PlaySFX("JellySwipe");
        yield return Wait.Seconds(0.7f);
        ShowHint("drag", jellyDishOut, freezer);
        yield return Wait.Until(() => placedInRef);
        EndHint();
        zumiSinging = false;
        Celebrate(starParticle_1);
        zumiAnim?.Set("IsWaiting", true);
        canDrag = false;
        jellyDishOut.ActiveSelf = false;
        jellyDishIn.ActiveSelf = true;
        jellyDishIn.Need<SpriteRenderer>().Picture = jellyDishOut.Need<SpriteRenderer>().Picture;
        yield return Run(Freeze());
        jellyDishIn.Children[0].ActiveSelf = false;
        Sounds.PlaySFX("IceParticle");
        snowParticle?.Play();
        canDrag = true;
        zumiAnim?.Set("IsWaiting", false);
        zumiAnim?.Set("PizzaIsReady", true);
        yield return Wait.Until(() => zumiAnim?.State.Name == "Excited", 3, "Zumi's excitement");
        zumiAnim?.Set("PizzaIsReady", false);
        yield return Wait.Seconds(0.3f);
        Sounds.PlayVoiceLine("Excitement");
        Sounds.Ask("TakeOut", () => placedOnTab);
        ShowHint("drag", jellyDishIn, dish);
        yield return Wait.Until(() => placedOnTab);
        EndHint();
        canDrag = false;
        yield return Wait.Seconds(0.5f);
        Celebrate(starParticle_2);
        yield return Wait.Seconds(sequenceEndDelay);
        gameManager.StepCompleted();
    }

    /// <summary>For a tap on the clock: whoever counts along makes it go.</summary>
    public void Tick() => isTicked = true;

    /// <summary>The clock comes down while the door is closed.</summary>
    private IEnumerator<Wait> Freeze()
    {
        freezerAnim?.Trigger("Door_Close");
        Sounds.PlaySFX("FridgeDoorClose");
        LerpAlpha(backPanel!, 0, 0.8f, 0.6f);
        yield return MoveToPos(timer!, timer!.Position with { Y = 0 }, 0.8f);
        timerTxt!.Object.ActiveSelf = true;
        PlayTimerStep("3", 0.8f, timerSp1, timerSp2);
        yield return NextTick();
        PlayTimerStep("2", 1, timerSp2, timerSp3);
        yield return NextTick();
        PlayTimerStep("1", 1.2f, timerSp3, timerSp4);
        yield return NextTick();
        PlayTimerStep("0", 1.4f, timerSp4, null);
        yield return Wait.Seconds(0.4f);
        LerpAlpha(backPanel!, 0.8f, 0, 0.6f);
        MoveToPos(timer, timer.Position with { Y = 12 }, 1);
        Sounds.sfxAudioSource!.Pitch = 1;
        freezerAnim?.Trigger("Door_Open");
        Sounds.PlaySFX("FridgeDoorOpen");
    }

    private Wait NextTick()
    {
        isTicked = false;
        var atLatest = Clock.NowExact + 1;
        return Wait.Until(() => isTicked || Clock.NowExact >= atLatest);
    }

    private void PlayTimerStep(string text, float pitch, SceneObject? current, SceneObject? next)
    {
        Sounds.sfxAudioSource!.Pitch = pitch;
        Sounds.PlaySFX("Timer");
        Sounds.PlayVoiceLine(text);
        TimerStandOut(timerTxt!.Object, 1.2f, 0.9f);
        timerTxt.Text = text;
        current.Switch(false);
        next.Switch(true);
    }

    /// <summary>Once, when the dish stands about for too long.</summary>
    private void UpdateZumiSinging()
    {
        if (!zumiSinging)
        {
            return;
        }
        elapsedTime += Clock.Delta;
        if (elapsedTime > SongAfter)
        {
            Sounds.PlayVoiceLine("JellySong");
        }
        if (elapsedTime > 6)
        {
            zumiAnim?.Trigger("Singing");
            zumiSinging = false;
        }
    }
}
