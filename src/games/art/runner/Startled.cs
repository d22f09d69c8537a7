namespace Velundra.Games.Art.Runner;

/// <summary>Jumps when the runner passes: tea splashes, flowers nod, and whoever sits there is greeted.</summary>
public sealed class Startled : Component
{
    public SoundClip? sound;

    /// <summary>Somebody has breakfast here.</summary>
    public Person? who;

    protected override void OnContactEnter(Collider other)
    {
        if (other.Object.Get<ZumiRunnerController>() is not { } runner)
        {
            return;
        }
        GameSounds.Effects?.PlayOneShot(sound, 0.6f);
        if (who is null)
        {
            Object.PunchPlace(new Vector2(0, 0.3f), 0.6f, 4, 0.2f);
            Object.PunchTurn(9, 0.6f, 4);
        }
        else
        {
            who.Wave();
            runner.ms.Chat("ride");
        }
    }
}
