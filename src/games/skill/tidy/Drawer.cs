namespace Velundra.Games.Skill.Tidy;

/// <summary>An open drawer. What belongs into it lies there, to be seen.</summary>
public abstract class Drawer : Component
{
    public Heap? heap;

    /// <summary>Says what it is for when it is touched.</summary>
    public SoundClip? called;

    /// <summary>What lies in it looks out and rocks.</summary>
    public void Peep()
    {
        foreach (var one in heap?.Object.Children ?? [])
        {
            one.MoveLocalBy(new Vector2(0, 0.45f), 0.5f).Ease(Ease.OutBack);
            one.TurnTo(10, 0.45f).From(-10).Ease(Ease.InOutSine).BackAndForth(8);
        }
    }

    protected override void OnPress(Touch touch) => GameSounds.Narrator.Remark(called);
}

/// <summary>The drawer for toys.</summary>
public sealed class KAsbab : Drawer;

/// <summary>The drawer for things that are no toys.</summary>
public sealed class KLavazem : Drawer;
