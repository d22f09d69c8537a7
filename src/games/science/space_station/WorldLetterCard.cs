namespace Velundra.Games.Science.SpaceStation;

/// <summary>A letter that floats in the station until Zumi hugs it. One that isn't in the word only laughs, and makes room for who doesn't mean it.</summary>
public sealed class WorldLetterCard : Component
{
    public Label letterText = null!;
    public SceneObject glow = null!;
    public ParticleSystem? pa;

    /// <summary>A stranger laughs so often; then it has to go.</summary>
    private const int Laughs = 2;

    private LetterFlock flock = null!;
    private bool isOpen;
    private int laughs;

    [NotInScene]
    public char Letter { get; private set; }

    /// <summary>Below 0 it isn't in the word.</summary>
    [NotInScene]
    public int TargetSlotIndex { get; private set; }

    public bool IsStranger => TargetSlotIndex < 0;

    /// <summary>Where it floats, or will.</summary>
    [NotInScene]
    public Vector2 Goal { get; private set; }

    [NotInScene]
    public bool IsCollected { get; private set; }

    /// <summary>It has come to rest and can be caught.</summary>
    public bool IsOpen => isOpen && !IsCollected;

    public void Setup(LetterFlock owner, char letter, int targetSlotIndex)
    {
        (flock, Letter, TargetSlotIndex) = (owner, letter, targetSlotIndex);
        letterText.Text = letter.ToString();
        glow.ActiveSelf = false;
    }

    public void LaunchToWorld(Vector2 target, float delay)
    {
        Goal = target;
        SetSorting("Top");
        Object.LocalScale = Vector2.Zero;
        CallLater(() =>
        {
            Object.ScaleTo(1, 0.65f).Ease(Ease.OutBack);
            Object.JumpTo(target, 1.4f, 0.8f).Ease(Ease.OutQuad).Then(Land);
        }, delay);
    }

    public void DriftTo(Vector2 place)
    {
        Goal = place;
        Object.StopTweens();
        Object.MoveTo(place, 1.6f).Ease(Ease.InOutSine).Then(Bob);
    }

    public void FlyToSlot(SceneObject slot, Action onArrived)
    {
        var from = Position;
        Object.ScaleTo(1.15f, 0.15f).Ease(Ease.OutQuad);
        this.Change(0, 1, 0.7f, part => Position = Vector2.Lerp(from, slot.Position, part)).Ease(Ease.InOutCubic).Then(() =>
        {
            onArrived();
            Object.Destroy();
        });
    }

    /// <summary>Head over heels; the second time it laughs itself out of the room.</summary>
    public void Laugh()
    {
        Object.StopTweens();
        Object.TurnBy(360, 0.8f).Ease(Ease.OutQuad).Then(() => Object.Angle = 0);
        if (++laughs < Laughs)
        {
            Object.Hop(0.25f);
            return;
        }
        isOpen = false;
        Object.ScaleTo(0, 0.9f).Ease(Ease.InBack).Then(() => Object.Destroy());
    }

    protected override void OnContactEnter(Collider other)
    {
        if (IsStranger && IsOpen)
        {
            Object.Hop(0.1f);
        }
        OnContactStay(other);
    }

    /// <summary>He may have been there before it opened its arms, or before he meant it.</summary>
    protected override void OnContactStay(Collider other)
    {
        if (!IsOpen || other.IsTrigger || other.Object.Tag != "Player")
        {
            return;
        }
        if (!IsStranger)
        {
            IsCollected = true;
            pa?.Play();
            glow.ActiveSelf = false;
            SetSorting("Top");
            Object.StopTweens();
            flock.CollectLetter(this);
        }
        else if (flock.playerLauncher.Means(this))
        {
            flock.MeetStranger(this);
        }
    }

    /// <summary>It says who it is.</summary>
    protected override void OnPress(Touch touch)
    {
        if (IsOpen)
        {
            Object.Hop(0.16f);
            GameSounds.Narrator.SayNext(Alphabet.Letter(Letter).Voice);
        }
    }

    private void Land()
    {
        SetSorting("Default");
        isOpen = true;
        glow.ActiveSelf = true;
        glow.ScaleTo(1.2f, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
        Bob();
    }

    private void Bob() => Object.MoveBy(new Vector2(0, 0.16f), 1.3f).Ease(Ease.InOutSine).BackAndForth();

    private void SetSorting(string layer) => Need<SortingGroup>().SortingLayer = layer;
}
