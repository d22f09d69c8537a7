namespace Velundra.Spare;

/// <summary>Lets the moments of an animation direct the mascot: each call is one state, at once.</summary>
public sealed class PlayAnimZumi_Tutorial : Component
{
    public Animator zumi = null!;

    public void play_BackRight() => zumi.Play("Run_BackRight");

    public void Idle_BackRight() => zumi.Play("Idle_BackRight");

    public void play_Left() => zumi.Play("Run_Left");

    public void Idle_Left() => zumi.Play("Idle_Left");

    public void play_Front() => zumi.Play("Run_Front");

    public void Idle_Front() => zumi.Play("Idle_Front");

    public void play_Right() => zumi.Play("Run_Right");

    /// <summary>The state is spelled so.</summary>
    public void Idle_Right() => zumi.Play("Idel_Right");

    public void play_Back() => zumi.Play("Run_Back");

    public void play_Idle() => zumi.Play("Idle_Back");

    public void play_FrontRight() => zumi.Play("Run_FrontRight");

    public void Idle_FrontRight() => zumi.Play("Idle_FrontRight");
}

/// <summary>The same for whatever rises and goes down again with a puff.</summary>
public sealed class Play_Anim : Component
{
    public Animator zumi = null!;
    public ParticleSystem? pa;

    public void set_trigger() => zumi.Trigger("Up");

    public void set_trigger2() => zumi.Trigger("ExitUP");

    public void play_pa() => pa?.Play();
}
