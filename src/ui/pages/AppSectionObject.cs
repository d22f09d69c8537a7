namespace Velundra.Ui;

/// <summary>The panels of a family's first visit, one at a time.</summary>
[NotInBundles]
public sealed class AppSectionObject : Component
{
    private const string SelectedKey = "AppSelectedPanelIndex";

    public List<SceneObject> listPanel = [];

    public void SetActivePanel(int index)
    {
        if (index < 0 || index >= listPanel.Count)
        {
            Log.Warn($"Index out of range in SetActivePanel: {index}");
            return;
        }
        for (var i = 0; i < listPanel.Count; i++)
        {
            listPanel[i].ActiveSelf = i == index;
        }
        Store.Set(SelectedKey, index);
    }
}
