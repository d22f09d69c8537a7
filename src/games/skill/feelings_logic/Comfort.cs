namespace Velundra.Games.Skill.FeelingsLogic;

/// <summary>
/// What happens next is up to the child: it gives what somebody needs, one of three things, or touches what has happened until
/// that is well again, as a tower that wants to be built up.
/// </summary>
public sealed class Comfort : Component
{
    /// <summary>A thing that can be given, and where three of them lie.</summary>
    public SceneObject present = null!;
    public List<SceneObject> places = [];

    /// <summary>Of whoever needs it.</summary>
    public DropPlace heart = null!;

    /// <summary>For what is to be set right.</summary>
    public FewTouches touches = null!;

    private readonly List<SceneObject> presents = [];
    private bool isGiven = true;

    /// <summary>The next right move.</summary>
    public (SceneObject Thing, SceneObject? Place)? Next =>
        touches.IsAwaited ? (touches.Hand, null)
        : !isGiven && presents.Find(one => one.Exists() && heart.Takes(one)) is { } right ? (right, heart.Object)
        : null;

    /// <param name="now">What has happened.</param>
    /// <param name="all">Whatever else may happen: it lends the things that don't help.</param>
    public IEnumerator<Wait> Await(Happening now, IReadOnlyList<Happening> all)
    {
        if (now.isGiven)
        {
            LayOut(now, all);
            yield return Wait.Until(() => isGiven);
            foreach (var one in presents.Where(one => one.Exists()))
            {
                one.ScaleTo(0, 0.2f).Ease(Ease.InBack).Then(() => one.Destroy());
            }
            presents.Clear();
        }
        else
        {
            yield return Run(touches.Await());
        }
    }

    /// <summary>It was right.</summary>
    public void Take() => isGiven = true;

    private void LayOut(Happening now, IReadOnlyList<Happening> all)
    {
        isGiven = false;
        var things = Deck.Draw("FeelingsLogic.presents", [.. all.Where(one => one != now)], places.Count - 1);
        things.Insert(Chance.Range(0, places.Count), now);
        heart.takes = [now.after.Name];
        for (var i = 0; i < places.Count; i++)
        {
            var one = present.Copy(null, places[i].Position);
            one.Need<SpriteRenderer>().Picture = things[i].after;
            one.Tag = things[i].after.Name;
            one.Need<ComeIn>().delay = i * 0.1f;
            presents.Add(one);
        }
    }
}
