namespace Velundra.Games.Skill.Tidy;

/// <summary>An open drawer, or the bed. What belongs into it lies there, to be seen.</summary>
public abstract class Drawer : Component
{
    /// <summary>After something wrong it laughs so long, and takes nothing meanwhile.</summary>
    private const float Laughing = 1.8f;

    public Heap? heap;

    /// <summary>Takes the things.</summary>
    public DropPlace mouth = null!;
    public SoundClip? laugh;

    /// <summary>What lies in it looks out and rocks.</summary>
    public void Peep()
    {
        foreach (var one in heap?.Object.Children ?? [])
        {
            one.MoveLocalBy(new Vector2(0, 0.45f), 0.5f).Ease(Ease.OutBack);
            one.TurnTo(10, 0.45f).From(-10).Ease(Ease.InOutSine).BackAndForth(8);
        }
    }

    protected override void OnStart() => mouth.Refused += _ => Laugh();

    private void Laugh()
    {
        GameSounds.Effects?.PlayOneShot(laugh);
        Object.PunchTurn(3, Laughing, 9);
        foreach (var one in heap?.Object.Children ?? [])
        {
            one.PunchPlace(new Vector2(0, 0.3f), Laughing, 6);
        }
        mouth.IsBusy = true;
        CallLater(() => mouth.IsBusy = false, Laughing);
    }
}

/// <summary>The drawer for toys.</summary>
public sealed class KAsbab : Drawer;

/// <summary>The drawer for things that are no toys.</summary>
public sealed class KLavazem : Drawer;

/// <summary>The bed, for toys in a nightcap.</summary>
public sealed class Bed : Drawer;
