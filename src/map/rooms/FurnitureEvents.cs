namespace Velundra.Map;

/// <summary>A new piece of furniture has arrived: from now on it can be taken.</summary>
public sealed class EnvironmentUnlockNotifier : Component
{
    public string completedStateName = "UnlockedIdle";
    public EnvironmentInteractable? interactable;
    public Animator? animator;

    public void OnUnlockAnimationFinished()
    {
        (animator ?? Get<Animator>())?.Play(completedStateName);
        (interactable ?? Get<EnvironmentInteractable>())?.SetInteractable(true);
    }
}

/// <summary>Sparkles that an animation asks for.</summary>
public sealed class PlayParticle : Component
{
    public ParticleSystem? portal;
    public ParticleSystem? open;

    public void play_portal() => portal?.Play();

    public void play_open() => open?.Play();
}
