/*
 * Puts the germ at one of the places in germPos, hands the child the camera, and waits until
 * DentistCamera reports the find through GermWasFound. Then the camera settles on the germ and the
 * step goes on.
 */
namespace Velundra.Games.Daily.Dentist;

/// <summary>A germ hides where only the camera sees it.</summary>
public sealed class CameraStep : DentistGame_TaskManager
{
    public DentistCamera monitor = null!;
    public List<SceneObject> germPos = [];

    [NotInScene]
    public bool germFound { get; private set; }

    public void GermWasFound() => germFound = true;

    protected override IEnumerator<Wait> ProgressSequence()
    {
        monitor.Places = germPos;
        monitor.germ.Position = Deck.Draw("DentistGame.hiding", germPos).Position;
        yield return Wait.Seconds(sequenceStartDelay);
        Begin(monitor, new Vector2(7, 0), "XRay", () => germFound);
        Find.First<Reminder>()?.Task = () => Line("xray-left");
        yield return Wait.Until(() => germFound);
        // Without a tool here the camera isn't sent home, which would pull against the glide onto
        // the germ.
        End();
        monitor.Enabled = false;
        monitor.Object.MoveTo(monitor.germ.Position, 0.25f).Ease(Ease.OutCubic);
        monitor.germ.PunchScale(0.3f, 0.8f, 3);
        Audio.PlayVoiceLine("GermFound");
        yield return Run(Advance(mouth?.Object));
    }
}
