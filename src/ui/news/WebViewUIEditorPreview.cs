namespace Velundra.Ui;

/// <summary>Shows a page of the makers: in the family's own browser, behind the grown-ups' gate.</summary>
public sealed class WebViewUIEditorPreview : Component
{
    public SceneObject? panelWebView;
    public Button? closeButton;

    /// <summary>Whole, or what follows the address of the makers' server.</summary>
    public string testURL = "/testwebview/testwebview.php";

    private string Address => testURL.StartsWith('/') ? DataServer.Address + testURL : testURL;

    /// <summary>On their own side nobody asks grown-ups again.</summary>
    public void Open()
    {
        if (ParentsSide.IsHere)
        {
            Show();
        }
        else
        {
            ParentGateController.Ask(Show);
        }
    }

    public void CloseWebView() => panelWebView.Switch(false);

    private void Show()
    {
        if (!Desktop.OpenLink(Address))
        {
            Log.Warn("The makers' page has no address that can be opened");
        }
        CloseWebView();
    }

    protected override void OnStart() => closeButton?.Clicked += CloseWebView;
}
