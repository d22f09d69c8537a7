namespace Velundra.Kit;

/// <summary>
/// The middle of every celebration: the star flies in and shines, Zumi jumps into the picture and cheers, then the star
/// flies to the others in the wallet. It was paid long before.
/// </summary>
public sealed class WinStage : Component
{
    private const float Flight = 0.6f;

    public Zumi? zumi;
    public SceneObject star = null!;

    /// <summary>From here the star comes: the middle of the play area.</summary>
    public SceneObject starFrom = null!;

    /// <summary>Darkens the game and keeps fingers from it.</summary>
    public ImageView shade = null!;
    public SceneObject shine = null!;

    /// <summary>They turn around the star.</summary>
    public SceneObject rays = null!;
    public ParticleSystem? sparkles;
    public Element wallet = null!;
    public Label count = null!;
    public SceneObject walletStar = null!;
    public ParticleSystem? walletSparkles;

    /// <summary>Zumi's last word, once the star has gone to its place.</summary>
    public SceneObject? praise;
    public SoundClip[] bravo = [];
    public SoundClip? fanfare;
    public SoundClip? arrival;

    protected override void OnEnable()
    {
        Run(ShowStar());
        Run(BringZumi());
        Run(FillWallet());
    }

    protected override void OnFrame() => rays.LocalAngle -= 14 * Clock.Delta;

    private IEnumerator<Wait> ShowStar()
    {
        foreach (var tune in Find.All<AudioSource>().Where(source => source.PlaysTune))
        {
            tune.FadeTo(Math.Min(tune.Volume, 0.25f), 0.4f);
        }
        Sounds.PlayAt(fanfare);
        shade.Alpha = 0;
        shade.FadeTo(0.62f, 0.5f);
        shine.LocalScale = Vector2.Zero;
        var place = star.Position;
        star.Position = starFrom.Position;
        star.LocalScale = new Vector2(0.25f);
        star.LocalAngle = 300;
        star.JumpTo(place, 1.2f, Flight);
        star.TurnTo(0, Flight + 0.25f).Ease(Ease.OutBack);
        yield return star.ScaleTo(1.25f, Flight).Ease(Ease.OutCubic);
        sparkles?.Play();
        star.PunchScale(0.3f, 0.7f, 3, 0.6f);
        shine.ScaleTo(1, 0.6f).Ease(Ease.OutBack);
    }

    private IEnumerator<Wait> BringZumi()
    {
        if (zumi is null)
        {
            yield break;
        }
        // There is only one Zumi: he leaves his place in the game and comes to the front.
        foreach (var other in Find.All<Zumi>().Where(other => other != zumi))
        {
            other.Need<Puppet>().FadeTo(0, 0.3f);
            // What he wears, with what was stuck on it.
            foreach (var worn in other.Object.GetBelow<Worn>().SelectMany(worn => worn.Object.GetBelow<SpriteRenderer>()))
            {
                worn.FadeTo(0, 0.3f);
            }
            zumi.Need<Puppet>().Outfit = other.Need<Puppet>().Outfit;
        }
        var place = zumi.Position;
        zumi.Position = place - new Vector2(0, 7);
        yield return Wait.Seconds(0.35f);
        yield return zumi.Object.MoveTo(place, 0.55f).Ease(Ease.OutBack, 1.1f);
        zumi.Cheer();
        yield return Wait.Seconds(2.4f);
        zumi.Clap();
        yield return Wait.Seconds(2.2f);
        zumi.Cheer();
        yield return Wait.Seconds(1.9f);
        zumi.Wave();
    }

    private IEnumerator<Wait> FillWallet()
    {
        var stars = Store.Int(ReturnProtocol.Coins);
        count.Text = $"{stars - 1}";
        var place = wallet.AnchoredPosition;
        wallet.AnchoredPosition = place + new Vector2(0, 260);
        yield return Wait.Seconds(3.6f);
        yield return wallet.MoveTo(place, 0.5f).Ease(Ease.OutBack);
        zumi?.LookAt(walletStar.Position, 2);
        shine.ScaleTo(0, 0.3f).Ease(Ease.InBack);
        star.TurnBy(-360, Flight);
        star.ScaleTo(0.3f, Flight).Ease(Ease.InOutSine);
        yield return star.JumpTo(walletStar.Position, 0.8f, Flight);
        star.ActiveSelf = false;
        Sounds.PlayAt(arrival);
        walletSparkles?.Play();
        count.Text = $"{stars}";
        wallet.Object.PunchScale(0.16f, 0.6f, 3, 0.6f);
        walletStar.PunchScale(0.5f, 0.7f, 3, 0.6f);
        yield return Speech.Silence(2);
        if (praise is not null && Deck.Draw(bravo) is { } word)
        {
            praise.GetBelow<Label>(inactive: true).First().Text = Speakers.Words(word);
            praise.ActiveSelf = true;
            zumi?.Say(word);
            praise.ScaleTo(1, 0.5f).From(new Vector2(0.2f)).Ease(Ease.OutBack);
            praise.TurnTo(2, 0.9f).From(-2).BackAndForth().Ease(Ease.InOutSine);
        }
    }
}
