namespace Velundra.Games.Cooking.Juice;

/// <summary>A fruit for the press. It says its name when it comes and when it is taken.</summary>
public sealed class JuiceGameDragger : Carried
{
    public JuiceGameManager gameManager = null!;

    private SoundClip? voice;

    [NotInScene]
    public int fruitIndex { get; private set; }

    public void Come(int number, Picture picture, SoundClip itsName)
    {
        (fruitIndex, voice) = (number, itsName);
        Need<SpriteRenderer>().Picture = picture;
        Object.ActiveSelf = true;
        Object.PunchScale(0.2f, 0.4f, 3);
        GameSounds.Narrator.Remark(voice);
    }

    protected override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        GameSounds.Narrator.Remark(voice);
    }

    protected override void BeTaken(DropPlace place) => gameManager.CheckForFruit(this);
}
