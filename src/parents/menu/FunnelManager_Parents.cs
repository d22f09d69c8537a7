namespace Velundra.Parents.Menu;

/// <summary>Tells the makers how far families come with their child's profile: each step once.</summary>
public sealed class FunnelManager_Parents : Component
{
    private const string StepKeyPrefix = "ParentFunnelStep_";

    private static readonly string[] Events = ["Step0_EnterSection", "Step1_SelectGender", "Step2_EnterName", "Step3_EnterAge", "Step4_SelectSkills", "Step5_EnterPhone"];

    public void RunStep0_EnterParentSection() => Tell(0);

    public void RunStep1_SelectGender() => Tell(1);

    public void RunStep2_EnterName() => Tell(2);

    public void RunStep3_EnterAge() => Tell(3);

    public void RunStep4_SelectSkills() => Tell(4);

    /// <summary>Who leaves it for later has not given one.</summary>
    public void RunStep5_EnterPhoneNumber()
    {
        if (PhoneNumber.Own.Length > 0)
        {
            Tell(5);
        }
    }

    public static bool IsStepCompleted(int step) => Store.Int(StepKeyPrefix + step) == 1;

    public static void MarkStepComplete(int step) => Store.Set(StepKeyPrefix + step, 1);

    protected override void OnStart()
    {
        DesignEvents.Send("getData_version:" + Edition.Version);
        RunStep0_EnterParentSection();
    }

    private static void Tell(int step)
    {
        if (!IsStepCompleted(step))
        {
            DesignEvents.Send("ParentFunnel:" + Events[step]);
            MarkStepComplete(step);
        }
    }
}
