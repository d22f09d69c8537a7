namespace Velundra.Games.Daily.Dentist;

/// <summary>What the steps at the dentist's share.</summary>
public abstract class DentistGame_TaskManager : StepScript
{
    /// <summary>In units of his drawing.</summary>
    private static readonly Vector2 Muzzle = new(422, 580), Feet = new(450, 1162);

    /// <summary>How much of the head's sway the mouth has.</summary>
    private const float Calm = 0.5f;

    /// <summary>Where Zumi is in this step; nowhere where a picture of its own covers the room.</summary>
    public DentistView view;

    /// <summary>What a finger touches when it means the tool.</summary>
    public Handle? mouth;

    /// <summary>Played when the step is done.</summary>
    public ParticleSystem? sparkle;

    private Vector2 mouthPlace;

    protected DentistGame_GameManager gameManager { get; private set; } = null!;

    protected static DentistGame_AudioManager Audio => (DentistGame_AudioManager)VoiceLineBank.Instance!;

    protected override void OnStart()
    {
        gameManager = Find.First<DentistGame_GameManager>()!;
        gameManager.PutZumi(view);
        mouthPlace = mouth?.Position ?? default;
        base.OnStart();
    }

    /// <summary>The open mouth goes along with the head, more calmly, so that a small hand hits what is in it.</summary>
    protected override void OnLateFrame()
    {
        if (view == DentistView.Near && mouth is not null)
        {
            var face = gameManager.zumi.Need<Puppet>();
            var (at, beside) = (face.PlaceOn("head", Muzzle), face.PlaceOn("head", Muzzle + new Vector2(100, 0)));
            // Where it would be if he stood quite still.
            var still = face.Position + new Vector2(Muzzle.X - Feet.X, Feet.Y - Muzzle.Y) * (face.Height / 1100 / Screen.PixelsPerUnit * face.Object.Scale.X);
            mouth.Position = mouthPlace + (at - still) * Calm;
            mouth.Object.Angle = MathF.Atan2(beside.Y - at.Y, beside.X - at.X) * 180 / MathF.PI * Calm;
        }
    }

    protected static SoundClip Line(string name) => Content.Sound($"dentist/{name}");

    /// <summary>The tool comes, and the hand shows what it is for.</summary>
    protected void Begin(HandTool tool, Vector2 from, string line, Func<bool> isDone)
    {
        Audio.PlaySFX("Slide");
        tool.ComeFrom(from);
        mouth?.of = tool.Object;
        ShowToTouch(tool.Object, tool.spot);
        Audio.Ask(line, isDone);
        CallLater(() =>
        {
            if (!isDone())
            {
                ShowHint("drag", tool.Object, tool.spot);
            }
        }, 0.8f);
    }

    protected void End(HandTool? tool = null)
    {
        canDrag = false;
        EndHint();
        mouth?.of = null;
        Audio.StopSFX();
        tool?.GoHome();
        sparkle?.Play();
        Audio.PlaySFX("StarParticle");
    }

    /// <summary>Whoever has just done something hears what is said of it before the curtain; whoever can't wait goes on with a touch.</summary>
    /// <param name="toy">Answers that touch.</param>
    protected IEnumerator<Wait> Advance(SceneObject? toy)
    {
        ShowToTouch(toy);
        var child = new Impatience();
        yield return child.Seconds(sequenceEndDelay);
        yield return child.Quiet(3);
        HandTutorial.Here?.PauseTutorial();
        gameManager.StepCompleted();
    }

    /// <summary>For whoever rests; the hand doesn't come yet.</summary>
    protected static void ShowToTouch(SceneObject? thing, SceneObject? place = null)
    {
        HandTutorial.Here?.ResetValues();
        HandTutorial.Here?.Point(thing, place);
    }
}
