namespace Velundra.Games.Cooking.Shop;

/// <summary>Children who come along the promenade, one after the other, and stand at the counter until they have what they want.</summary>
public sealed class Customers : Component
{
    /// <summary>All of them, switched off until they come.</summary>
    public List<Person> kid = [];

    /// <summary>Where they come from, stand and leave to.</summary>
    public SceneObject from = null!;
    public SceneObject counter = null!;
    public SceneObject leave = null!;

    private bool isCalled;

    /// <summary>Who has come last.</summary>
    [NotInScene]
    public Person? Latest { get; private set; }

    /// <summary>The next one doesn't dawdle.</summary>
    public void Call() => isCalled = true;

    /// <summary>Who was waiting when the shop was left still stands there.</summary>
    public void Place()
    {
        Latest = kid[Store.Int("KidIndex") % kid.Count];
        Latest.Object.ActiveSelf = true;
        Latest.Position = counter.Position;
    }

    /// <param name="pause">So many seconds later, unless somebody calls.</param>
    public IEnumerator<Wait> Arrive(float pause)
    {
        isCalled = false;
        var atLatest = Clock.Now + pause;
        yield return Wait.Until(() => isCalled || Clock.Now >= atLatest);
        var index = Deck.Draw("Shop.kid", kid.Count, one => kid[one] != Latest);
        Store.Set("KidIndex", index);
        Latest = kid[index];
        Latest.Object.ActiveSelf = true;
        Latest.Position = from.Position;
        yield return Latest.WalkTo(counter.Position, runs: true);
        Latest.Wave();
    }

    public IEnumerator<Wait> Go(Person who)
    {
        yield return who.WalkTo(leave.Position);
        who.Object.ActiveSelf = false;
    }

    protected override void OnCreate()
    {
        foreach (var someone in kid)
        {
            someone.Object.ActiveSelf = false;
        }
    }
}
