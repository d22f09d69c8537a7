using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Prison;

/// <summary>
/// A raccoon has taken the biscuits and plays hide-and-seek in disguise. The child gives the face on the poster the eyes,
/// moustache, hair and nose of the photo, and out he peeps. The second photo hangs upside down, the third shows only shadows.
/// </summary>
public sealed partial class ManagerfararZendan : ClassicSkillGame
{
    /// <summary>What each of these plays brings.</summary>
    private const int BlankPhoto = 2, Catching = 3, Triplets = 5;

    private const float Shown = 1;

    public FacePart cheshm = null!;
    public FacePart sibil = null!;
    public FacePart mo = null!;
    public FacePart bini = null!;

    /// <summary>A card to choose, and where the cards lie.</summary>
    public SceneObject choice = null!;
    public List<SceneObject> places = [];

    public DropPlace poster = null!;
    public SceneObject photo = null!;

    /// <summary>What the child has laid on the poster.</summary>
    public SceneObject laidFace = null!;

    /// <summary>A photo that has only just come out of the camera shows nothing until it is shaken.</summary>
    public SpriteRenderer blank = null!;
    public FewTouches shaking = null!;

    /// <summary>Plays when a face is complete.</summary>
    public ParticleSystem? pe;

    public SoundClip[] PrisonGameVoice = [];
    public SoundClip? WinSound;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    /// <summary>Faces in a play.</summary>
    public int maxRepeats = 3;

    private readonly List<FaceChoice> choices = [];

    /// <summary>The disguises as the child has made them.</summary>
    private readonly List<SceneObject> faces = [];
    private FacePart[] parts = [];

    /// <summary>The part that is asked for: eyes, moustache, hair, nose; after that the face is complete.</summary>
    private int currentScenario;
    private bool isComplete;
    private Routine? trying;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "SocialSkill"];

    protected override int FirstScenario => 2;

    protected override void OnStart()
    {
        base.OnStart();
        Find.First<Reminder>()?.Task = Task;
        parts = [cheshm, sibil, mo, bini];
        poster.Taken += thing => Lay((FaceChoice)thing);
        poster.Refused += thing => Try((FaceChoice)thing);
        PlayIntro(audioSource1, PrisonGameVoice);
        Run(TryPlayAudio(resetInterval));
        PlayStages(maxRepeats, InstantiateRandomObjects, () => isComplete, Leave);
    }

    protected override (SceneObject? Thing, SceneObject? Place) NextMove =>
        shaking.IsAwaited ? (shaking.Hand, null)
        : catching.IsAwaited ? (catching.Hand, null)
        : choices.Find(one => one.Exists() && one.Object.Tag != "") is { } right ? (right.Object, poster.Object)
        : default;

    /// <summary>What there is to do now.</summary>
    private SoundClip? Task() => shaking.IsAwaited ? shaking.task
        : catching.IsAwaited ? catching.task
        : parts.ElementAtOrDefault(currentScenario)?.ask;

    /// <summary>He was seen again, in another disguise.</summary>
    private void InstantiateRandomObjects(int repeatCount)
    {
        foreach (var part in parts)
        {
            part.Draw(asShadow: repeatCount == 2);
        }
        photo.TurnTo(repeatCount == 1 ? 180 : 0, 0.5f).Ease(Ease.OutBack);
        (currentScenario, isComplete) = (0, false);
        Run(Begin(repeatCount == 0));
    }

    private IEnumerator<Wait> Begin(bool isFirst)
    {
        if (isFirst && Plays.Bring(BlankPhoto))
        {
            var developing = Run(shaking.Await());
            PointHint();
            Hint?.SetTutorial("");
            while (shaking.IsAwaited)
            {
                blank.Alpha = 1 - shaking.Done;
                yield return Wait.Frame;
            }
            yield return developing;
        }
        blank.FadeTo(0, 0.4f);
        updateScenario();
        if (isFirst)
        {
            Hint?.SetTutorial("");
        }
    }

    /// <summary>Lays out the choices for the next part.</summary>
    private void updateScenario()
    {
        foreach (var one in choices.Where(one => one.Exists()))
        {
            one.Object.ScaleTo(0, 0.2f).Ease(Ease.InBack).Then(() => one.Object.Destroy());
        }
        choices.Clear();
        if (currentScenario == parts.Length)
        {
            return;
        }
        var part = parts[currentScenario];
        poster.takes = [part.part];
        places.Shuffle();
        for (var i = 0; i < part.pictures.Length; i++)
        {
            var card = choice.Copy<FaceChoice>(null, places[i].Position);
            card.Show(part, i);
            card.Need<ComeIn>().delay = 0.15f + i * 0.07f;
            choices.Add(card);
        }
        audioSource1.SayWhenQuiet(part.ask, () => currentScenario >= parts.Length || parts[currentScenario] != part);
        PointHint();
    }

    private void Lay(FaceChoice picked)
    {
        Stop(trying);
        parts[currentScenario].Lay(picked.Number);
        currentScenario++;
        updateScenario();
        if (currentScenario == parts.Length)
        {
            Run(Finish());
        }
    }

    private IEnumerator<Wait> Finish()
    {
        var face = laidFace.Copy(null, laidFace.Position);
        face.ActiveSelf = false;
        faces.Add(face);
        if (Plays.Bring(Catching) && faces.Count <= hidings.Count)
        {
            yield return Run(Peek(faces.Count - 1, isCaught: true));
        }
        isComplete = true;
    }

    /// <summary>For a moment he wears it, though it isn't his. A second one may come before that moment is over, or after the face is complete.</summary>
    private void Try(FaceChoice picked)
    {
        if (currentScenario < parts.Length)
        {
            Stop(trying);
            trying = Run(Wear(parts[currentScenario], picked.Number));
            // It needn't be tried again: who guesses gets there, too.
            picked.Object.ScaleTo(0, 0.25f).After(Shown).Ease(Ease.InBack).Then(() => picked.Object.Destroy());
        }
    }

    private IEnumerator<Wait> Wear(FacePart part, int number)
    {
        part.Lay(number);
        yield return Wait.Seconds(Shown);
        part.Remove();
    }

    private float Leave(int repeatCount)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        poster.Object.Hop(0.05f);
        if (Plays.Bring(Catching))
        {
            return 1.6f;
        }
        if (repeatCount < hidings.Count)
        {
            Run(Peek(repeatCount, isCaught: false));
        }
        return 3.6f;
    }
}
