using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Salad;

/// <summary>Sauce, decoration, and the salad's great moment.</summary>
public sealed partial class SaladGame_TaskManager
{
    /// <summary>After so many slices the hand points to the button.</summary>
    private const int Pretty = 3;
    private const int FirstSlice = 300;

    /// <summary>After so many wrong slices the ladybirds take away the rest of them, too, until Zumi has what he thinks of.</summary>
    private const int Patience = 5;

    public SceneObject[] sauceBtn = [];
    public SceneObject[] slices = [];

    /// <summary>Where there is room for the next slice.</summary>
    public SceneObject? slicePlace;

    /// <summary>The hint's way over the salad.</summary>
    public SceneObject? seq5_from;
    public SceneObject? seq5_to;

    public SceneObject? salad_pos_2;
    public SceneObject? rainbow;
    public SceneObject? butterflies;
    public SpriteRenderer? portrait;

    /// <summary>Asleep in the finished salad, on some days.</summary>
    public SleepyLadybird[] sleepers = [];
    public VegetableBand? band;

    private readonly List<Vector2> laid = [];

    /// <summary>What Zumi would like to have on it first, and what of that lies there.</summary>
    private readonly List<SaladGame_Drag> wanted = [];
    private readonly HashSet<SaladGame_Drag> given = [];

    /// <summary>The next slice lies above all others.</summary>
    [NotInScene]
    public int slice_SortingOrder { get; private set; } = FirstSlice;

    private SauceLine Sauce => design.sauce;

    private float BowlRadius => design.served.Need<CircleCollider>().Radius * design.served.Scale.X;

    /// <summary>For the bottles, by number.</summary>
    public void SelectSauce(int index)
    {
        if (!canDrag)
        {
            return;
        }
        design.SetSaladSauce(index);
        for (var i = 0; i < sauceBtn.Length; i++)
        {
            var home = sauceBtn[i].Children[0];
            if (i != index && home.LocalPosition != Vector2.Zero)
            {
                home.MoveLocalTo(Vector2.Zero, 0.3f);
                home.TurnShortTo(0, 0.3f);
            }
        }
        (Sauce.Sauce, Sauce.Bottle) = (index, sauceBtn[index].Children[0]);
        var bottle = Sauce.Bottle;
        // It can hardly wait.
        bottle.MoveTo(design.served.Position + new Vector2(0.4f, 1.4f), 0.35f).Ease(Ease.OutCubic).Then(() => bottle.PunchPlace(new Vector2(0.12f, 0), 0.9f, 8));
        Sauce.Bottle.TurnTo(145, 0.35f);
        Sounds.PlaySFX("PickUp");
    }

    /// <summary>Where the next slice has the most room.</summary>
    public Vector2 FreeSpot() => design.served.Position + KitchenItem.FreeSpot(laid) * BowlRadius;

    /// <summary>First what Zumi thinks of, as often as the child likes, and then all the rest.</summary>
    public bool IsWelcome(SaladGame_Drag source)
    {
        if (given.Count == wanted.Count)
        {
            return true;
        }
        var isWanted = wanted.Contains(source);
        if (isWanted && given.Add(source) && given.Count == wanted.Count)
        {
            foreach (var slice in slices.Where(slice => !slice.ActiveSelf))
            {
                slice.ActiveSelf = true;
                slice.Hop(0.2f);
            }
        }
        return isWanted;
    }

    /// <summary>Its slice was carried off.</summary>
    public void BeTiredOf(SaladGame_Drag source) => source.Object.ActiveSelf = Trips < Patience;

    public void PlaceSlice(SceneObject piece)
    {
        piece.SetParent(design.served);
        piece.Need<SpriteRenderer>().Order = slice_SortingOrder++;
        laid.Add((piece.Position - design.served.Position) / BowlRadius);
        slicePlace!.Position = FreeSpot();
        ProgressHint();
    }

    private IEnumerator<Wait> Sequence5()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        Sauce.Object.ActiveSelf = true;
        Sounds.Ask("Sauce", () => Sauce.Sauce >= 0);
        ShowHint("click", sauceBtn[1]);
        yield return Wait.Until(() => Sauce.Sauce >= 0);
        Sounds.Ask("Draw", () => Sauce.IsEnough);
        ShowHint("drag", seq5_from, seq5_to);
        yield return Wait.Until(() => Sauce.IsEnough);
        ShowHint("click", btnDone);
        yield return Run(AskWhetherDone("Done"));
        Sauce.Enabled = false;
        Sauce.Sauce = -1;
        Sauce.Need<Collider>().Enabled = false;
        Sauce.Bottle = null;
        Celebrate(design.served);
        yield return Run(HandOn());
    }

    private IEnumerator<Wait> Sequence6()
    {
        yield return Wait.Seconds(sequenceStartDelay);
        foreach (var slice in slices)
        {
            slice.ActiveSelf = true;
        }
        wanted.AddRange(Deck.Draw("Salad.wanted", [.. slices.Select(slice => slice.Need<SaladGame_Drag>())], 3));
        wish!.Think(wanted.ConvertAll(one => one.Need<SpriteRenderer>().Picture), i => given.Contains(wanted[i]));
        Sounds.Ask("Decorate", () => laid.Count > 0);
        slicePlace!.Position = FreeSpot();
        ShowHint("drag", wanted[0].Object, slicePlace);
        yield return Wait.Until(() => laid.Count > 0);
        var asking = Run(AskWhetherDone());
        while (laid.Count < Pretty && !isConfirmed)
        {
            AimHint(wanted.Find(one => !given.Contains(one))?.Object ?? slices[laid.Count % slices.Length], slicePlace);
            yield return Wait.Seconds(0.2f);
        }
        if (!isConfirmed)
        {
            Sounds.Expect("Done");
            ShowHint("click", btnDone);
        }
        yield return asking;
        wish.Leave();
        canDrag = false;
        // Nothing is left hanging in the air.
        yield return Wait.Seconds(0.5f);
        Celebrate(design.served);
        yield return Run(HandOn());
    }

    private IEnumerator<Wait> Sequence7()
    {
        yield return Wait.EndOfFrame;
        using (var pixels = Portraits.Take(design.served, 900, 900 / Screen.PixelsPerUnit / 2))
        {
            portrait!.Picture = Content.MakePicture(pixels, "salad");
        }
        yield return Wait.Seconds(sequenceStartDelay);
        Sounds.PlaySFX("Slide");
        yield return MoveToPos(design.served, salad_pos_2!.Position, 1);
        zumiAnim?.Trigger("Happiness");
        Celebrate(design.served);
        Sounds.PlaySFX("Clap");
        if (!Plays.Bring(3))
        {
            Sounds.PlayVoiceLine("Finale");
        }
        butterflies!.ActiveSelf = true;
        rainbow!.ActiveSelf = true;
        rainbow.FadeTo(1, 1.2f).From(0);
        yield return Wait.Seconds(1.2f);
        if (Plays.Bring(3))
        {
            yield return Run(WakeLadybirds());
        }
        Sounds.Ask("ScreenShot", () => hasTakenPhoto);
        CameraSmoothScaleUp(0.5f, new Vector2(1.24f, 7.77f));
        ShowHint("click", cameraBtn);
        GameIsFinished(sequenceEndDelay);
    }

    /// <summary>On some days the vegetables play for him in the end.</summary>
    protected override IEnumerator<Wait>? Surprise => band is not null && Plays.Bring(5) ? PlayMusic(band) : null;

    private static IEnumerator<Wait> PlayMusic(VegetableBand band)
    {
        Sounds.PlayVoiceLine("Band");
        yield return Speech.Silence(3);
        yield return band.Run(band.Play());
    }

    private IEnumerator<Wait> WakeLadybirds()
    {
        foreach (var sleeper in sleepers)
        {
            sleeper.Object.ActiveSelf = true;
        }
        Sounds.Ask("Wake", () => Array.TrueForAll(sleepers, sleeper => sleeper.IsAwake), since: 3);
        while (Array.Find(sleepers, sleeper => !sleeper.IsAwake) is { } next)
        {
            ShowHint("click", next.Object);
            yield return Wait.Until(() => next.IsAwake);
        }
        EndHint();
        yield return Wait.Seconds(0.8f);
    }
}
