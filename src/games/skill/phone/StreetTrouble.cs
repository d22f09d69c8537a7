namespace Velundra.Games.Skill.Phone;

/// <summary>Somebody outside who needs help. Whoever has that number comes with a car, helps, and stays until all is well.</summary>
public sealed class StreetTrouble : Component
{
    /// <summary>Seconds that the work takes, and how many of them a touch saves.</summary>
    private const float Work = 2, Hand = 0.7f;

    public string number = "";

    /// <summary>What has happened, in words.</summary>
    public SoundClip? ask;

    public Person who = null!;
    public Person helper = null!;
    public SceneObject car = null!;

    /// <summary>What lies or burns beside them, and the part of it that is gone once they have been helped.</summary>
    public SceneObject? things;
    public SceneObject? harm;

    public ParticleSystem? heals;
    public SoundClip? arrival;

    private Vector2 carHome;
    private Vector2 helperHome;
    private float left;

    /// <summary>Who is at work now and can be helped with it.</summary>
    public SceneObject? AtWork => left > 0 ? helper.Object : null;

    /// <summary>Remembers where help comes from.</summary>
    public void Prepare() => (carHome, helperHome) = (car.Position, helper.Position);

    public void Begin()
    {
        Object.ActiveSelf = true;
        things.Switch(true);
    }

    /// <summary>The car comes so far of its way.</summary>
    public IEnumerator<Wait> Arrive(float part)
    {
        GameSounds.Effects?.PlayOneShot(arrival);
        car.ActiveSelf = true;
        yield return car.MoveXTo(float.Lerp(carHome.X, helperHome.X + 0.9f, part), 1.3f).Ease(Ease.OutCubic);
    }

    /// <summary>A touch on whoever is at work: then it is done sooner.</summary>
    public void LendHand()
    {
        if (AtWork is not null)
        {
            HandTutorial.Here?.Succeed();
            heals?.Play();
            left -= Hand;
        }
    }

    /// <summary>Somebody gets out of the car and helps.</summary>
    public IEnumerator<Wait> Help()
    {
        left = Work;
        helper.Object.ActiveSelf = true;
        helper.Object.ScaleTo(1, 0.25f).From(new Vector2(0.4f));
        yield return helper.WalkTo(new Vector2(Position.X + 1.25f, helperHome.Y), runs: true);
        heals?.Play();
        for (; left > 0; left -= Clock.Delta)
        {
            harm?.LocalScale = new Vector2(Ease.OutQuad.At(left / Work));
            yield return Wait.Frame;
        }
        harm?.LocalScale = Vector2.Zero;
        who.Feel(Feeling.Glad);
        who.Cheer();
        helper.Clap();
    }

    /// <summary>Everybody goes home.</summary>
    public void End()
    {
        GameSounds.Effects?.PlayOneShot(arrival, 0.5f);
        helper.Object.ActiveSelf = false;
        things.Switch(false);
        Object.ActiveSelf = false;
        car.MoveXTo(-12, 1.4f).Ease(Ease.InQuad).Then(() =>
        {
            car.Position = carHome;
            car.ActiveSelf = false;
        });
    }

    /// <summary>Everybody has come to say thank you.</summary>
    public void ComeBack(float x)
    {
        Object.ActiveSelf = true;
        Position = Position with { X = x - 1.1f };
        who.Feel(Feeling.Glad);
        who.Wave();
        car.StopTweens();
        car.ActiveSelf = true;
        car.Position = carHome + new Vector2(0, 0.15f);
        car.LocalScale = new Vector2(0.8f);
        car.MoveXTo(x, 1.2f).Ease(Ease.OutCubic);
    }
}
