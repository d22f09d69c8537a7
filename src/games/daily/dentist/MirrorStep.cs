namespace Velundra.Games.Daily.Dentist;

/// <summary>Zumi looks into the mirror, and the brace throws its shapes among the cranes. Who has heard enough of his song touches him.</summary>
public sealed class MirrorStep : DentistGame_TaskManager
{
    public SceneObject mirror = null!;
    public List<SpriteRenderer> mirrored = [];
    public Picture[] pieces = [];
    public ParticleSystem? thrown;

    protected override IEnumerator<Wait> ProgressSequence()
    {
        for (var i = 0; i < mirrored.Count; i++)
        {
            var kind = gameManager.Brace.Count > i ? gameManager.Brace[i] : i;
            (mirrored[i].Picture, mirrored[i].Object.LocalAngle) = (pieces[kind], DentistGame_ShapesSpawner.TurnOf(kind));
        }
        yield return Wait.Seconds(sequenceStartDelay);
        Audio.PlaySFX("Slide");
        mirror.MoveTo(mirror.Position, 0.6f).From(mirror.Position - new Vector2(0, 9)).Ease(Ease.OutBack);
        gameManager.zumi.LookAt(mirror.Position, 6);
        ShowToTouch(gameManager.zumi.Object);
        // Nothing is left to be done: who taps along needs no help.
        LetChoose();
        yield return Wait.Seconds(0.7f);
        if (Deck.Draw("DentistGame.end", 2) == 1)
        {
            zumiAnim?.FadeTo("Sing", 0.2f);
            Audio.PlayVoiceLine("Sing");
            yield return new Impatience().Quiet(9);
        }
        gameManager.zumi.Cheer();
        thrown?.Play();
        Audio.PlaySFX("StarParticle");
        foreach (var crane in Find.All<PaperCrane>())
        {
            crane.Swoop();
        }
        Audio.PlayVoiceLine("Happy");
        yield return Wait.Seconds(1.5f);
        yield return new Impatience().Quiet(4);
        GameIsFinished(sequenceEndDelay);
    }
}
