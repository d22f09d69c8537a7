namespace Velundra.Games.Daily.Dentist;

/// <summary>
/// A piece of the brace. Its own outline comes into its colour as the piece comes near, and there it clicks onto the tooth; from
/// others it bounces off.
/// </summary>
public sealed class DentistGame_Shape : Carried
{
    public ParticleSystem? dropParticle;

    private SpriteRenderer? shapeFill;
    private float currentTargetAlpha;

    protected override void OnStart()
    {
        base.OnStart();
        shapeFill = Find.First<DentistGame_ShapesSpawner>()!.FillOf(Object);
    }

    protected override void OnFrame()
    {
        var alpha = IsHeld && shapeFill is not null && Vector2.Distance(Position, shapeFill.Position) < reach ? 1 : 0;
        if (alpha != currentTargetAlpha)
        {
            currentTargetAlpha = alpha;
            shapeFill?.FadeTo(alpha, 0.3f).Ease(Ease.Linear);
        }
    }

    protected override void PickUp()
    {
        base.PickUp();
        VoiceLineBank.Instance?.PlaySFX("Grab");
    }

    protected override void BeTaken(DropPlace place)
    {
        VoiceLineBank.Instance?.PlaySFX("BraceDrop");
        Object.SetParent(place.Object);
        Object.MoveTo(place.Position, 0.2f).Ease(Ease.OutCubic);
        Object.TurnShortTo(0, 0.2f);
        Object.PunchScale(0.15f, 0.5f, 3);
        if (dropParticle is not null)
        {
            dropParticle.Position = place.Position;
            dropParticle.Play();
        }
        // From now on both are a part of the tooth, which rings when it is touched.
        Object.Add(new Tappable { sound = Content.Sound("dentist/ping"), bounce = 0.1f });
        place.Destroy();
        Find.First<BraceStep>()!.ShapePlaced();
    }

    protected override void BeRefused(DropPlace place)
    {
        HandTutorial.Here?.CountWrong();
        VoiceLineBank.Instance?.PlaySFX("Bounce");
        GameSounds.Narrator.Remark(Content.Sound("dentist/bounce1"), Content.Sound("dentist/bounce2"));
    }
}
