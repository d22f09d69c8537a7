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

    private readonly Dictionary<long, (Vector2 Place, double Time)> touchStarts = [];

    /// <summary>Fingers that came down on a house; they lead nobody about.</summary>
    private readonly HashSet<long> onHouses = [];

    /// <summary>A short touch on a house: the mascot is there at once. While the finger lies there it doesn't walk.</summary>
    private void TapHouses()
    {
        if (Touches.All.Count == 0)
        {
            onHouses.Clear();
            touchStarts.Clear();
        }
        foreach (var touch in Touches.All)
        {
            if (Touches.IsOverInterface(touch.Id))
            {
                touchStarts.Remove(touch.Id);
            }
            else if (touch.Phase == TouchPhase.Began)
            {
                touchStarts[touch.Id] = (touch.Screen, Clock.Now);
                if (HouseAt(touch.World) is not null)
                {
                    onHouses.Add(touch.Id);
                    CancelMovement();
                }
            }
            else if (touch.IsOver)
            {
                onHouses.Remove(touch.Id);
                if (touchStarts.Remove(touch.Id, out var start)
                    && touch.Phase == TouchPhase.Ended
                    && Clock.Now - start.Time <= tapMaxDuration
                    && Vector2.Distance(start.Place, touch.Screen) <= tapMaxMoveDistance)
                {
                    HouseAt(touch.World)?.HandleInteraction();
                }
            }
        }
    }

    private StructureTargetClickHandler? HouseAt(Vector2 place)
    {
        foreach (var collider in Physics.AllAt(place, locationLayerMask))
        {
            if (collider.Object.GetAbove<StructureTargetClickHandler>() is { } house && house.IsClickCollider(collider))
            {
                return InteractionManager.Instance?.IsSomebodyBefore(house.Object, place) == true || (Position.Y < house.Position.Y && Vector2.Distance(place, Middle) <= Body) ? null : house;
            }
        }
        return null;
    }
}
