namespace Velundra.Games.Science.SpaceStation;

/// <summary>The word over the station: a gap for each letter, from right to left, and in the end all joined.</summary>
public sealed class DynamicWordFrame : Component
{
    public Element wordFrameRect = null!;
    public SceneObject slotPrefab = null!;
    public Label joined = null!;
    public float slotWidth = 110;
    public float slotSpacing = 10;

    /// <summary>What the frame's ends and the picture beside the word take.</summary>
    public float margin = 210;

    private readonly List<SlotItemUI> currentSlots = [];

    public void SetWord(string word, bool startFilled)
    {
        foreach (var slot in currentSlots)
        {
            slot.Object.Destroy();
        }
        currentSlots.Clear();
        joined.Text = "";
        var step = slotWidth + slotSpacing;
        wordFrameRect.Width = margin + step * word.Length - slotSpacing;
        for (var i = 0; i < word.Length; i++)
        {
            var slot = slotPrefab.Copy(Object).Need<SlotItemUI>();
            slot.Need<Element>().AnchoredPosition = new Vector2(step * ((word.Length - 1) / 2f - i) - 66, 2);
            slot.Setup(word, i);
            if (startFilled)
            {
                slot.Fill(false);
            }
            else
            {
                slot.SetGhost();
            }
            currentSlots.Add(slot);
        }
    }

    public SlotItemUI? GetSlot(int index) => currentSlots.ElementAtOrDefault(index);

    public void SetAllSlotsToGhost(bool withLetters)
    {
        foreach (var slot in currentSlots)
        {
            slot.SetGhost(withLetters);
        }
    }

    /// <summary>The letters take each other's hands.</summary>
    public void Join(string word)
    {
        foreach (var slot in currentSlots)
        {
            slot.Object.StopTweens();
            slot.Object.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        }
        joined.Text = word;
        joined.Object.ScaleTo(1, 0.6f).From(new Vector2(0.3f)).Ease(Ease.OutBack);
    }
}
