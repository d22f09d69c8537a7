/*
 * Runs three rounds in which copied pieces are dragged onto a copied picture, then sends the
 * finished pictures across the stage. OnStart hands PlayStages three methods: RandomShape builds a
 * round, IsFinished tells when it is done, and Leave ends it. Each piece laid raises score, and
 * once score reaches objectCount paper eyes may follow before the round counts as done. Finish
 * puts the current picture into the finished list, which Parade and StepOut walk through later.
 * Finish has to run before Clear, which takes the picture off the stage.
 */
using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Shapes;

/// <summary>
/// A paper theatre: the curtain opens on a picture that lacks its pieces, and the child lays them. The second picture has
/// lost its colours, the third one's pieces have tumbled. In the end all three cross the stage together.
/// </summary>
public sealed class ShapesGameController : ClassicSkillGame
{
    private const int Pictures = 3;

    /// <summary>What comes in with these plays: other skies, eyes for the pictures, a way out of the theatre.</summary>
    private const int Weather = 2, Eyes = 3, Escape = 5;

    /// <summary>Seconds that it takes to stick them on.</summary>
    private const float ForEyes = 14;

    /// <summary>So far a half of the curtain moves aside: a little of it can still be seen.</summary>
    private const float Aside = 6.4f;
    private const float PreviewScale = 0.2f;
    private const float ParadeScale = 0.55f;

    public List<PaperPicture> Shape = [];
    public ShapesDragger piece = null!;
    public SceneObject ShapePos = null!;
    public SceneObject previewPos = null!;
    /// <summary>
    /// Shuffled in place for each picture and then read by index, so it needs at least as many
    /// entries as the largest picture has places, and as there are eyes.
    /// </summary>
    public List<SceneObject> piecePlaces = [];

    /// <summary>The pieces lie on it; the parade needs its place.</summary>
    public SceneObject sheet = null!;
    public SceneObject curtainLeft = null!;
    public SceneObject curtainRight = null!;

    /// <summary>Plays when a picture is finished.</summary>
    public ParticleSystem? pe;

    public SoundClip[] ShapesGameVoice = [];
    public SoundClip? WinSound;
    public SoundClip? CurtainOpening;
    public SoundClip? surprise;

    public SkyCord? cord;
    public SoundClip? cordVoice;

    /// <summary>Two to stick onto each finished picture, and where they stick.</summary>
    public List<PaperEye> eyes = [];
    public DropPlace? face;
    public SoundClip? eyesVoice;

    public SoundClip? escapeVoice;

    private readonly List<PaperPicture> finished = [];
    private readonly List<ShapesDragger> pieces = [];
    private readonly List<PaperEye> looking = [];
    private PaperPicture picture = null!;
    private PaperPicture? preview;
    private int objectCount;
    /// <summary>
    /// Read once at the start. Both halves are always moved relative to these values, so opening
    /// twice in a row doesn't push the curtain farther out.
    /// </summary>
    private float leftClosed;
    private float rightClosed;

    /// <summary>Pieces laid in this picture.</summary>
    private int score;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "Memory"];

    protected override float MistakeTimePenalty => 0;

    protected override int FirstScenario => 2;

    protected override void OnStart()
    {
        base.OnStart();
        (leftClosed, rightClosed) = (curtainLeft.Position.X, curtainRight.Position.X);
        PlayIntro(audioSource1, ShapesGameVoice);
        Run(TryPlayAudio());
        if (cord is not null && Plays.Bring(Weather))
        {
            cord.Object.ActiveSelf = true;
            cord.Pulled += PointHint;
            winzumy.SayWhenQuiet(cordVoice, () => cord.WasPulled || Plays.Bring(Eyes));
        }
        if (Plays.Bring(Eyes))
        {
            (minTime, maxTime) = (minTime + ForEyes, maxTime + ForEyes);
        }
        // The field is read when an eye lands, so one subscription serves all three pictures. As a
        // child of the picture the eye is hidden with it and travels with it in the parade.
        face?.Taken += eye => eye.Object.SetParent(picture.Object);
        PlayStages(Pictures, RandomShape, IsFinished, Leave);
    }

    /// <summary>
    /// The order matters: an unpulled cord comes first, then loose eyes, then the first loose piece
    /// with a place that still takes it. A filled place has lost its DropPlace and is passed over.
    /// The face can't be null in the second case, because looking is filled only by BringEyes,
    /// which is given it.
    /// </summary>
    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        cord is { Object.IsActive: true, WasPulled: false } ? (cord.Object, null)
        : looking.Find(eye => !eye.IsAtHome) is { } eye ? (eye.Object, face!.Object)
        : pieces.Find(one => one.Exists() && !one.IsAtHome) is { } next
            && picture.Places.Find(place => place.Get<DropPlace>()?.Takes(next.Object) == true) is { } place ? (next.Object, place.Object)
        : default;

    /// <summary>
    /// Follows the order of NextMove, so that voice and hint speak of the same thing. The last case
    /// needs at least one clip in ShapesGameVoice.
    /// </summary>
    protected override SoundClip? Asks() =>
        cord is { Object.IsActive: true, WasPulled: false } ? cordVoice
        : looking.Exists(eye => !eye.IsAtHome) ? eyesVoice
        : ShapesGameVoice[0];

    /// <summary>What the child has made drives, sails and hops across the stage.</summary>
    protected override float Finale()
    {
        Run(Parade());
        return 7;
    }

    /// <summary>
    /// Step 0 shows its places in pale colour, steps 1 and 2 without colour, and only step 2 turns
    /// the pieces. The score is reset first, because IsFinished compares it with the new
    /// objectCount.
    /// </summary>
    private void RandomShape(int step)
    {
        score = 0;
        var template = Deck.Draw("Shapes.pictures", Shape);
        picture = template.Object.Copy<PaperPicture>(null, ShapePos.Position);
        preview = template.Object.Copy<PaperPicture>(null, previewPos.Position);
        preview.BePreview(PreviewScale);
        var places = picture.Places;
        objectCount = places.Count;
        piecePlaces.Shuffle();
        for (var i = 0; i < places.Count; i++)
        {
            places[i].Wait(hasColour: step == 0);
            places[i].Need<DropPlace>().Taken += _ => Count();
            var one = piece.Object.Copy<ShapesDragger>(null, piecePlaces[i].Position);
            one.Become(places[i], isTurned: step == Pictures - 1);
            // The pieces come in one after another: the first after 0.3 seconds, the fifth (i = 4)
            // after 0.58.
            one.Need<ComeIn>().delay = 0.3f + i * 0.07f;
            pieces.Add(one);
        }
        MoveCurtain(opens: true);
        PointHint();
        if (step == 0)
        {
            Hint?.SetTutorial("");
        }
    }

    /// <summary>
    /// The eyes are brought in the same call that completes the score. Otherwise IsFinished could
    /// find a full score and an empty list of eyes, and end the round too early.
    /// </summary>
    private void Count()
    {
        score++;
        if (score == objectCount && face is not null && Plays.Bring(Eyes))
        {
            BringEyes(face);
        }
    }

    /// <summary>
    /// The eyes start from the places where pieces lay, which are free now that every piece is
    /// home. The face is switched on here and off again in Finish, so it takes nothing while pieces
    /// are still being laid.
    /// </summary>
    private void BringEyes(DropPlace on)
    {
        looking.Clear();
        on.room = eyes.Count;
        on.Object.ActiveSelf = true;
        for (var i = 0; i < eyes.Count; i++)
        {
            looking.Add(eyes[i].Object.Copy<PaperEye>(null, piecePlaces[i].Position));
        }
        audioSource1.SayWhenQuiet(eyesVoice, () => looking.TrueForAll(eye => eye.IsAtHome));
        PointHint();
    }

    /// <summary>
    /// With no eyes in play the list is empty, TrueForAll is true, and the score alone decides.
    /// </summary>
    private bool IsFinished() => score == objectCount && looking.TrueForAll(eye => eye.IsAtHome);

    /// <summary>
    /// The curtain starts to close at 1.7 seconds and needs 0.55, so it is shut at 2.25. Clear at
    /// 2.3 then changes the stage unseen, before the 2.5 seconds returned here are over.
    /// </summary>
    private float Leave(int step)
    {
        Finish();
        CallLater(() => MoveCurtain(opens: false), 1.7f);
        CallLater(Clear, 2.3f);
        return 2.5f;
    }

    private void Finish()
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        picture.ComeAlive();
        finished.Add(picture);
        pieces.Clear();
        looking.Clear();
        face?.Object.ActiveSelf = false;
    }

    /// <summary>
    /// The picture is only switched off, since the parade shows the same object again; the small
    /// preview is of no more use and is destroyed.
    /// </summary>
    private void Clear()
    {
        picture.Object.ActiveSelf = false;
        preview?.Object.Destroy();
    }

    private void MoveCurtain(bool opens)
    {
        GameSounds.Effects?.PlayOneShot(CurtainOpening);
        curtainLeft.MoveXTo(leftClosed - (opens ? Aside : 0), 0.55f).Ease(Ease.InOutQuad);
        curtainRight.MoveXTo(rightClosed + (opens ? Aside : 0), 0.55f).Ease(Ease.InOutQuad);
    }

    /// <summary>
    /// Finishes the last picture itself, with the same steps as Leave. The 0.7 seconds after
    /// closing outlast the curtain's 0.55, so picture and sheet vanish behind it.
    /// </summary>
    private IEnumerator<Wait> Parade()
    {
        Finish();
        yield return Wait.Seconds(1.3f);
        MoveCurtain(opens: false);
        yield return Wait.Seconds(0.7f);
        Clear();
        sheet.ActiveSelf = false;
        MoveCurtain(opens: true);
        if (zumi is not null && Plays.Bring(Escape))
        {
            yield return Run(StepOut(zumi));
            yield break;
        }
        winzumy.SayWhenQuiet(surprise);
        for (var i = 0; i < finished.Count; i++)
        {
            var one = finished[i].Object;
            one.ActiveSelf = true;
            one.LocalScale = new Vector2(ParadeScale);
            // They queue up at x = -13.5, -17.9 and -22.3 and stop at 2.9, -1.3 and -5.5, so the
            // picture made first leads.
            one.Position = new Vector2(-13.5f - i * 4.4f, -2.1f);
            one.JumpTo(new Vector2(2.9f - i * 4.2f, -2.1f), 0.5f, 4, 9);
        }
        yield return Wait.Seconds(1.5f);
        pe?.Play();
        zumi?.Cheer();
    }

    /// <summary>All pictures jump over the edge of the stage into the hall, and Zumi rides away on the first.</summary>
    private IEnumerator<Wait> StepOut(Zumi rider)
    {
        winzumy.SayWhenQuiet(escapeVoice);
        for (var i = 0; i < finished.Count; i++)
        {
            var one = finished[i];
            one.BeInHall();
            one.Object.ActiveSelf = true;
            one.Position = new Vector2(1.2f, 0.3f);
            one.Object.ScaleTo(ParadeScale, 0.8f).From(new Vector2(0.2f));
            one.Object.JumpTo(new Vector2(3.4f - i * 5, -2.8f), 2.6f, 0.8f);
            GameSounds.Effects?.PlayOneShot(CurtainOpening);
            yield return Wait.Seconds(0.45f);
        }
        // The third jump starts at 0.9 seconds and lands at 1.7; the loop and this wait take 1.75
        // together. So all pictures stand still before the position of the first is read as the
        // rider's goal.
        yield return Wait.Seconds(0.4f);
        var horse = finished[0].Object;
        rider.Need<Puppet>().Order = 90;
        rider.Object.ScaleTo(0.6f, 0.7f);
        yield return rider.Object.JumpTo(horse.Position + new Vector2(0, 0.9f), 2.2f, 0.7f);
        // Only after the landing, so that the rider's own jump is over before the first picture
        // carries it along.
        rider.Object.SetParent(horse);
        rider.Wave();
        pe?.Play();
        foreach (var one in finished)
        {
            one.Object.JumpTo(one.Position - new Vector2(20, 0), 0.6f, 4.4f, 10);
        }
    }
}
