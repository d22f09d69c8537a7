namespace Velundra.FirstVisit;

/// <summary>On the page that asks whether Zumi can be heard: who says no is told what may help and hears him again. Who says so twice goes on without him.</summary>
public sealed class HearsNothing : Component
{
    /// <summary>What may help.</summary>
    public SceneObject help = null!;

    /// <summary>The word of the button that says no.</summary>
    public Label answer = null!;
    public Operation? goOn;

    public void No()
    {
        if (help.ActiveSelf)
        {
            goOn?.Invoke();
            return;
        }
        // In the app at least everything is on.
        (SoundSettings.NarrativeOn, SoundSettings.EffectsOn) = (true, true);
        help.ActiveSelf = true;
        answer.Text = "باشد برای بعد";
        Need<Speaks>().Say();
    }
}
