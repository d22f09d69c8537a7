namespace Velundra.Games.Skill.FeelingsLogic;

/// <summary>A dog out of the rain. It shakes itself once just when the cards come, and they are full of mud, which a touch wipes away.</summary>
public sealed class WetDog : Component
{
    private const float Shaking = 1;

    /// <summary>"Wipe the cards!"</summary>
    public SoundClip? task;

    /// <summary>Lies on a card.</summary>
    public SceneObject mud = null!;
    public ParticleSystem? drops;
    public SoundClip? splash;

    private readonly List<SceneObject> muddy = [];

    /// <summary>Mud that still hides a face.</summary>
    public SceneObject? Next => muddy.Find(one => one.Exists() && one.IsActive);

    public IEnumerator<Wait> Shake(IReadOnlyList<SceneObject> cards)
    {
        var dog = Need<Animal>();
        dog.Answer();
        Object.PunchTurn(9, Shaking, 9);
        drops?.Play();
        GameSounds.Effects?.PlayOneShot(splash);
        foreach (var card in cards)
        {
            muddy.Add(mud.Copy(card, card.Position));
        }
        GameSounds.Narrator.SayWhenQuiet(task, () => Next is null);
        yield return Wait.Until(() => Next is null);
    }
}
