using Velundra.Games.Daily.Common;

namespace Velundra.Games.Daily.Bathroom;

/// <summary>
/// Zumi's evening in the order in which parents do it: teeth, a glass of water, foam from top to toe, the shower, and dry fur.
/// Each tool comes when it is its turn, and the bar shows how far its work is.
/// </summary>
public sealed class ZumiToothbrushManager : BathroomScene
{
    private const string GameName = "HealthCareGame";
    private const string Next = "HealthcareExit";

    /// <summary>Where the sliding bar is empty; full is 0.</summary>
    private const float Empty = 233;

    public BathroomToothbrush toothbrush = null!;
    public WaterGlass waterGlass = null!;
    public ZumiBathroomSponge sponge = null!;
    public ZumiShowerController shower = null!;
    public ZumiHairDryer dryer = null!;

    /// <summary>How large he is at the washstand, and in the tub.</summary>
    public float brusZumiScale = 1.95f;
    public float showerZumiScale = 1;
    public SceneObject brushZumiPos = null!;
    public SceneObject showerZumiPos = null!;

    /// <summary>The washstand and the tub, each where it is seen; they come from below.</summary>
    public SceneObject handWashingEnviros = null!;
    public SceneObject bathroomEnviros = null!;

    /// <summary>Zumi's mouth, wide open.</summary>
    public SceneObject grin = null!;
    public ForTool body = null!;
    public Fur fur = null!;
    public ParticleSystem water = null!;
    public SceneObject waterGlassPlace = null!;

    /// <summary>Under the tap.</summary>
    public SceneObject glassAtTap = null!;
    public ParticleSystem spat = null!;
    public ParticleSystem drips = null!;

    /// <summary>Only from the third play on.</summary>
    public SceneObject duck = null!;

    /// <summary>The star that shines after each task.</summary>
    public ParticleSystem endStar = null!;
    public ParticleSystem zumiTeethShineParticle = null!;
    public SceneObject taskFillBar = null!;
    public SceneObject filBarAnim = null!;

    public SoundClip? aeeeeClip;
    public SoundClip? drinkGolup;
    public SoundClip? golupgolupClip;
    public SoundClip? spitClip;
    public SoundClip? spongetickleClip;
    public SoundClip? dryingClip;
    public SoundClip? itemPickupClip;
    public SoundClip? toothbrushPickup;
    public SoundClip? waterHoseClip;
    public SoundClip? dryerClip;
    public SoundClip? showerSlineClip;
    public SoundClip? starClip;

    private PlayReport report = null!;
    private Func<float>? progress;
    private float shown;
    private Vector2 barPlace;

    [NotInScene]
    public int step { get; private set; } = 1;

    [NotInScene]
    public bool brushOver { get; private set; }

    [NotInScene]
    public bool spongeOver { get; private set; }

    [NotInScene]
    public bool showerOver { get; private set; }

    [NotInScene]
    public bool dryerOver { get; private set; }

    /// <summary>How his fur stands in the end.</summary>
    [NotInScene]
    public FurLook Blown { get; private set; } = FurLook.Ball;

    /// <summary>The middle of his head.</summary>
    public Vector2 Head => zumi.Need<Puppet>().PlaceOn("head", new Vector2(450, 430));

    public float CalculateProgress() => step * 25;

    public void OnRewardCompleted() => report.Finish();

    /// <summary>Zumi makes a joke of a tool in the wrong place, unless he is speaking.</summary>
    public void Remark(string line)
    {
        if (Sounds.Said is null)
        {
            dialogue.InitiateDialogue(Line(line));
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        report = PlayReport.Begin(this, GameName, 0, Find.First<HoldButton>());
        barPlace = filBarAnim.LocalPosition;
        filBarAnim.ActiveSelf = false;
        Scenes.Loaded += Leave;
        Run(Evening());
    }

    protected override void OnDestroy() => Scenes.Loaded -= Leave;

    protected override void OnFrame()
    {
        base.OnFrame();
        report.Progress = CalculateProgress();
        if (taskFillBar.Exists() && progress is not null)
        {
            shown += (progress() - shown) * FrameConsistentSmoothnes.Smoothness(8);
            taskFillBar.Need<Element>().AnchoredPosition = new Vector2(Empty * (1 - Math.Clamp(shown, 0, 1)), 0);
        }
    }

    /// <summary>It has something to tell to the last scene, and nothing to any other.</summary>
    private void Leave(Scene scene)
    {
        if (scene.Name != Next)
        {
            Object.Destroy();
        }
    }

    private IEnumerator<Wait> Evening()
    {
        var room = Find.First<Room>()!;
        Prepare(room);
        yield return Run(Brush());
        yield return Run(Rinse());
        yield return Run(GoToTub(room));
        yield return Run(Soap());
        yield return Run(Shower());
        yield return Run(GoToWashstand());
        yield return Run(Dry());
        Scenes.Expect(Next);
        dashStrength = 20;
        DashRight();
        yield return Wait.Seconds(0.9f);
        room.Stay();
        Scenes.Keep(Object);
        Scenes.Load(Next);
    }

    private void Prepare(Room room)
    {
        foreach (var tool in new HandTool[] { toothbrush, sponge, shower, dryer })
        {
            tool.Object.ActiveSelf = false;
        }
        duck.ActiveSelf = room.HasDuck;
        toothbrush.foams = [.. grin.GetBelow<FoamPatch>(inactive: true)];
        var fur = zumi.Object.GetBelow<FoamPatch>(inactive: true).Except(toothbrush.foams).ToList();
        room.Soil(fur);
        foreach (var patch in duck.GetBelow<FoamPatch>())
        {
            patch.Soil(room.DirtColor);
        }
        sponge.foams = [.. fur, .. duck.GetBelow<FoamPatch>()];
        shower.bathFoams = sponge.foams;
        grin.ActiveSelf = false;
        bathroomEnviros.ActiveSelf = false;
        waterGlass.movement.canMove = false;
        this.fur.Set(FurLook.Flat);
    }

    private IEnumerator<Wait> Brush()
    {
        Place(brushZumiPos, brusZumiScale, -14);
        ComeUp(handWashingEnviros);
        DashRight();
        yield return Wait.Seconds(1.1f);
        grin.ActiveSelf = true;
        grin.ScaleTo(grin.LocalScale, 0.35f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        Begin(toothbrush, new Vector2(8, 0), () => toothbrush.Progress, () => Line($"brush-{toothbrush.Left ?? "top"}"));
        yield return Run(Say(OneOf("brush")));
        if (!toothbrush.IsOver)
        {
            yield return Wait.Until(() => toothbrush.IsOver || !toothbrush.Works);
            if (toothbrush.currentSuccessCount < toothbrush.foams.Count / 2)
            {
                Remark("brush-how");
            }
        }
        yield return Wait.Until(() => toothbrush.IsOver);
        brushOver = true;
        End(toothbrush);
        yield return Wait.Seconds(0.9f);
    }

    /// <summary>Fresh water into the glass, the glass to the mouth; then the foam is gone.</summary>
    private IEnumerator<Wait> Rinse()
    {
        var (glass, hand) = (waterGlass.movement, HandTutorial.Here);
        GameSounds.Effects?.PlayOneShot(waterHoseClip);
        water.Rate = 100;
        waterGlass.FillWater();
        Run(Say(OneOf("glass")));
        yield return Wait.Seconds(1.3f);
        water.Rate = 0;
        GameSounds.Effects?.Stop();
        (glass.target, glass.canMove, glass.resetLocationOnrelease) = (waterGlassPlace, true, true);
        hand?.ResetValues();
        hand?.GetObject(glass.Object, waterGlassPlace);
        hand?.SetTutorial("drag");
        Find.First<Reminder>()?.Task = () => OneOf("glass");
        yield return Wait.Until(() => glass.isDone);
        step++;
        hand?.PauseTutorial();
        Find.First<Reminder>()?.Forget();
        (glass.canMove, glass.resetLocationOnrelease, glass.pos) = (false, false, waterGlassPlace.Position);
        glass.Object.TurnTo(38, 0.35f);
        yield return Wait.Seconds(0.45f);
        waterGlass.waterFillSmoothness *= 5;
        waterGlass.DrainWater();
        GameSounds.Effects?.PlayOneShot(drinkGolup);
        yield return Wait.Seconds(0.5f);
        glass.Object.TurnTo(0, 0.3f);
        glass.pos = glassAtTap.Position;
        yield return Run(Say(Line("listen")));
        GameSounds.Effects?.PlayOneShot(golupgolupClip);
        var head = grin.Parent!;
        head.ShakeTurn(3, 1.6f, 16);
        for (var time = 0f; time < 1.7f; time += Clock.Delta)
        {
            foreach (var patch in toothbrush.foams)
            {
                patch.Rinse(2, 0.1f);
            }
            yield return Wait.Frame;
        }
        GameSounds.Effects?.PlayOneShot(spitClip);
        spat.Play();
        toothbrush.foams.ForEach(patch => patch.Clean());
        zumiTeethShineParticle.Play();
        GameSounds.Effects?.PlayOneShot(starClip);
        yield return Wait.Seconds(0.5f);
        yield return Run(Say(OneOf("teeth-done")));
    }

    private IEnumerator<Wait> GoToTub(Room room)
    {
        grin.ScaleTo(0.1f, 0.2f).Then(() => grin.ActiveSelf = false);
        dashStrength = 16;
        DashRight();
        GoDown(handWashingEnviros);
        yield return Wait.Seconds(0.8f);
        zumi.Need<CharacterOutfitSwapper>().ApplyOutfit(OutfitType.Nude);
        ComeUp(bathroomEnviros);
        Place(showerZumiPos, showerZumiScale, -12);
        dashStrength = 12;
        DashRight();
        yield return Wait.Seconds(1);
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/splash"));
        if (room.HasDuck)
        {
            duck.PunchScale(0.2f, 0.5f, 3);
        }
    }

    private IEnumerator<Wait> Soap()
    {
        Begin(sponge, new Vector2(7, 0), () => sponge.Progress, () => Line(sponge.Left is { } left ? left == "duck" ? "duck" : $"sponge-{left}" : "sponge1"));
        yield return Run(Say(OneOf("sponge")));
        var (asked, rests) = (sponge.Left, 0f);
        while (!sponge.IsOver)
        {
            // Who hesitates hears what still lacks foam; a busy child needs no words.
            rests = sponge.Works || Sounds.Said is not null ? 0 : rests + Clock.Delta;
            if (rests > 1 && sponge.Left is { } left && left != asked)
            {
                dialogue.InitiateDialogue(Line(left == "duck" ? "duck" : $"sponge-{left}"));
                asked = left;
            }
            yield return Wait.Frame;
        }
        spongeOver = true;
        End(sponge);
        foreach (var patch in sponge.foams)
        {
            patch.Lather(FoamPatch.Full);
        }
        yield return Run(Say(Line("foam-done")));
    }

    private IEnumerator<Wait> Shower()
    {
        GameSounds.Effects?.PlayOneShot(showerSlineClip);
        Begin(shower, new Vector2(0, 6), () => shower.Progress, () => Line("shower-left"));
        Run(Say(Line("shower1")));
        var half = Wait.Until(() => shower.currentSuccessCount * 2 >= shower.bathFoams.Count);
        yield return half;
        if (!shower.IsOver)
        {
            Remark("shower-back");
        }
        yield return Wait.Until(() => shower.IsOver);
        showerOver = true;
        step++;
        End(shower);
        shower.bathFoams.ForEach(patch => patch.Clean());
        if (duck.IsActive)
        {
            yield return Run(Say(Line("duck-done")));
        }
        yield return Run(Say(OneOf("washed")));
    }

    private IEnumerator<Wait> GoToWashstand()
    {
        dashStrength = 14;
        DashRight();
        GoDown(bathroomEnviros);
        yield return Wait.Seconds(0.8f);
        ComeUp(handWashingEnviros);
        Place(brushZumiPos, brusZumiScale, -14);
        DashRight();
        drips.Play();
        yield return Wait.Seconds(1);
    }

    private IEnumerator<Wait> Dry()
    {
        Begin(dryer, new Vector2(8, 0), () => dryer.Done, () => dryer.IsOneSided ? Line("dryer-other") : OneOf("dryer"));
        yield return Run(Say(OneOf("dryer")));
        yield return Wait.Until(() => dryer.Done >= 0.5f);
        drips.Stop();
        if (dryer.IsOneSided)
        {
            Remark("dryer-other");
        }
        yield return Wait.Until(() => dryer.Done >= 1);
        dryerOver = true;
        step++;
        End(dryer);
        Blown = dryer.IsOneSided ? fur.Look : FurLook.Ball;
        fur.Set(Blown);
        zumi.Wonder();
        yield return Run(Say(Line(Blown == FurLook.Ball ? "dry-ball" : "dry-side")));
    }

    /// <summary>In his turn: he may be in the middle of another line.</summary>
    private IEnumerator<Wait> Say(SoundClip? line)
    {
        yield return Speech.Silence(3);
        yield return dialogue.Say(line, 0.1f);
    }

    /// <summary>The tool comes, the hand shows what it is for, and from now on a finger on Zumi means it.</summary>
    private void Begin(HandTool tool, Vector2 from, Func<float> share, Func<SoundClip?> task)
    {
        tool.ComeFrom(from);
        body.Tool = tool;
        (progress, shown) = (share, 0);
        filBarAnim.ActiveSelf = true;
        filBarAnim.MoveLocalTo(barPlace, 0.5f).From(barPlace - new Vector2(0, 260)).Ease(Ease.OutBack);
        Find.First<Reminder>()?.Task = task;
        var hand = HandTutorial.Here;
        hand?.ResetValues();
        hand?.GetObject(tool.Object, tool.spot);
        CallLater(() => hand?.SetTutorial("drag"), 0.6f);
    }

    private void End(HandTool tool)
    {
        HandTutorial.Here?.PauseTutorial();
        Find.First<Reminder>()?.Forget();
        body.Tool = null;
        dialogue.Hush();
        tool.GoHome();
        tool.Object.MoveBy(Vector2.Zero, 0.8f).Then(() => tool.Object.ScaleTo(0.1f, 0.25f).Then(() => tool.Object.ActiveSelf = false));
        endStar.Position = Head;
        endStar.Play();
        GameSounds.Effects?.PlayOneShot(starClip);
        filBarAnim.MoveLocalTo(barPlace - new Vector2(0, 260), 0.4f).After(0.7f).Ease(Ease.InBack).Then(() => filBarAnim.ActiveSelf = false);
    }

    private void Place(SceneObject place, float scale, float beside)
    {
        zumi.Object.LocalScale = new Vector2(scale);
        PutZumi(place.Position + new Vector2(beside, 0));
        dashStrength = -beside;
    }

    private static void GoDown(SceneObject corner)
    {
        var home = corner.Position;
        corner.MoveBy(new Vector2(0, -7), 0.7f).Ease(Ease.InQuad).Then(() =>
        {
            corner.ActiveSelf = false;
            corner.Position = home;
        });
    }

    private static void ComeUp(SceneObject corner)
    {
        corner.ActiveSelf = true;
        corner.MoveTo(corner.Position, 0.7f).From(corner.Position - new Vector2(0, 7)).Ease(Ease.OutCubic);
    }
}
