namespace Velundra.App;

/// <summary>The first moment of the app: a bar that fills while the next scene gets ready.</summary>
public sealed class SceneBootstrapper : Component
{
    public Slider? progressBar;
    public Label? progressText;
    public string targetSceneName = "1_MainMenu";

    /// <summary>Where a child goes that has been here before; empty, it goes where all others go.</summary>
    public string homeSceneName = "";
    public float fakeWaitTime = 0.5f;

    protected override void OnStart() => Run(Load());

    private IEnumerator<Wait> Load()
    {
        for (var elapsed = 0f; elapsed < fakeWaitTime; elapsed += Clock.Delta)
        {
            Show(0.9f * elapsed / fakeWaitTime);
            yield return Wait.Frame;
        }
        // Whoever comes by a link or a reminder is on the way elsewhere, or is asked for a grown-up's yes first.
        yield return Wait.Until(() => !Scenes.IsOpening && !Covers.Scene);
        var load = Scenes.LoadInBackground(homeSceneName.Length > 0 && InitialSceneManager.IsAtHome ? homeSceneName : targetSceneName);
        while (!load.IsDone)
        {
            var share = Math.Clamp(load.Progress / 0.9f, 0, 1);
            Show(Math.Max(0.9f, share));
            if (share >= 1 && !load.Allow)
            {
                Show(1, "۱۰۰%");
                yield return Wait.Seconds(0.2f);
                load.Allow = true;
            }
            yield return Wait.Frame;
        }
    }

    private void Show(float share, string? text = null)
    {
        if (progressBar is not null)
        {
            progressBar.Value = share;
        }
        if (progressText is not null)
        {
            progressText.Text = text ?? $"{(int)(share * 100)}%";
        }
    }
}
