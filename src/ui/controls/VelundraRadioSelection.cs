namespace Velundra.Ui;

/// <summary>
/// A question with a few answers. An answer is chosen while its image shows; what stands in it first is the answer
/// itself and always to be seen, what stands second is the tick. See Choice.xml.
/// </summary>
public sealed class VelundraRadioSelection : Component
{
    private const float OpeningTime = 0.1f;

    public ImageView[] RadioButtons = [];

    /// <summary>The section of the parents' first questions that follows this one.</summary>
    public int sceneIndex;

    public string key = "";
    public string data = "";

    /// <summary>How many answers are chosen, where several may be.</summary>
    public int multiSelectionNumber;

    public int maxMultiSelectionNumber;

    /// <summary>Waits for the first answer.</summary>
    public Button? nextPageB;

    /// <summary>For the first moment only.</summary>
    public bool isFunctionCalled;

    public SceneObject? LoginSectionObject;

    /// <summary>This one and no other.</summary>
    public void SelectButton(int index)
    {
        LetGoOn();
        Clear();
        Mark(index, true);
    }

    /// <summary>One more; when all that are allowed are chosen, it begins anew with this one.</summary>
    public void SelectButtonMultiSelection(int index)
    {
        LetGoOn();
        if (multiSelectionNumber >= maxMultiSelectionNumber)
        {
            Clear();
            multiSelectionNumber = 0;
        }
        if (index >= 0 && index < RadioButtons.Length && !RadioButtons[index].Enabled)
        {
            multiSelectionNumber++;
            Mark(index, true);
        }
    }

    /// <summary>What an answer stands for, to be kept by <see cref="SaveData"/>.</summary>
    public void GetData(string d) => data = d;

    public void SaveData()
    {
        if (key != "")
        {
            Store.Set(key, data);
        }
    }

    protected override void OnStart()
    {
        Open(true);
        CallLater(() => Open(false), OpeningTime);
    }

    private void Open(bool isOpening)
    {
        isFunctionCalled = isOpening;
        LoginSectionObject.Switch(isOpening);
    }

    private void LetGoOn()
    {
        if (nextPageB.Exists())
        {
            nextPageB.Interactable = true;
        }
    }

    private void Clear()
    {
        for (var i = 0; i < RadioButtons.Length; i++)
        {
            Mark(i, false);
        }
    }

    private void Mark(int index, bool isChosen)
    {
        if (index < 0 || index >= RadioButtons.Length)
        {
            return;
        }
        var button = RadioButtons[index];
        button.Enabled = isChosen;
        if (button.Object.Children.Count > 1)
        {
            button.Object.Children[1].ActiveSelf = isChosen;
        }
    }
}
