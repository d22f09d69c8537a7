namespace Velundra.Games.Daily.Claw;

/// <summary>What the stamps want: the first lets it be seen, the second lets it be heard, the third says it.</summary>
public sealed partial class BoxSoundGameManager
{
    /// <summary>The first lets see what it wants, unless the child is to find out by itself; the second lets hear it.</summary>
    private bool AsksByPicture => asked == 0 && !Plays.Bring(3);

    private bool AsksBySound => asked == 1;

    /// <summary>A touched stamp says once more what it wants; one that doesn't wait any more only hops.</summary>
    public void AskAgain(Stamp stamp)
    {
        if (targetItem is not null && stamp.item == targetItem && Sounds.Said is null)
        {
            GameSounds.Narrator?.Play(Task());
        }
    }

    /// <summary>The next stamp wants its present.</summary>
    private void Ask()
    {
        asked++;
        chosen.Clear();
        var stamp = stamps[asked];
        targetItem = stamp.item;
        hook.selectedBox = null;
        stamp.Ask(AsksByPicture);
        bool IsDone() => targetItem != stamp.item;
        GameSounds.Narrator.SayWhenQuiet(Task(), IsDone);
        if (asked == 0)
        {
            GameSounds.Narrator.SayWhenQuiet(Line(prefersTaps ? "claw2" : "claw1"), IsDone);
        }
        PointHint();
    }

    /// <summary>What there is to do now.</summary>
    private SoundClip? Task()
    {
        if (targetItem is null)
        {
            return packing is not null ? Line("pack1") : shuffled && asked < 0 ? Line("listen") : null;
        }
        if (!AsksNow)
        {
            return Line("listen");
        }
        if (AsksBySound)
        {
            Run(LetHear(targetItem));
            return Line("ask-sound");
        }
        return Line(AsksByPicture ? "ask-picture" : $"{(Plays.Bring(3) ? "guess" : "ask")}-{targetItem.present.Who}");
    }

    /// <summary>After "it sounds like this".</summary>
    private IEnumerator<Wait> LetHear(BoxItem item)
    {
        var words = Line("ask-sound");
        yield return Wait.Until(() => Sounds.Said == words || targetItem != item, 12, "the stamp's words");
        yield return Wait.Until(() => Sounds.Said != words || targetItem != item, 12, "the end of its words");
        if (targetItem == item)
        {
            stamps[asked].Object.PunchTurn(item.present.Swing, Box.Shaking, item.present.Shakes);
            Sounds.PlayAt(item.present.Sound, stamps[asked].Position, isSubject: true);
        }
    }
}
