namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>
/// Two children in turns: the lion begins, then comes the rabbit. Whoever plays next jumps into the middle of the
/// picture, then onto the magnet; its badge above stays large.
/// </summary>
public sealed class Players : Component
{
    public SceneObject lion = null!;
    public SceneObject rabbit = null!;
    public Picture? lionFace;
    public Picture? rabbitFace;

    /// <summary>The one who plays, on the crane's magnet.</summary>
    public SpriteRenderer onMagnet = null!;

    /// <summary>Jumps up when the turn changes.</summary>
    public SceneObject announced = null!;

    public AudioSource narrator = null!;
    public SoundClip? lionTurn;
    public SoundClip? rabbitTurn;
    public SoundClip? change;

    private SceneObject? next;

    public void Appear()
    {
        Object.ActiveSelf = true;
        Show(lion, rabbit, lionFace);
    }

    /// <param name="score">Cars landed: after an even number it is the lion's turn.</param>
    /// <param name="isAnnounced">Large and aloud, unless something greater happens just now.</param>
    public void Turn(int score, bool isAnnounced)
    {
        var isLion = score % 2 == 0;
        Show(isLion ? lion : rabbit, isLion ? rabbit : lion, isLion ? lionFace : rabbitFace);
        if (!isAnnounced)
        {
            return;
        }
        Sounds.PlayAt(change);
        narrator.SayNext(isLion ? lionTurn : rabbitTurn);
        announced.ActiveSelf = true;
        announced.Need<ImageView>().Picture = isLion ? lionFace : rabbitFace;
        announced.Get<Animator>()?.Play("Announce");
    }

    protected override void OnFrame() => next?.LocalScale = new Vector2(1.12f + 0.05f * (float)Math.Sin(Clock.Now * 2 * MathF.PI / 1.6f));

    private void Show(SceneObject playing, SceneObject waiting, Picture? face)
    {
        next = playing;
        playing.Need<ImageView>().FadeTo(1, 0.3f);
        waiting.Need<ImageView>().FadeTo(0.55f, 0.3f);
        waiting.ScaleTo(0.7f, 0.3f);
        onMagnet.Picture = face;
    }
}
