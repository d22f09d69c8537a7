namespace Velundra.Games.Daily.Boxes;

/// <summary>Zumi's question: the thing that he looks for, or only an ear and its sound.</summary>
public sealed class ResultCloud : Component
{
    public SpriteRenderer resultSpr = null!;
    public Picture ear = null!;

    private BoxSoundObjectFinal wanted = null!;

    public void Appear(BoxSoundObjectFinal wanted, bool bySound)
    {
        this.wanted = wanted;
        resultSpr.Picture = bySound ? ear : wanted.type.sprite;
        Object.ActiveSelf = true;
        Object.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    /// <summary>The sound that is looked for; the picture moves with it as its box does.</summary>
    public IEnumerator<Wait> Hum()
    {
        Sounds.PlayAt(wanted.audioClip, Position, isSubject: true);
        for (var time = 0f; time < Shaking.Length; time += Clock.Delta)
        {
            (resultSpr.Object.LocalPosition, resultSpr.Object.Angle) = Shaking.At(wanted.material, time);
            yield return Wait.Frame;
        }
    }
}
