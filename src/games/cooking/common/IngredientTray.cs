namespace Velundra.Games.Cooking.Common;

/// <summary>The tray on which the chosen ingredients gather. A soft light marks the place that comes next.</summary>
public class IngredientTray : Component
{
    private const float HoverTime = 0.3f;

    /// <summary>In the order in which they fill.</summary>
    public SceneObject[] slots = [];

    public float sequenceDelay = 4;
    public float slotScale = 0.16f;

    private float initialAlpha;
    private Routine? colorRoutine;

    [NotInScene]
    public int slotIndex { get; private set; }

    [NotInScene]
    public List<int> selectedIngredients { get; } = [];

    [NotInScene]
    public bool slotHover { get; set; }

    public bool trayIsFull => slotIndex >= slots.Length;

    public SceneObject? Slot => trayIsFull ? null : slots[slotIndex];

    public virtual bool HasRoomFor(int ingredient) => !trayIsFull;

    /// <summary>Small hands aim at the tray, not at a place on it.</summary>
    public bool IsUnder(Vector2 thing) => Need<Collider>().Contains(thing);

    /// <summary>Something lands on the present place.</summary>
    public void UnlockNextSlot(int index, float duration)
    {
        Mark(slots[slotIndex], "Untagged", 0, duration);
        slotIndex++;
        selectedIngredients.Add(index);
        if (Slot is { } next)
        {
            Mark(next, "Slot", initialAlpha, duration);
        }
    }

    /// <summary>The light makes room for what hovers over it.</summary>
    public void ChangeSlotAlpha(bool isNear)
    {
        if (slotHover || Slot is not { } slot)
        {
            return;
        }
        Stop(colorRoutine);
        slotHover = true;
        colorRoutine = Run(LerpAlpha(slot.Need<SpriteRenderer>(), isNear ? 0 : initialAlpha, HoverTime));
    }

    protected override void OnCreate()
    {
        initialAlpha = slots[0].Need<SpriteRenderer>().Alpha + 0.2f;
        slots[0].Tag = "Slot";
        foreach (var slot in slots)
        {
            slot.Need<SpriteRenderer>().Alpha = 0;
        }
        Run(TraySequence());
    }

    private IEnumerator<Wait> TraySequence()
    {
        yield return Wait.Seconds(sequenceDelay);
        VoiceLineBank.Instance?.PlaySFX("TrayPopUp");
        foreach (var slot in slots)
        {
            slot.ScaleTo(slotScale, 0.6f).Ease(Ease.OutCubic);
        }
        yield return Wait.Seconds(0.5f);
        if (Slot is { } first)
        {
            Mark(first, "Slot", initialAlpha, HoverTime);
        }
    }

    private void Mark(SceneObject slot, string tag, float alpha, float duration)
    {
        slot.Tag = tag;
        Run(LerpAlpha(slot.Need<SpriteRenderer>(), alpha, duration));
    }

    private IEnumerator<Wait> LerpAlpha(SpriteRenderer light, float alpha, float duration)
    {
        yield return light.FadeTo(alpha, duration).Ease(Ease.Linear);
        slotHover = false;
    }
}
