/*
 * Plays out what follows a wrong choice and what a finished cake may still bring. RollAway and
 * BounceOut hold isBusy while they run, count the mistake, and finish by pointing the child at the
 * choice again; Sneeze leaves its timing to Recover. Surprise runs after these as its own
 * sequence, candles first and then the jump out of the cake, both placed on or by the made cake.
 */
using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Cake;

/// <summary>What is wrong is funny, and later cakes have more in them than cream.</summary>
public sealed partial class CakeGameManager
{
    /// <summary>Stands among them, and no cake wants it.</summary>
    public List<SceneObject> strange = [];
    public SoundClip[] rolledVoices = [];
    public SoundClip[] bouncedVoices = [];
    public SoundClip[] sneezeVoices = [];
    public SoundClip? sneeze;
    public ParticleSystem? flourCloud;

    /// <summary>Falls into a wrong tin, and jumps out of it.</summary>
    public SpriteRenderer looseDough = null!;

    /// <summary>For a birthday, and who jumps out of the cake.</summary>
    public List<BirthdayCandle> candles = [];
    public SoundClip? candleVoice;
    public SoundClip? jumpVoice;

    /// <summary>A birthday has candles to blow out, and on some days somebody sits in the cake.</summary>
    protected override IEnumerator<Wait> Surprise()
    {
        // The two are asked for separately, so one play may bring both, and the second waits until
        // the first has ended.
        if (Plays.Bring(2))
        {
            yield return Run(BlowOut());
        }
        if (Plays.Bring(5))
        {
            yield return Run(JumpOut());
        }
    }

    private IEnumerator<Wait> RollAway(SceneObject one)
    {
        isBusy = true;
        CountMistake();
        GameSounds.Effects?.PlayOneShot(boing);
        Say(rolledVoices);
        one.Need<SpriteRenderer>().Order = 29;
        // Not waited for, so the spin of three and a half turns runs alongside the moves: 0.8 +
        // 1.2 + 1.2 = 3.2 seconds.
        one.TurnBy(1260, 3.2f);
        yield return one.JumpTo(new Vector2(1.5f, -3.2f), 1.4f, 0.8f);
        GameSounds.Effects?.PlayOneShot(boing);
        yield return one.MoveTo(new Vector2(-5.6f, -3.2f), 1.2f).Ease(Ease.OutSine);
        // Right into Zumi, who jumps over it.
        zumi.Cheer();
        yield return one.MoveTo(new Vector2(-11, -3.2f), 1.2f).Ease(Ease.InSine);
        one.ActiveSelf = false;
        isBusy = false;
        AskForFlavour();
    }

    private void Sneeze()
    {
        CountMistake();
        Say(sneezeVoices);
        // Sound, hop, splash and flour are handed over as a callback and happen when Recover calls
        // it, not here.
        Run(Recover(dish.Need<DropPlace>(), 4, () =>
        {
            GameSounds.Effects?.PlayOneShot(sneeze);
            bowl.Hop(0.05f);
            rawCake.Splash(1.2f);
            flourCloud?.Play();
        }));
    }

    private IEnumerator<Wait> BounceOut(SceneObject tin)
    {
        isBusy = true;
        CountMistake();
        // Home has to be read before the tin moves, as the last jump returns there.
        var (home, table) = (tin.Position, dough.Position - new Vector2(0, 0.4f));
        GameSounds.Effects?.PlayOneShot(come);
        yield return tin.JumpTo(table, 0.8f, 0.4f);
        var ball = looseDough.Object;
        (ball.ActiveSelf, looseDough.Tint) = (true, Batter);
        yield return ball.MoveTo(table + new Vector2(0, 0.5f), 0.35f).From(table + new Vector2(0, 6)).Ease(Ease.InQuad);
        GameSounds.Effects?.PlayOneShot(boing);
        Say(bouncedVoices);
        tin.PunchScale(new Vector2(0.2f, -0.2f), 0.5f, 4);
        yield return ball.JumpTo(table + new Vector2(0, 7), 0.4f, 0.8f).Ease(Ease.OutQuad);
        ball.ActiveSelf = false;
        // It stays behind head down.
        tin.TurnTo(180, 0.5f);
        yield return tin.JumpTo(home, 0.8f, 0.5f);
        isBusy = false;
        // Asked must not be null here, so this may only run where there is a wish.
        Hint?.Show(_cakeShapes[Asked[1]]);
    }

    private IEnumerator<Wait> BlowOut()
    {
        foreach (var candle in candles)
        {
            // The parent comes first because Stand sets a local position, which then counts from
            // the cake.
            candle.Object.SetParent(made.Object);
            candle.Stand();
            yield return Wait.Seconds(0.12f);
        }
        GameSounds.Narrator.SayWhenQuiet(candleVoice, () => candles.TrueForAll(one => one.IsOut));
        // Searched afresh each round, so candles may go out in any order. With three, if the last
        // two go out while the hint is on the first, blowing out the first plays 3 and ends the
        // loop. An empty list skips it.
        for (var next = candles.Find(one => !one.IsOut); next is not null; next = candles.Find(one => !one.IsOut))
        {
            Hint?.Show(next.Object);
            yield return Wait.Until(() => next.IsOut);
            GameSounds.Narrator.Remark(Content.Sound($"Audio/Numbers/{candles.Count(one => one.IsOut)}"));
        }
        Hint?.PauseTutorial();
        yield return Wait.Seconds(0.8f);
    }

    /// <summary>He crouches behind the counter, and comes up in the cake.</summary>
    private IEnumerator<Wait> JumpOut()
    {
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
        // Set as a fixed number, not restored from a saved one, so a changed order for the puppet
        // has to be changed here too.
        puppet.Order = 28;
        yield return zumi.Object.JumpTo(home, 1.5f, 0.6f);
    }
}
