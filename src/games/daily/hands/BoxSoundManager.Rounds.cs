namespace Velundra.Games.Daily.Hands;

/// <summary>One round: the boxes are filled and change places, and the child listens and gives one after the other to Zumi.</summary>
public sealed partial class BoxSoundManager
{
    private const int Swaps = 15, WrongSwaps = 6;

    /// <summary>So often whoever guesses has to listen to all again; after that the boxes stay where they are, and small hands get on.</summary>
    private const int TimesMixed = 5;

    public UnderQuilt lump = null!;
    public SoundClip? swap;

    /// <summary>Who listens has filled the korsi by then. Later whatever comes out of a box stays there, so that the night ends for everybody.</summary>
    private const int Rounds = 2;

    private int mixed;

    /// <summary>The guests put their things into the boxes.</summary>
    private IEnumerator<Wait> Fill()
    {
        var things = YaldaThing.Choose(boxes.Count, cousins: rounds == 1, tower.Found);
        guests.ForEach(guest => guest.GiveBack());
        for (var i = 0; i < boxes.Count; i++)
        {
            boxes[i].boxScript.Appear(new Vector2(Seat(i), table));
            boxes[i].boxScript.Open();
            boxes[i].item.Become(things[i]);
            yield return Wait.Seconds(0.2f);
        }
        Choosetarget();
        PointHint();
        yield return Wait.Seconds(0.5f);
        foreach (var box in boxes)
        {
            box.item.DropIn();
            yield return Wait.Seconds(0.15f);
        }
        yield return Wait.Seconds(0.25f);
        foreach (var box in boxes)
        {
            box.boxScript.Close();
            yield return Wait.Seconds(0.12f);
            box.item.Object.ActiveSelf = false;
        }
    }

    /// <summary>Under a finger they hurry.</summary>
    private IEnumerator<Wait> Shuffle(int times)
    {
        var child = new Impatience();
        var left = Closed.ToList();
        for (var time = 0; time < times; time++)
        {
            var (one, other) = (Chance.Pick(left).boxScript, Chance.Pick(left).boxScript);
            (one.initialPos, other.initialPos) = (other.initialPos, one.initialPos);
            Sounds.PlayAt(swap, 0.3f);
            yield return child.Seconds(boxesShiffleFrequency);
        }
        yield return Wait.Seconds(0.3f);
    }

    /// <summary>All laugh so much that the korsi shakes: whoever guesses has to listen again.</summary>
    private IEnumerator<Wait> LaughAndMix()
    {
        guests.ForEach(guest => guest.Laugh());
        if (Closed.Count() > 1 && mixed++ < TimesMixed)
        {
            yield return Run(Shuffle(WrongSwaps));
            foreach (var box in Closed)
            {
                box.boxScript.Forget();
            }
        }
    }

    private IEnumerator<Wait> LoseABox()
    {
        var hidden = Run(lump.Take(Chance.Pick(boxes).boxScript));
        yield return Wait.Until(() => lump.IsHiding);
        ZumiVoice.SayWhenQuiet(Line("lump"), () => !lump.IsHiding);
        PointHint();
        yield return hidden;
        GameSounds.Narrator.Remark(Line("cat"));
        yield return Wait.Seconds(0.4f);
    }

    /// <summary>One box after the other comes into the paws, until none is left or the korsi is full.</summary>
    private IEnumerator<Wait> CheckAll()
    {
        boxes.ForEach(box => box.boxScript.shakable = true);
        ZumiVoice.SayWhenQuiet(rounds == 1 ? Line("round2") : Line("how1"), () => AllAreHeard);
        PointHint();
        yield return Wait.Until(() => AllAreHeard || checkingBox is not null);
        Ask();
        for (var isFirst = true; Closed.Any() && !tower.IsFull;)
        {
            yield return Wait.Until(() => checkingBox is not null);
            var box = checkingBox!;
            GetReady(null);
            PointHint();
            // The last box was no choice.
            if (isFirst && Closed.Any())
            {
                choices++;
                firstRight += box == target && heardAgain < Undecided ? 1 : 0;
            }
            (isFirst, heardAgain) = (box == target, 0);
            yield return Run(Check(box));
            checkingBox = null;
            if (Closed.Any() && !tower.IsFull)
            {
                Ask();
            }
        }
        foreach (var box in Closed)
        {
            box.boxScript.Leave();
        }
        (target, cloud.ActiveSelf) = (null, false);
        PointHint();
    }

    private IEnumerator<Wait> Check(BoxSoundBox box)
    {
        var hands = zumiHoldBoxPos.Position;
        yield return Wait.Seconds(0.3f);
        box.boxScript.Open();
        yield return Wait.Seconds(0.2f);
        box.item.Position = hands;
        // Beside Zumi's face, not before it.
        box.item.ComeOut(hands + new Vector2(-1.9f, 2.9f));
        GameSounds.Narrator.Remark(box.item.thing.Spoken);
        yield return Wait.Seconds(0.6f);
        if (box == target)
        {
            box.item.glowEffect.ActiveSelf = true;
            cloud.ActiveSelf = false;
            yield return Wait.Seconds(0.5f);
            box.item.Object.ActiveSelf = false;
            tower.Keep(box.item);
            zumi?.Cheer();
            GameSounds.Narrator.Remark(Line("right1"), Line("right2"));
        }
        else
        {
            CountMistake();
            var guest = guests.Find(guest => guest.IsFree) ?? Chance.Pick(guests);
            yield return Run(guest.Catch(box.item));
            zumi?.Wonder();
            yield return Wait.Seconds(1.2f);
            if (rounds >= Rounds)
            {
                guest.GiveBack();
                tower.Keep(box.item);
            }
            box.boxScript.Leave();
            yield return Run(LaughAndMix());
            yield break;
        }
        box.boxScript.Leave();
        yield return Wait.Seconds(0.4f);
    }
}
