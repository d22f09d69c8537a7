namespace Velundra.Kit;

/// <summary>
/// Plays a game's steps one after the other: each is a template with a <see cref="StepScript"/>, which says when it is
/// done. A cover hides every change.
/// </summary>
public abstract class StepHost : Component
{
    private const float CoverTime = 1;

    public List<SceneObject> stepPrefabs = [];
    public SceneObject? stepParentTransform;

    /// <summary>Covers the picture whenever it is switched on, within a second.</summary>
    public SceneObject? transition_in;

    /// <summary>Uncovers it.</summary>
    public SceneObject? transition_out;

    [NotInScene]
    public SceneObject? currentStep { get; private set; }

    /// <summary>The step that is played; a scene may begin with another than the first.</summary>
    public int stepIndex { get; set; }

    public void CreateStep(int index)
    {
        if (index >= 0 && index < stepPrefabs.Count)
        {
            currentStep = stepPrefabs[index].Copy(stepParentTransform);
        }
    }

    public void StepCompleted()
    {
        stepIndex++;
        LoadStep();
    }

    public void LoadStep() => Run(BetweenSequenceTransition());

    protected override void OnStart() => CreateStep(stepIndex);

    private IEnumerator<Wait> BetweenSequenceTransition()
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
