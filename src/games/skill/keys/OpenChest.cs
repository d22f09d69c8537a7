namespace Velundra.Games.Skill.Keys;

/// <summary>
/// The key turns in its lock, the lid springs open, a toy looks out and says what it is. When the stage is done, the toy jumps
/// to the others on the bench, and the chest goes.
/// </summary>
public sealed class OpenChest : Component
{
    /// <summary>Time to enjoy the last toy before the stage clears.</summary>
    public const float Farewell = 1.6f;

    /// <summary>As long as the sound of the lock.</summary>
    private const float Turning = 0.22f;

    /// <summary>By then the toy has been named.</summary>
    private const float Naming = 1.8f;

    private static readonly Vector2 LooksOut = new(0, 0.85f);

    public SoundClip? lid;
    public SoundClip[] voices = [];

    /// <summary>Lid and front of the open chest.</summary>
    public SceneObject? inside;

    /// <summary>The key in the lock.</summary>
    public SceneObject? key;
    public ParticleSystem? sparkles;

    private SceneObject? toy;

    public bool IsOpen => inside is { ActiveSelf: true };

    /// <param name="bench">Where the toys gather.</param>
    /// <param name="after">So many seconds later.</param>
    public static void LeaveAll(Heap? bench, float after = Farewell)
    {
        var chests = Find.All<OpenChest>();
        for (var i = 0; i < chests.Count; i++)
        {
            var chest = chests[i];
            chest.CallLater(() => chest.Leave(bench), after + i * 0.12f);
        }
    }

    /// <param name="with">The key as the child has let it go.</param>
    /// <param name="hidden">What is in the chest.</param>
    public void Unlock(SceneObject with, SceneObject? hidden)
    {
        if (key is not null)
        {
            var keyhole = key.Position;
            (key.Position, key.Angle) = (with.Position, with.Angle);
            key.MoveTo(keyhole, Turning / 2).Ease(Ease.OutCubic);
            key.ScaleTo(0.5f, Turning / 2).Ease(Ease.OutCubic);
            key.TurnTo(90, Turning).Ease(Ease.InQuad);
        }
        CallLater(() => SpringOpen(hidden), Turning);
    }

    private void SpringOpen(SceneObject? hidden)
    {
        key?.Destroy();
        Need<SpriteRenderer>().Visible = false;
        inside.Switch(true);
        sparkles?.Play();
        Object.PunchScale(0.16f, 0.6f, 3);
        GameSounds.Effects?.PlayOneShot(lid, 0.8f);
        toy = hidden?.Copy(null, Position);
        if (toy is not null)
        {
            toy.MoveTo(Position + LooksOut, 0.5f).Ease(Ease.OutBack);
            GameSounds.Narrator.SayWhenQuiet(toy.Get<Called>()?.voice);
        }
        if (Chance.OneIn(3))
        {
            CallLater(() => Find.Named<ManagerKey>("GameManager")?.winzumy.Remark(voices), Naming);
        }
    }

    private void Leave(Heap? bench)
    {
        if (toy.Exists())
        {
            bench?.Gather(toy);
        }
        Object.ScaleTo(0, 0.35f).Ease(Ease.InBack).Then(() => Object.Destroy());
    }
}
