using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Prison;

/// <summary>
/// A raccoon has taken the biscuits and plays hide-and-seek in disguise. The child gives the face on the poster the eyes,
/// moustache, hair and nose of the photo, and out he peeps. The second photo hangs upside down, the third shows only shadows.
/// </summary>
public sealed class ManagerfararZendan : ClassicSkillGame
{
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

    /// <summary>He looks out from these places, and in the end from the drawer.</summary>
    public SceneObject? raccoon;
    public List<SceneObject> hidings = [];
    public SceneObject? drawer;
    public SceneObject? biscuit;

    /// <summary>Plays when a face is complete.</summary>
    public ParticleSystem? pe;

    public SoundClip[] PrisonGameVoice = [];
    public SoundClip? WinSound;
    public SoundClip? giggle;
    public SoundClip? rattle;
    public SoundClip[] peeks = [];
    public SoundClip? found;

    /// <summary>Zumi may say a word after so many seconds.</summary>
    public float resetInterval = 13;

    /// <summary>Faces in a play.</summary>
    public int maxRepeats = 3;

    private readonly List<FaceChoice> choices = [];
    private FacePart[] parts = [];

    /// <summary>The part that is asked for: eyes, moustache, hair, nose; after that the face is complete.</summary>
    private int currentScenario;

    protected override IReadOnlyList<string> Skills => ["Intelligence", "SocialSkill"];

    /// <summary>A wrong nose is only funny.</summary>
    protected override float MistakeTimePenalty => 0;

    protected override int FirstScenario => 2;

    protected override void OnStart()
    {
        base.OnStart();
        parts = [cheshm, sibil, mo, bini];
        poster.Taken += thing => Lay((FaceChoice)thing);
        poster.Refused += thing => Run(Try((FaceChoice)thing));
        PlayIntro(audioSource1, PrisonGameVoice);
        Run(TryPlayAudio(resetInterval));
        PlayStages(maxRepeats, InstantiateRandomObjects, () => currentScenario == parts.Length, Leave);
    }

    protected override void PointHint()
    {
        if (choices.Find(one => one.Exists() && one.Object.Tag != "") is { } right)
        {
            Hint?.GetObject(right.shown.Object, poster.Object);
        }
    }

    /// <summary>The drawer rattles, and out he jumps with all the biscuits. One is bitten.</summary>
    protected override float Finale()
    {
        pe?.Play();
        Run(GiveBack());
        return 7;
    }

    /// <summary>He was seen again, in another disguise.</summary>
    private void InstantiateRandomObjects(int repeatCount)
    {
        foreach (var part in parts)
        {
            part.Draw(asShadow: repeatCount == 2);
        }
        photo.TurnTo(repeatCount == 1 ? 180 : 0, 0.5f).Ease(Ease.OutBack);
        currentScenario = 0;
        updateScenario();
        if (repeatCount == 0)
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
        parts[currentScenario].Lay(picked.Number);
        currentScenario++;
        updateScenario();
    }

    /// <summary>For a moment he wears it, though it isn't his.</summary>
    private IEnumerator<Wait> Try(FaceChoice picked)
    {
        var part = parts[currentScenario];
        var face = currentScenario;
        part.Lay(picked.Number);
        yield return Wait.Seconds(Shown);
        if (currentScenario == face && parts[face] == part)
        {
            part.Remove();
        }
    }

    private float Leave(int repeatCount)
    {
        GameSounds.Effects?.PlayOneShot(WinSound);
        pe?.Play();
        poster.Object.Hop(0.05f);
        if (repeatCount < hidings.Count)
        {
            Run(Peek(repeatCount));
        }
        return 3.6f;
    }

    private IEnumerator<Wait> Peek(int number)
    {
        yield return Wait.Seconds(0.7f);
        if (raccoon is null)
        {
            yield break;
        }
        var from = hidings[number].Position;
        var way = new Vector2(number == 0 ? 1.9f : -0.9f, 0.9f);
        raccoon.Position = from;
        raccoon.Angle = number == 0 ? -16 : 12;
        raccoon.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(giggle);
        yield return raccoon.MoveTo(from + way, 0.4f).Ease(Ease.OutBack);
        audioSource1.SayWhenQuiet(peeks[number]);
        yield return Wait.Seconds(1.6f);
        yield return raccoon.MoveTo(from, 0.3f).Ease(Ease.InBack);
        raccoon.ActiveSelf = false;
    }

    private IEnumerator<Wait> GiveBack()
    {
        if (raccoon is null || drawer is null || biscuit is null)
        {
            yield break;
        }
        GameSounds.Effects?.PlayOneShot(rattle);
        yield return drawer.ShakePlace(0.12f, 1.1f);
        drawer.MoveBy(new Vector2(0, -0.5f), 0.25f).Ease(Ease.OutBack);
        GameSounds.Effects?.PlayOneShot(giggle);
        raccoon.Position = drawer.Position;
        raccoon.Angle = 0;
        raccoon.ActiveSelf = true;
        raccoon.Need<SpriteRenderer>().Order = 32;
        raccoon.ScaleTo(1, 0.7f).From(new Vector2(0.2f));
        yield return raccoon.JumpTo(new Vector2(-3.6f, -1.9f), 3.5f, 0.8f);
        zumi?.Wonder();
        audioSource1.SayWhenQuiet(found);
        for (var i = 0; i < 6; i++)
        {
            var one = biscuit.Copy<SpriteRenderer>(null, raccoon.Position);
            if (i == 5)
            {
                one.Picture = Content.Picture("prison/bitten");
            }
            one.Object.JumpTo(new Vector2(-8 + i * 1.65f, -4), 2.4f, 0.6f);
            GameSounds.Effects?.PlayOneShot(rattle, 0.3f);
            yield return Wait.Seconds(0.16f);
        }
        yield return Wait.Seconds(1);
        zumi?.Cheer();
        raccoon.JumpTo(raccoon.Position, 0.8f, 1, 2);
    }
}
