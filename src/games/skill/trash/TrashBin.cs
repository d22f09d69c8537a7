/*
 * Opens and shuts a bin's mouth by swapping two pictures, and hands clicks to the game manager.
 * The manager calls BeFull once enough was eaten; from then on the mouth stays open until a press
 * shuts it. That press clears IsFull, which the manager watches to end the round.
 */
namespace Velundra.Games.Skill.Trash;

/// <summary>A bin that eats one kind of things and says which when it is touched.</summary>
public sealed class TrashBin : Component
{
    public Picture? open;
    public SoundClip? called;
    public SoundClip? bite;
    public SoundClip? steps;

    private Picture? closed;
    private Tween? walk;

    public bool IsWalking => walk is { IsDone: false };

    /// <summary>It has eaten enough, and can't shut its mouth by itself.</summary>
    [NotInScene]
    public bool IsFull { get; private set; }

    public void BeFull()
    {
        // A press just before may have left a Close pending, which would shut the mouth while
        // IsFull is still true.
        CancelCalls();
        IsFull = true;
        Open();
        Object.Hop(0.1f);
    }

    public void Munch()
    {
        Open();
        GameSounds.Effects?.PlayOneShot(bite);
        CallLater(Close, 0.45f);
    }

    public void WalkTo(Vector2 place)
    {
        GameSounds.Effects?.PlayOneShot(steps);
        walk = Object.JumpTo(place, 0.5f, 1, 4);
    }

    /// <summary>
    /// Close needs this picture, so it is kept before Open first replaces it.
    /// </summary>
    protected override void OnStart() => closed = Need<SpriteRenderer>().Picture;

    protected override void OnPress(Touch touch)
    {
        if (IsFull)
        {
            IsFull = false;
            GameSounds.Effects?.PlayOneShot(bite);
            Close();
            return;
        }
        GameSounds.Narrator.Remark(called);
        Open();
        CallLater(Close, 0.6f);
    }

    protected override void OnClick(Touch touch) => Find.First<GameManagerTrashCan>()?.CheckTrash(this);

    private void Open() => Need<SpriteRenderer>().Picture = open;

    private void Close()
    {
        Need<SpriteRenderer>().Picture = closed;
        Object.Hop(0.07f);
    }
}
