namespace Velundra.Games.Skill.Feelings;

/// <summary>The puppets' box: a card goes into its slot, and a puppet comes up who feels like that.</summary>
public sealed class CartonReplacsing : Component
{
    private const float Gathered = 0.2f;

    /// <summary>The star of the theatre, and who else comes up in the end.</summary>
    public Person puppet = null!;
    public List<Person> others = [];

    /// <summary>What the feeling is about, beside her.</summary>
    public SpriteRenderer about = null!;

    /// <summary>Their places are their outer edges.</summary>
    public List<SceneObject> curtains = [];

    public SoundClip? rustle;
    public SoundClip? pop;

    private DraggingEhs? played;
    private Routine? scene;
    private bool isOpen;

    /// <summary>A new feeling is looked for: first she shows it, then only what it is about is there, then she is heard behind the curtain.</summary>
    /// <returns>Seconds until somebody else may speak.</returns>
    public float Await(DraggingEhs card, int stage)
    {
        Stop(scene);
        played = card;
        about.Picture = card.about;
        about.Object.ActiveSelf = stage < 2;
        Draw(stage < 2);
        if (stage == 0)
        {
            Feel(card);
            puppet.Need<BehindLedge>().ComeUp();
        }
        else
        {
            puppet.Need<BehindLedge>().Duck();
        }
        if (stage < 2)
        {
            return 0.6f;
        }
        puppet.Say(card.says);
        return (card.says?.Length ?? 0) + 0.3f;
    }

    public void Take(DraggingEhs card)
    {
        card.Need<SpriteRenderer>().Order = 27;
        card.Object.MoveTo(Position + new Vector2(0, 0.2f), 0.2f);
        card.Object.ScaleTo(new Vector2(0.9f, 0.05f), 0.35f).Ease(Ease.InQuad).Then(() => card.Object.ActiveSelf = false);
        Stop(scene);
        scene = Run(Play(card));
    }

    /// <summary>Whoever knocks at the stage hears her once more, wherever she hides.</summary>
    public void SayAgain()
    {
        foreach (var one in curtains.SelectMany(curtain => curtain.Children).Append(puppet.Object))
        {
            one.Hop(0.04f);
        }
        if (played is not null)
        {
            puppet.Need<AudioSource>().Remark(played.says);
        }
    }

    /// <summary>Everybody comes up and bows.</summary>
    public void Bow()
    {
        Draw(true);
        played = null;
        about.Object.ActiveSelf = false;
        foreach (var one in others.Append(puppet))
        {
            one.Feel(Feeling.Glad);
            one.Rest();
            Run(BowTwice(one));
        }
    }

    private IEnumerator<Wait> Play(DraggingEhs card)
    {
        yield return Wait.Seconds(0.35f);
        Draw(true);
        GameSounds.Effects?.PlayOneShot(pop);
        about.Picture = card.about;
        about.Object.ActiveSelf = true;
        about.Object.Hop(0.25f);
        Feel(card);
        yield return puppet.Need<BehindLedge>().ComeUp();
        puppet.Say(card.says);
        puppet.Object.PunchTurn(3, 1.4f, 4);
    }

    private void Feel(DraggingEhs card)
    {
        puppet.Feel(card.feeling);
        puppet.Do(card.does);
    }

    private void Draw(bool opens)
    {
        if (opens == isOpen)
        {
            return;
        }
        isOpen = opens;
        GameSounds.Effects?.PlayOneShot(rustle);
        foreach (var curtain in curtains)
        {
            var side = MathF.Sign(curtain.LocalScale.X);
            curtain.ScaleTo(new Vector2(side * (opens ? Gathered : 1), 1), 0.6f).Ease(Ease.InOutSine);
        }
    }

    private IEnumerator<Wait> BowTwice(Person one)
    {
        yield return one.Need<BehindLedge>().ComeUp();
        yield return Run(one.Need<BehindLedge>().Bow());
        one.Wave();
    }
}
