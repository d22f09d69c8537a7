namespace Velundra.Games.Cooking.Juice;

/// <summary>Something from the shelf: a fruit for the press, or what doesn't belong there. It says its name when it comes and when it is taken.</summary>
public sealed class JuiceGameDragger : Carried
{
    public JuiceGameManager gameManager = null!;

    private SoundClip? voice;

    /// <summary>The number of the fruit, or of whatever else it is.</summary>
    [NotInScene]
    public int fruitIndex { get; private set; }

    public bool IsFruit => Object.Tag == "fruit";

    public void Come(int number, Picture picture, SoundClip itsName, Vector2 place)
    {
        (fruitIndex, voice) = (number, itsName);
        Need<SpriteRenderer>().Picture = picture;
        Object.ActiveSelf = true;
        Position = StartPosition = place;
        Object.PunchScale(0.2f, 0.4f, 3);
        if (IsFruit)
        {
            GameSounds.Narrator.Remark(voice);
        }
    }

    protected override void OnStart()
    {
        var place = StartPosition;
        base.OnStart();
        StartPosition = place;
    }

    protected override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        // Of what doesn't belong there, Zumi may still laugh about the last one.
        GameSounds.Narrator.SayName(voice, IsFruit);
    }

    protected override void BeTaken(DropPlace place) => gameManager.CheckForFruit(this);

    protected override void BeRefused(DropPlace place) => gameManager.SpitOut(this);
}
