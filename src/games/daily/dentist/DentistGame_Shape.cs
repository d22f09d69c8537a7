namespace Velundra.Games.Daily.Dentist;

/// <summary>A piece of the brace. Over its own outline it clicks onto the tooth; from others it bounces off.</summary>
public sealed class DentistGame_Shape : Carried
{
    public ParticleSystem? dropParticle;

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
        Object.TurnShortTo(place.Object.Angle, 0.2f);
        Object.PunchScale(0.15f, 0.5f, 3);
        if (dropParticle is not null)
        {
            dropParticle.Position = place.Position;
            dropParticle.Play();
        }
        // From now on both are a part of the tooth, which rings when it is touched.
        Object.Add(new Tappable { sound = Content.Sound("dentist/ping"), bounce = 0.1f });
        place.Destroy();
        Find.First<DentistGame_TaskManager>()!.ShapePlaced();
    }

    protected override void BeRefused(DropPlace place)
    {
        VoiceLineBank.Instance?.PlaySFX("Bounce");
        GameSounds.Narrator.Remark(Content.Sound("dentist/bounce1"), Content.Sound("dentist/bounce2"));
    }
}
