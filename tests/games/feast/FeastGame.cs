/*
 * Runs a game of three stages in which each guest has to be given its own food. Invite seats the
 * guests, lays out the foods and fills table; the stage is over once every food there is at home,
 * and SeeOff sends the guests away and empties table for the next stage. PointHint reads the same
 * list to show the next move.
 */
using Velundra.Kit;

namespace Velundra.Tests.Games.Science.Feast;

/// <summary>Three times some animals are hungry, and the child brings each what it likes. From the third play on there are four.</summary>
public sealed class FeastGame : StageGame
{
    public List<SceneObject> guests = [];

    /// <summary>What each of them likes.</summary>
    public List<SceneObject> foods = [];
    public SceneObject[] seats = [];
    public SceneObject[] shelf = [];

    /// <summary>
    /// Holds the pairs of the current stage only. An empty list counts as finished, so Invite has
    /// to fill it.
    /// </summary>
    private readonly List<(SceneObject Guest, ReturningItem Food)> table = [];

    protected override void OnStart()
    {
        base.OnStart();
        PlayStages(3, Invite, () => table.TrueForAll(one => one.Food.IsAtHome), SeeOff);
    }

    protected override void PointHint()
    {
        // When nothing is left, Find returns a pair of nulls, hence the question mark after Food.
        var next = table.Find(one => !one.Food.IsAtHome);
        Hint?.GetObject(next.Food?.Object, next.Guest);
    }

    private void Invite(int stage)
    {
        // ToArray makes a copy, so the shuffle leaves shelf itself in order.
        var places = shelf.Take(Plays.Bring(3) ? 4 : 3).ToArray();
        places.Shuffle();
        // Guest and food are joined by index before the draw, so guests[2] always comes with
        // foods[2]. The places are shuffled, so the order on the shelf doesn't give the answer
        // away.
        foreach (var (pair, seat, place) in Deck.Draw("Feast.guests", [.. guests.Zip(foods)], places.Length).Zip(seats, places))
        {
            var (guest, food) = (pair.First.Copy(seat, seat.Position), pair.Second.Copy(place, place.Position));
            guest.Need<DropPlace>().Taken += _ => Eat(guest, food);
            table.Add((guest, food.Need<ReturningItem>()));
        }
        PointHint();
        Hint?.SetTutorial("");
    }

    private float SeeOff(int stage)
    {
        foreach (var (guest, _) in table)
        {
            guest.MoveBy(new Vector2(20, 0), 1.2f).Ease(Ease.InCubic).Then(() => guest.Destroy());
        }
        // Each callback keeps its own guest, so the list can be emptied while they still move.
        table.Clear();
        // Outlasts the move of 1.2, so the guests are gone by then.
        return 1.3f;
    }

    private static void Eat(SceneObject guest, SceneObject food)
    {
        guest.GetBelow<Animal>().First().Eat();
        food.ScaleTo(0, 0.8f).After(0.3f);
    }
}
