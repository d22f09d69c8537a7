using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.ShapeSums;

/// <summary>The rocket's fuel: what is wrong gives it the hiccups, what is right is pumped into its tanks, and then it flies.</summary>
public sealed partial class ShapeNumGameController
{
    /// <summary>Seconds until what the rocket has sneezed into the sky is down again.</summary>
    private const float Sneezing = 3.2f;

    /// <summary>So many pats help against the first hiccups, one more against the next.</summary>
    private const int Pats = 4;
    private const int MostPats = 8;

    /// <summary>After so many wrong shapes a sneeze takes them along for good.</summary>
    private const int Patience = 2;

    public Picture[] constellations = [];
    public SoundClip? cough;
    public SoundClip? sneeze;

    /// <summary>The rocket's belly, which is patted against the hiccups.</summary>
    public FewTouches belly = null!;
    public SoundClip? askPump;
    public MoonLanding moon = null!;

    /// <summary>Where the fuel of each sum goes.</summary>
    public List<SceneObject> tanks = [];

    public ParticleSystem? flames;
    public ParticleSystem? smoke;
    public SoundClip? stroke;
    public Picture? fuel;
    public SoundClip? launch;
    public SoundClip? roar;

    /// <summary>A shape in the sky, as a template.</summary>
    public SceneObject? stars;
    public SoundClip? surprise;
    public SoundClip? landed;

    private int hiccups;

    /// <summary>The rocket rises, and the child's shapes stand in the sky. Or it lands on the moon.</summary>
    protected override float Finale()
    {
        Run(Launch());
        return Plays.Bring(5) ? 7.6f : 6.4f;
    }

    /// <summary>That was no fuel for it: it has the hiccups until it is patted, and then it sneezes all shapes into the sky.</summary>
    private IEnumerator<Wait> Hiccup(DropPlace hatch, ShapesNumDragger refused)
    {
        hatch.Enabled = false;
        belly.Object.ActiveSelf = true;
        belly.times = Math.Min(Pats + hiccups++, MostPats);
        var hiccuping = Run(KeepHiccuping());
        yield return Run(belly.Await());
        Stop(hiccuping);
        belly.Object.ActiveSelf = false;
        wrongParticle?.Play();
        GameSounds.Effects?.PlayOneShot(sneeze);
        rocket.PunchPlace(new Vector2(0.3f, 0), 0.6f, 4);
        if (hiccups > Patience)
        {
            cells.Remove(refused);
            refused.FlyAway();
        }
        foreach (var cell in cells)
        {
            cell.BlowUp(Sneezing - Chance.Range(0.4f, 1));
        }
        yield return Wait.Seconds(Sneezing);
        hatch.Enabled = true;
    }

    private IEnumerator<Wait> KeepHiccuping()
    {
        while (true)
        {
            GameSounds.Effects?.PlayOneShot(cough, 0.7f);
            rocket.PunchPlace(new Vector2(0.06f, 0.1f), 0.4f, 3);
            yield return Wait.Seconds(1.1f);
        }
    }

    /// <summary>One stroke for each that the sum makes; the child counts along.</summary>
    private void Pump()
    {
        if (inHatch is null || pumped >= Answer)
        {
            return;
        }
        Stop(asking);
        pumped++;
        HandTutorial.Here?.Succeed();
        audioSource1?.Play(numbers[pumped]);
        inHatch.Object.PunchScale(new Vector2(0.1f, -0.14f), 0.35f, 2);
        GameSounds.Effects?.PlayOneShot(stroke);
        var drop = new SceneObject("Drop") { Position = AnswerSpot.Position };
        var light = drop.Add<SpriteRenderer>();
        (light.Picture, light.Order) = (fuel, 41);
        drop.JumpTo(tanks[stage].Position, 0.5f, 0.4f).Then(() => drop.Destroy());
        if (pumped == Answer)
        {
            CallLater(() => isSolved = true, 0.6f);
        }
    }

    private IEnumerator<Wait> Fill(SceneObject tank)
    {
        yield return Wait.Seconds(0.9f);
        foreach (var cell in cells)
        {
            if (!cell.IsAtHome)
            {
                cell.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => cell.Object.Destroy());
                continue;
            }
            cell.Object.SetParent(tank);
            cell.Object.ScaleTo(0.24f, 0.5f);
            cell.Object.JumpLocalTo(Vector2.Zero, 0.8f, 0.5f).Then(() => rocket.PunchPlace(new Vector2(0.14f, 0), 0.5f, 6));
        }
        cells.Clear();
        AnswerSpot.Picture = null;
        smoke?.Emit(6);
    }

    private IEnumerator<Wait> Launch()
    {
        Stop(asking);
        OperatorSpot.Picture = SecondNumberSpot.Picture = FirstNumSpot.Picture = null;
        if (helmet.IsAtHome)
        {
            yield return camel.JumpTo(rocket.Position + new Vector2(-0.4f, 2), 1.4f, 0.7f);
            camel.SetParent(rocket);
        }
        audioSource1?.Play(launch);
        GameSounds.Effects?.PlayOneShot(roar);
        flames?.Play();
        smoke?.Play();
        rocket.TurnTo(32, 1).Ease(Ease.InOutSine);
        yield return rocket.MoveBy(new Vector2(0.6f, 0.6f), 1).Ease(Ease.InQuad);
        rocket.MoveBy(new Vector2(18, 11.5f), 1.5f).Ease(Ease.InQuad);
        yield return Wait.Seconds(1.2f);
        if (Plays.Bring(5))
        {
            yield return Run(moon.Land());
            winzumy.SayWhenQuiet(landed);
            yield break;
        }
        for (var i = 0; i < used.Count && stars is not null; i++)
        {
            var figure = stars.Copy<SpriteRenderer>(null, new Vector2(-4.6f + i * 4.2f, i == 1 ? 2.6f : 1.4f));
            figure.Picture = constellations[used[i]];
            figure.Need<ComeIn>().delay = i * 0.3f;
        }
        winzumy.SayWhenQuiet(surprise);
    }
}
