namespace Velundra.Games.Science.SpaceStation;

/// <summary>A letter that has jumped out of its word and floats in the station until Zumi hugs it.</summary>
public sealed class WorldLetterCard : Component
{
    public Label letterText = null!;
    public SceneObject glow = null!;
    public ParticleSystem? pa;

    private SpaceStation_Manager game = null!;
    private bool isOpen;

    [NotInScene]
    public char Letter { get; private set; }

    [NotInScene]
    public int TargetSlotIndex { get; private set; }

    [NotInScene]
    public bool IsCollected { get; private set; }

    /// <summary>It has come to rest and can be caught.</summary>
    public bool IsOpen => isOpen && !IsCollected;

    public void Setup(SpaceStation_Manager owner, char letter, int targetSlotIndex)
    {
        (game, Letter, TargetSlotIndex) = (owner, letter, targetSlotIndex);
        letterText.Text = letter.ToString();
        glow.ActiveSelf = false;
    }

    public void LaunchToWorld(Vector2 target, float delay)
    {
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

    protected override void OnContactEnter(Collider other)
    {
        if (IsOpen && !other.IsTrigger && other.Object.Tag == "Player")
        {
            IsCollected = true;
            pa?.Play();
            glow.ActiveSelf = false;
            SetSorting("Top");
            Object.StopTweens();
            game.CollectLetter(this);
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
