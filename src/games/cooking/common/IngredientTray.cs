namespace Velundra.Games.Cooking.Common;

/// <summary>The tray on which the chosen ingredients gather. A soft light marks the place that comes next.</summary>
public class IngredientTray : Component
{
    private const float HoverTime = 0.3f;

    /// <summary>From the cook's feet to the top of his head.</summary>
    private static readonly Vector2 Head = new(0, 4.5f);

    /// <summary>In the order in which they fill.</summary>
    public SceneObject[] slots = [];

    /// <summary>Where things are let go for it. It reaches up to the shelves, and is in no finger's way there.</summary>
    public Collider area = null!;

    public float sequenceDelay = 4;
    public float slotScale = 0.16f;

    private float initialAlpha;
    private Routine? colorRoutine;
    private SceneObject? thrown;

    [NotInScene]
    public int slotIndex { get; private set; }

    [NotInScene]
    public List<int> selectedIngredients { get; } = [];

    [NotInScene]
    public bool slotHover { get; set; }

    /// <summary>What the cook has asked for; as long as that is nothing, anything will do.</summary>
    [NotInScene]
    public IReadOnlyList<int> Wanted { get; set; } = [];

    /// <summary>Something wrong is in the air, and everybody watches it.</summary>
    public bool IsThrowing => thrown.Exists();

    /// <summary>Whether what is wrong leaves for good; else it only goes home.</summary>
    public virtual bool TakesAway => true;

    /// <summary>Something else lay on it than what was asked for.</summary>
    public event Action? Refused;

    public bool trayIsFull => slotIndex >= slots.Length;

    public SceneObject? Slot => trayIsFull ? null : slots[slotIndex];

    /// <summary>Where the hint hand carries things.</summary>
    public virtual SceneObject? Goal => Slot;

    public virtual bool HasRoomFor(int ingredient) => !trayIsFull && (Wanted.Count == 0 || IsMissing(ingredient));

    protected bool IsMissing(int ingredient) => Wanted.Contains(ingredient) && !selectedIngredients.Contains(ingredient);

    /// <summary>Small hands aim at the tray, not at a place on it.</summary>
    public bool IsUnder(Vector2 thing) => area.Contains(thing);

    /// <summary>Not that one! It lands on an end of the tray, and then there is one less to choose from: the tray is a seesaw.</summary>
    public IEnumerator<Wait> Throw(SceneObject thing)
    {
        thrown = thing;
        HandTutorial.Here?.CountWrong();
        yield return thing.JumpTo(slots[^1].Position + new Vector2(0.8f, 0.2f), 0.7f, 0.35f);
        Refused?.Invoke();
        yield return Run(TakeAway(thing));
        thing.Destroy();
    }

    /// <summary>It flies onto the cook's head, and sits there until it was tapped off.</summary>
    protected virtual IEnumerator<Wait> TakeAway(SceneObject thing)
    {
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/boing"));
        Object.PunchTurn(5, 1.2f, 4);
        thing.TurnBy(-720, 0.9f);
        yield return thing.JumpTo(Find.Tagged("Zumi")!.Position + Head, 2, 0.9f);
        yield return Run(thing.Add<Clinging>().Await(7));
        thing.TurnBy(-360, 0.7f);
        yield return thing.JumpTo(new Vector2(thing.Position.X - 2, -8), 2, 0.7f);
    }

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
