namespace Velundra.Map;

/// <summary>A short touch on a house brings the mascot there.</summary>
public sealed partial class Map_PlayerController
{
    /// <summary>Where the taps on houses are looked for.</summary>
    public int locationLayerMask = Layers.All;
    public float tapMaxDuration = 0.22f;
    public float tapMaxMoveDistance = 25;

    /// <summary>So near to his middle a finger means him; beside him it means the house, and often its door.</summary>
    private const float Body = 0.5f;

    /// <summary>So many pixels beside the last touch a small finger still means the same.</summary>
    private const float Again = 100;

    /// <summary>Whoever waits longer than so many seconds before the next touch has looked where things lie by now.</summary>
    private const float Pause = 1;

    /// <summary>Whoever still taps on so many seconds after it has touched an apple before a house means the house.</summary>
    private const float Drumming = 2;

    private (Vector2 Screen, double Time) lastPress;
    private double touchedBeforeHouse = -Drumming;

    /// <summary>Where the child has pointed since the mascot is shown at a house or jumps for joy before its door.</summary>
    public Vector2? Wish { get; private set; }

    /// <summary>
    /// Fingers that came down on a house; they lead nobody about. Each means what lay there then: an apple that hung before the
    /// house is picked by now, and whoever stood there has gone on. None is meant by who only taps on.
    /// </summary>
    private readonly Dictionary<long, (StructureTargetClickHandler? House, Vector2 Place, double Time)> onHouses = [];

    /// <summary>A finger there means the mascot, and not what stands behind him.</summary>
    /// <param name="place">Where the finger is.</param>
    /// <param name="foot">How high in the town the other stands.</param>
    public bool IsBefore(Vector2 place, float foot) => Position.Y < foot && Vector2.Distance(place, Middle) <= Body;

    /// <summary>A short touch on a house: the mascot is there at once. While the finger lies there it doesn't walk.</summary>
    private void TapHouses()
    {
        if (Touches.All.Count == 0)
        {
            onHouses.Clear();
        }
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began && !onHouses.ContainsKey(touch.Id) && !Touches.IsOverInterface(touch.Id)
                && HouseAt(touch.World) is { } house && Physics.AllAt(touch.World, locationLayerMask).Any(house.IsClickCollider))
            {
                onHouses[touch.Id] = (house, touch.Screen, Clock.Now);
                CancelMovement();
            }
            else if (touch.IsOver && onHouses.Remove(touch.Id, out var start)
                && touch.Phase == TouchPhase.Ended
                && Clock.Now - start.Time <= tapMaxDuration
                && Vector2.Distance(start.Place, touch.Screen) <= tapMaxMoveDistance)
            {
                start.House?.HandleInteraction();
            }
        }
    }

    /// <summary>
    /// Who taps on in one place means the same, though the view has gone along and an apple is picked, and who touches an apple or
    /// somebody in the street wants only them.
    /// </summary>
    private void ReadPress()
    {
        if (Touches.First is not { Phase: TouchPhase.Began } touch)
        {
            return;
        }
        var isThere = Vector2.Distance(lastPress.Screen, touch.Screen) < Again;
        var isAgain = isThere && Clock.Now - lastPress.Time < Pause;
        lastPress = (touch.Screen, Clock.Now);
        // The picture that points to a house leads there as well, and moves on from under the finger.
        if (Touches.IsOverInterface(touch.Id))
        {
            return;
        }
        var place = StructureTargetClickHandler.Meant(touch.World);
        var isOnHouse = HouseAt(place) is not null;
        if (!isOnHouse && StructureTargetClickHandler.At(place) is not null)
        {
            touchedBeforeHouse = Clock.Now;
        }
        if (movementEnabled)
        {
            if (isAgain && (isOnHouse && Clock.Now - touchedBeforeHouse < Drumming || tap.hasTarget && Destination is not null))
            {
                onHouses[touch.Id] = default;
            }
        }
        else if (!isThere && (isOnHouse || InteractionManager.Instance?.IsFree(place) == true))
        {
            Wish = place;
        }
    }

    /// <summary>The house that a finger means there, and not somebody or something before it.</summary>
    private StructureTargetClickHandler? HouseAt(Vector2 place) =>
        StructureTargetClickHandler.At(place) is { } house && InteractionManager.Instance?.IsSomebodyBefore(house.Object, place) != true && !IsBefore(place, house.Position.Y) ? house : null;
}
