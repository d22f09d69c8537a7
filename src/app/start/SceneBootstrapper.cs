namespace Velundra.App;

/// <summary>The first moment of the app: a bar that fills while the next scene gets ready.</summary>
public sealed class SceneBootstrapper : Component
{
    public Slider? progressBar;
    public Label? progressText;
    public string targetSceneName = "1_MainMenu";
    public float fakeWaitTime = 0.5f;

    protected override void OnStart() => Run(Load());

    private IEnumerator<Wait> Load()
    {
        yield return Wait.Seconds(fakeWaitTime);
        var load = Scenes.LoadInBackground(targetSceneName);
        while (!load.IsDone)
        {
            var share = Math.Clamp(load.Progress / 0.9f, 0, 1);
            Show(share, $"{(int)(share * 100)}%");
            if (share >= 1 && !load.Allow)
            {
                Show(1, "۱۰۰%");
                yield return Wait.Seconds(0.2f);
                load.Allow = true;
            }
            yield return Wait.Frame;
        }
    }

    private void Show(float share, string text)
    {
        if (progressBar is not null)
        {
            progressBar.Value = share;
        }
        if (progressText is not null)
        {
            progressText.Text = text;
        }
    }
}
