namespace Velundra.Games.Skill.Wool;

/// <summary>Who comes to the courtyard in later plays, and the threads that hold wool of one colour together.</summary>
public sealed partial class ManagerBalyMnia
{
    /// <summary>Where the sheep wears its hat, and the cat has its mouth.</summary>
    private static readonly Vector2 Hat = new(0.1f, 1.7f), Mouth = new(0.85f, 0.75f);

    /// <summary>Holds the balls of one colour together.</summary>
    public LineRenderer thread = null!;
    public SoundClip? threadVoice;

    /// <summary>Brings white wool, and wears what the child makes of it.</summary>
    public Animal? sheep;
    public SceneObject? whiteBall;
    public SoundClip? sheepVoice;
    public SoundClip? hatVoice;
    public SoundClip? thiefVoice;

    /// <summary>In any vat it gets that one's colour, and then it is the sheep's hat.</summary>
    private void BringWhiteWool()
    {
        if (sheep is null || whiteBall is null)
        {
            return;
        }
        sheep.Object.ActiveSelf = true;
        Run(Come(sheep));
        var white = whiteBall.Copy<DragDropBally>(null, new Vector2(5.3f, -3.9f));
        winzumy.SayWhenQuiet(sheepVoice, () => !IsLeft(white));
        white.Ride(sheep.Object, Hat);
        instantiatedObjects.Insert(0, white);
        foreach (var vat in instantiatedGarbageObjects)
        {
            var place = vat.Need<DropPlace>();
            place.takes = [.. place.takes, white.Object.Tag];
            place.Taken += wool =>
            {
                if (wool == white)
                {
                    CallLater(() => GiveHat(white.Object, vat.Need<Movablegarbagecan>().dyed), 0.9f);
                }
            };
        }
    }

    private static IEnumerator<Wait> Come(Animal guest)
    {
        yield return guest.WalkTo(new Vector2(5.15f, guest.Position.Y), runs: true);
        guest.Turn(new Vector2(-1, 0));
    }

    private void GiveHat(SceneObject wool, Picture? dyed)
    {
        (wool.Need<SpriteRenderer>().Picture, wool.Need<SpriteRenderer>().Order) = (dyed, 44);
        wool.JumpTo(sheep!.Object.ToWorld(Hat), 2.2f, 0.8f).Then(() =>
        {
            wool.SetParent(sheep.Object);
            sheep.Answer();
            winzumy.Remark(hatVoice);
        });
        wool.ScaleTo(0.8f, 0.8f);
    }

    private void TieTogether()
    {
        var chains = instantiatedObjects.Where(IsLeft).GroupBy(ball => ball.Object.Tag).Select(chain => chain.OrderBy(ball => ball.Position.X).ToList()).ToList();
        if (cat is not null && Plays.Bring(Thief))
        {
            var longest = chains.MaxBy(chain => chain.Count)!;
            var stolen = longest[^1];
            longest.Remove(stolen);
            Run(RunAbout(cat, stolen));
        }
        for (var i = 0; i < chains.Count; i++)
        {
            var line = thread.Object.Copy<LineRenderer>();
            line.Colors = [chains[i][0].yarn];
            DragDropBally.Tie(chains[i], line);
        }
        audioSource1.SayWhenQuiet(threadVoice);
    }

    /// <summary>To and fro before everybody's noses, until the child has taken its prey.</summary>
    private IEnumerator<Wait> RunAbout(Animal thief, DragDropBally stolen)
    {
        winzumy.SayWhenQuiet(thiefVoice, () => !stolen.IsRiding);
        // Before the vats that it passes, and what splashes in them.
        stolen.Need<SpriteRenderer>().Order = 43;
        stolen.Ride(thief.Object, Mouth);
        while (stolen.Exists() && stolen.IsRiding)
        {
            var goal = thief.Position.X > 0 ? -6.5f : 3.6f;
            stolen.Ride(thief.Object, Mouth with { X = Mouth.X * MathF.Sign(goal) });
            var run = thief.WalkTo(new Vector2(goal, thief.Position.Y));
            yield return Wait.Until(() => run.IsDone || !stolen.Exists() || !stolen.IsRiding);
        }
        thief.Answer();
    }
}
