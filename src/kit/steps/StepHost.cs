namespace Velundra.Kit;

/// <summary>
/// Plays a game's steps one after the other. Each is a class and, of the same name, a template in the scene with all that it needs;
/// it says itself when it is done. A cover hides every change.
/// </summary>
public abstract class StepHost : Component
{
    private const float CoverTime = 1;

    public SceneObject? stepParentTransform;

    /// <summary>Covers the picture whenever it is switched on, within a second.</summary>
    public SceneObject? transition_in;

    /// <summary>Uncovers it.</summary>
    public SceneObject? transition_out;

    /// <summary>The templates of the steps, in their order.</summary>
    [NotInScene]
    public List<SceneObject> stepPrefabs { get; } = [];

    [NotInScene]
    public SceneObject? currentStep { get; private set; }

    /// <summary>The step that is played; a scene may begin with another than the first.</summary>
    public int stepIndex { get; set; }

    /// <summary>The game from its beginning to its end.</summary>
    protected abstract IReadOnlyList<Type> Steps { get; }

    public void CreateStep(int index)
    {
        if (index >= 0 && index < stepPrefabs.Count)
        {
            currentStep = stepPrefabs[index].Copy(stepParentTransform);
            currentStep.Get<StepScript>()?.sequenceNumber = index;
        }
    }

    public void StepCompleted()
    {
        stepIndex++;
        LoadStep();
    }

    public void LoadStep() => Run(BetweenSequenceTransition());

    protected override void OnCreate()
    {
        foreach (var step in Steps)
        {
            if (Object.Scene.Template(step.Name) is { } template)
            {
                stepPrefabs.Add(template);
            }
            else
            {
                Log.Error($"{Object.Scene.Name} has no template {step.Name} for the step of this name");
            }
        }
    }

    protected override void OnStart() => CreateStep(stepIndex);

    protected virtual IEnumerator<Wait> BetweenSequenceTransition()
    {
        transition_in.Switch(true);
        yield return Wait.Seconds(CoverTime);
        currentStep?.Destroy();
        CreateStep(stepIndex);
        transition_in.Switch(false);
        transition_out.Switch(true);
        yield return Wait.Seconds(CoverTime);
        transition_out.Switch(false);
    }
}
