namespace Velundra.Kit;

/// <summary>
/// From one scene to the next: the picture closes round what was touched, and opens again on the new scene, which it
/// outlives. It stands in the Launcher.
/// </summary>
public sealed class SceneCurtain : Component
{
    private const float Closing = 0.35f;
    private const float Opening = 0.4f;

    public Iris iris = null!;
    public SoundClip? sound;

    /// <param name="focus">Where the finger was, in pixels of the view; without one, the middle.</param>
    /// <param name="load">Asks for the next scene; false where there is none, and the picture opens again.</param>
    public void Close(Vector2? focus, Func<bool> load)
    {
        Object.ActiveSelf = true;
        Sounds.PlayAt(sound);
        iris.MaskCenter = focus is { } place ? place / Screen.Size : new Vector2(0.5f);
        Run(Lead(load));
    }

    private IEnumerator<Wait> Lead(Func<bool> load)
    {
        yield return Change(Iris.Open, 0, Closing, Ease.OutQuad);
        var before = Scenes.Active;
        if (load())
        {
            Scenes.Keep(Object);
            yield return Wait.Until(() => !Scenes.IsOpening, 10, "the next scene");
            // Its first pictures take a moment.
            yield return Wait.Frame;
            yield return Wait.Frame;
        }
        iris.CatchesTouches = false;
        iris.MaskCenter = new Vector2(0.5f);
        yield return Change(0, Iris.Open, Opening, Ease.InQuad);
        if (Scenes.Active != before)
        {
            Object.Destroy();
            yield break;
        }
        iris.CatchesTouches = true;
        Object.ActiveSelf = false;
    }

    private Tween Change(float from, float to, float seconds, Ease ease) =>
        this.Change(from, to, seconds, scale => iris.MaskScale = scale).Ease(ease);
}
