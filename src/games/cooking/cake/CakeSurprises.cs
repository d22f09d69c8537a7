using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Cake;

/// <summary>Later cakes have more in them than cream: a birthday has candles to blow out, and on some days somebody sits in the cake.</summary>
public sealed class CakeSurprises : Component
{
    /// <summary>So many seconds a candle waits for a breath; then it has burnt down.</summary>
    private const float Burning = 10;

    public ProductView made = null!;
    public Zumi zumi = null!;
    public List<BirthdayCandle> candles = [];
    public ParticleSystem? sparkles;
    public SoundClip? candleVoice;
    public SoundClip? jumpVoice;
    public SoundClip? boing;

    public IEnumerator<Wait> Happen()
    {
        if (Plays.Bring(2))
        {
            yield return Run(BlowOut());
        }
        if (Plays.Bring(5))
        {
            yield return Run(JumpOut());
        }
    }

    private IEnumerator<Wait> BlowOut()
    {
        foreach (var candle in candles)
        {
            candle.Object.SetParent(made.Object);
            candle.Stand();
            yield return Wait.Seconds(0.12f);
        }
        GameSounds.Narrator.SayWhenQuiet(candleVoice, () => candles.TrueForAll(one => one.IsOut));
        for (var next = candles.Find(one => !one.IsOut); next is not null; next = candles.Find(one => !one.IsOut))
        {
            HandTutorial.Here?.Show(next.Object);
            var end = Clock.Now + Burning;
            yield return Wait.Until(() => next.IsOut || Clock.Now >= end);
            next.GoOut();
            GameSounds.Narrator.SayNext(Content.Sound($"Audio/Numbers/{candles.Count(one => one.IsOut)}"));
        }
        HandTutorial.Here?.PauseTutorial();
        yield return Wait.Seconds(0.8f);
    }

    /// <summary>He crouches behind the counter, and comes up in the cake.</summary>
    private IEnumerator<Wait> JumpOut()
    {
        yield return Speech.Silence();
        var (home, puppet) = (zumi.Position, zumi.Need<Puppet>());
        yield return zumi.Object.MoveBy(new Vector2(0, -5), 0.4f).Ease(Ease.InBack);
        (zumi.Position, puppet.Order) = (made.Position + new Vector2(0, 0.9f), 12);
        yield return Wait.Seconds(0.5f);
        made.Object.PunchScale(new Vector2(0.06f, -0.08f), 0.5f, 4);
        GameSounds.Effects?.PlayOneShot(boing);
        yield return zumi.Object.ScaleTo(1, 0.45f).From(new Vector2(0.7f, 0)).Ease(Ease.OutBack);
        zumi.Cheer();
        sparkles?.Play();
        zumi.Say(jumpVoice);
        yield return Wait.Seconds(2.2f);
        puppet.Order = 28;
        yield return zumi.Object.JumpTo(home, 1.5f, 0.6f);
    }
}
