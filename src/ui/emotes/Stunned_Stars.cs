namespace Velundra.Ui;

/// <summary>Stars go round a dizzy head.</summary>
public sealed class Stunned_Stars : PassingEmote
{
    public SceneObject? stunnedStarsFX;

    protected override SceneObject? Effect => stunnedStarsFX;

    protected override void OnFire() => Run(Stunned());

    private IEnumerator<Wait> Stunned() => ShowFor(6);
}
