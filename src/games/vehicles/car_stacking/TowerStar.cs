namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>The star above the tower: every car fills a sixth of it. Full, it is the child's, and the building goes on.</summary>
public sealed class TowerStar : Component
{
    public CarStacking_BlockSpawner tower = null!;
    public ImageView filling = null!;

    /// <summary>Large and shining, from the middle of the picture to its place.</summary>
    public SceneObject prize = null!;

    /// <summary>Jumps up beside the tower to cheer; in a tall window, behind the buttons.</summary>
    public Zumi fan = null!;

    public ParticleSystem? sparkles;
    public ParticleSystem? confetti;
    public SoundClip? fanfare;
    public SoundClip? arrival;
    public SoundClip? cheer;
    public AudioSource voice = null!;

    /// <summary>From the fifth play on the tower shines.</summary>
    public NightTower night = null!;

    private bool isWon;

    /// <summary>Pays and celebrates once in a round; false when that was long ago.</summary>
    public bool Win()
    {
        if (isWon)
        {
            return false;
        }
        isWon = true;
        Need<targetFrameRate>().GrantWinReward();
        Run(Celebrate());
        Run(Cheer());
        if (Plays.Bring(5))
        {
            night.Fall();
        }
        return true;
    }

    protected override void OnFrame()
    {
        var full = tower.GameProgress() / 100;
        filling.FillAmount += (full - filling.FillAmount) * Math.Min(1, 4 * Clock.Delta);
    }

    private IEnumerator<Wait> Celebrate()
    {
        Sounds.PlayAt(fanfare);
        confetti?.Play();
        voice.Play(cheer);
        prize.ActiveSelf = true;
        prize.TurnTo(0, 0.7f).From(-120).Ease(Ease.OutBack);
        yield return prize.ScaleTo(1, 0.6f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        yield return Wait.Seconds(1.4f);
        prize.ScaleTo(0.3f, 0.6f);
        prize.TurnBy(-360, 0.6f);
        yield return prize.MoveLocalTo(prize.Parent!.ToLocal(filling.Position), 0.6f).Ease(Ease.InOutSine);
        prize.ActiveSelf = false;
        Sounds.PlayAt(arrival);
        sparkles?.Play();
        filling.Object.PunchScale(0.5f, 0.7f, 3, 0.6f);
    }

    private IEnumerator<Wait> Cheer()
    {
        var stand = fan.Object.Parent!;
        stand.ActiveSelf = true;
        var place = stand.LocalPosition;
        yield return stand.MoveLocalTo(place + new Vector2(0, 800), 0.5f).Ease(Ease.OutBack);
        fan.Cheer();
        yield return Wait.Seconds(2.2f);
        fan.Clap();
        yield return Wait.Seconds(2);
        yield return stand.MoveLocalTo(place, 0.5f).Ease(Ease.InBack);
        stand.ActiveSelf = false;
    }
}
