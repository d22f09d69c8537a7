/*
 * Runs one choice from the popping up of the wands to the wand in Zumi's hand. StartSpawnFlow
 * shows the choices and then opens the input; a touch found in OnFrame goes to SelectObject, which
 * locks the input again and lets Take finish. The lock is the one gate between these steps.
 * Choices and hand objects belong together by their index, and that index is what listeners get at
 * the end.
 */
namespace Velundra.Games.Art.Wizard;

/// <summary>
/// Wands pop up and bob about; the child taps one. The others vanish, the chosen one glides to the middle, and Zumi holds it.
/// </summary>
public sealed class Wizard_SelectionFlow : Component
{
    /// <summary>Of a wand, from its middle: there sits the magic.</summary>
    private static readonly Vector2 Sign = new(0, 1.2f);

    public Zumi? Zumi;

    /// <summary>The choices, and the same in Zumi's hand.</summary>
    public List<SceneObject> spawnObjects = [];
    /// <summary>
    /// Matched to spawnObjects by position. Where an entry is missing, Take skips the hand and
    /// still reports the choice.
    /// </summary>
    public List<SceneObject> handObjects = [];

    public float spawnDuration = 0.35f;
    public float spawnInitialDelay = 0.15f;
    public float delayBetweenSpawns = 0.12f;
    public float floatDistance = 0.2f;
    public float floatDuration = 1;
    public Ease floatEase = Ease.InOutSine;
    public float selectDelayBeforeMove = 0.4f;
    public SceneObject? centerPoint;
    public float moveToCenterDuration = 0.25f;
    public Ease moveToCenterEase = Ease.OutQuad;
    public float shrinkDuration = 0.15f;
    public Ease shrinkEase = Ease.InBack;
    public float handPopupDuration = 0.35f;
    public Ease handPopupEase = Ease.OutBack;
    public ParticleSystem[] disappearVfx = [];
    public ParticleSystem? handVfx;
    public SoundClip? pop;
    public SoundClip? pick;

    /// <summary>
    /// Filled in OnCreate, before any size is set to zero; Spawn and Take grow things back to these
    /// sizes.
    /// </summary>
    private readonly Dictionary<SceneObject, Vector2> originalScales = [];
    private bool isInputLocked = true;

    public event Action<int>? OnSelectionFlowCompleted;

    /// <summary>The child may choose.</summary>
    public bool IsOpen => !isInputLocked;

    public void StartSpawnFlow() => Run(Spawn());

    public void SelectObject(SceneObject selected)
    {
        var index = spawnObjects.IndexOf(selected);
        // Turns away a second touch as well as an object that isn't among the choices, for which
        // IndexOf gives -1.
        if (isInputLocked || index < 0)
        {
            return;
        }
        isInputLocked = true;
        HandTutorial.Here?.Succeed();
        GameSounds.Effects?.PlayOneShot(pick);
        // Handed out in order to the wands not chosen; when there are fewer effects than wands,
        // the rest vanish without one.
        var effects = disappearVfx.AsEnumerable().GetEnumerator();
        foreach (var other in spawnObjects)
        {
            // The chosen wand has to stop bobbing too, or it would pull against the move to the
            // middle.
            other.StopTweens();
            if (other == selected)
            {
                continue;
            }
            if (effects.MoveNext())
            {
                effects.Current.Position = other.Position;
                effects.Current.Play();
            }
            other.ScaleTo(0, 0.15f).Ease(Ease.InBack).Then(() => other.ActiveSelf = false);
        }
        Run(Take(selected, index));
    }

    protected override void OnCreate()
    {
        foreach (var thing in spawnObjects.Concat(handObjects))
        {
            // TryAdd lets a thing stand in both lists without an exception.
            originalScales.TryAdd(thing, thing.LocalScale);
            thing.ActiveSelf = false;
        }
    }

    protected override void OnFrame()
    {
        if (!isInputLocked && Touches.First is { Phase: TouchPhase.Began } touch && !Touches.IsOverInterface(touch.Id))
        {
            // Looks through everything under the finger, so something else lying there doesn't
            // hide a wand. The first wand found is taken.
            foreach (var collider in Physics.AllAt(touch.World))
            {
                if (spawnObjects.Contains(collider.Object))
                {
                    SelectObject(collider.Object);
                    return;
                }
            }
        }
    }

    private IEnumerator<Wait> Spawn()
    {
        yield return Wait.Seconds(spawnInitialDelay);
        for (var i = 0; i < spawnObjects.Count; i++)
        {
            var thing = spawnObjects[i];
            thing.ActiveSelf = true;
            thing.LocalScale = Vector2.Zero;
            GameSounds.Effects?.PlayOneShot(pop);
            thing.ScaleTo(originalScales[thing], spawnDuration).Ease(Ease.OutBack);
            // The first wand sets off downwards, the others upwards.
            thing.MoveBy(new Vector2(0, i == 0 ? -floatDistance : floatDistance), floatDuration).Ease(floatEase).BackAndForth();
            // The next wand starts while the last one still grows, but the input opens only when
            // the final one is full size: for three wands after 0.15 + 0.12 + 0.12 + 0.35 = 0.74
            // seconds.
            yield return Wait.Seconds(i == spawnObjects.Count - 1 ? spawnDuration : delayBetweenSpawns);
        }
        isInputLocked = false;
    }

    private IEnumerator<Wait> Take(SceneObject selected, int index)
    {
        // With the default value this outlasts the 0.15 seconds in which the others vanish.
        yield return Wait.Seconds(selectDelayBeforeMove);
        if (centerPoint is not null)
        {
            yield return selected.MoveTo(centerPoint.Position, moveToCenterDuration).Ease(moveToCenterEase);
        }
        Zumi?.Do("Take");
        yield return selected.ScaleTo(0, shrinkDuration).Ease(shrinkEase);
        selected.ActiveSelf = false;
        if (handObjects.ElementAtOrDefault(index) is { } hand)
        {
            hand.ActiveSelf = true;
            yield return hand.ScaleTo(originalScales[hand], handPopupDuration).From(Vector2.Zero).Ease(handPopupEase);
            // Worked out after the growing, as ToWorld depends on the size the hand has at that
            // moment.
            handVfx?.Position = hand.Children[0].ToWorld(Sign);
            handVfx?.Play();
        }
        OnSelectionFlowCompleted?.Invoke(index);
    }
}
