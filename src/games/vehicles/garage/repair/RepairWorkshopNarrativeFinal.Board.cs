/*
 * Moves the hanging board in and out and fills it with parts or wheels. What is offered goes into
 * newParts, which ClearBoard and NextWheel read, so a copy that isn't added there must be removed
 * by whoever made it. LowerBoard comes before an offer, and RaiseBoard or ClearBoard after it.
 */
namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>The board on ropes from which the child chooses parts, wheels and oil.</summary>
public sealed partial class RepairWorkshopNarrativeFinal
{
    private IEnumerator<Wait> LowerBoard()
    {
        LetDown(darkBackdropAnim);
        yield return Wait.Seconds(0.6f);
    }

    private void RaiseBoard() =>
        darkBackdropAnim.MoveBy(new Vector2(0, 12), 0.6f).Ease(Ease.InBack).Then(() =>
        {
            darkBackdropAnim.ActiveSelf = false;
            // Puts the hidden board back where it hung. LetDown takes the current position as its
            // goal, so without this the board would end 12 higher the next time.
            darkBackdropAnim.Position -= new Vector2(0, 12);
        });

    /// <summary>Down to its place, from above.</summary>
    private static void LetDown(SceneObject thing)
    {
        thing.ActiveSelf = true;
        // The thing must stand at its final place when this is called: that is the goal, and the
        // start is 11 above it.
        thing.MoveTo(thing.Position, 0.55f).From(thing.Position + new Vector2(0, 11)).Ease(Ease.OutBack);
    }

    private void ClearBoard()
    {
        // Parts that are at home sit on the car and are left alone; the list forgets them all the
        // same.
        foreach (var left in newParts.Where(left => left.Exists() && !left.IsAtHome))
        {
            left.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => left.Object.Destroy());
        }
        newParts.Clear();
        RaiseBoard();
    }

    private SparePart Offer(string part, SceneObject place)
    {
        var made = spare.Copy(null, place.Position).Need<SparePart>();
        made.Be(Car, part, part switch { "door" => 0.58f, "bumper" => 1.25f, _ => 1.75f });
        newParts.Add(made);
        return made;
    }

    /// <summary>Two wheels, and two other things that are round.</summary>
    private void OfferWheels()
    {
        var places = Deck.Draw("RepairWorkshop.places", partsPLaces, partsPLaces.Length);
        for (var i = 0; i < places.Count; i++)
        {
            var made = wheelOffer.Copy(null, places[i].Position).Need<SparePart>();
            newParts.Add(made);
            // Indices 0 and 1 are the back and front wheel, 2 is the cheese, 3 the donut. The
            // places are shuffled, so the order doesn't show.
            if (i > 1)
            {
                made.BeJoke(Car, Content.Picture(Own + (i == 2 ? "cheese" : "donut")), i == 2 ? "cheese" : "donut");
                continue;
            }
            var part = i == 0 ? "wheel-back" : "wheel-front";
            made.Be(Car, part, Car.Car.Who == "nokhodi" ? 0.62f : 1.1f);
            // For this one car the wheels keep separate tags; for others both share one, so the
            // tag doesn't tell back from front.
            made.Object.Tag = Car.Car.Who == "nokhodi" ? part : "wheel";
        }
    }

    /// <summary>
    /// Finds a thing on the board that some open gap takes, and that gap. What no open gap takes is
    /// passed over; if nothing matches, both are null.
    /// </summary>
    private (SceneObject? Thing, SceneObject? Place) NextWheel()
    {
        var free = Find.All<PartGap>().Where(place => place.Need<DropPlace>().IsOpen).ToList();
        foreach (var wheel in newParts.Where(wheel => wheel.Exists() && !wheel.IsAtHome))
        {
            if (free.Find(place => place.Need<DropPlace>().Takes(wheel.Object)) is { } place)
            {
                return (wheel.Object, place.Object);
            }
        }
        return default;
    }
}
