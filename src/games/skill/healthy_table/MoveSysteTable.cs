namespace Velundra.Games.Skill.HealthyTable;

/// <summary>
/// A food that the child gives to Zumi, who bites it with every tap. Wherever it is let go, somebody says what it does for us.
/// </summary>
public sealed class MoveSysteTable : ReturningItem
{
    private const int Bites = 3;

    /// <summary>Its number among the foods.</summary>
    public int indexFme;

    /// <summary>On what comes right out of the garden.</summary>
    public SceneObject mud = null!;
    public SoundClip? bite;
    public SoundClip? splash;

    private int bitten;

    /// <summary>Healthy is what only wants to be washed, too, and what the squirrel has asked for.</summary>
    protected override bool IsWrong => Object.Tag is not (TableRandomizer.Muddy or TableRandomizer.ForSquirrel);

    /// <summary>Nothing is left of it.</summary>
    public event Action? Eaten;

    public void Bite()
    {
        if (!IsAtHome || bitten == Bites)
        {
            return;
        }
        bitten++;
        GameSounds.Effects?.PlayOneShot(bite);
        HandTutorial.Here?.Succeed();
        Object.ScaleTo(bitten == Bites ? 0 : 1 - bitten * 0.26f, 0.18f).Ease(Ease.OutQuad);
        if (bitten == Bites)
        {
            Eaten?.Invoke();
            Object.Destroy(0.2f);
        }
    }

    protected override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        Bite();
    }

    protected override void PickUp()
    {
        base.PickUp();
        ItsGame?.zumi?.Wonder();
    }

    protected override void PutDown()
    {
        base.PutDown();
        if (Object.Tag != TableRandomizer.ForSquirrel)
        {
            Find.First<TableRandomizer>()?.Comment(indexFme);
        }
    }

    protected override void BeTaken(DropPlace place)
    {
        if (mud.ActiveSelf)
        {
            // Clean, it goes back to its plate.
            IsAtHome = mud.ActiveSelf = false;
            Object.Tag = "man";
            GameSounds.Effects?.PlayOneShot(splash);
            return;
        }
        base.BeTaken(place);
        Object.MoveTo(place.Position, 0.2f);
    }
}
