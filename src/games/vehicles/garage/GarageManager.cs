namespace Velundra.Games.Vehicles.Garage;

/// <summary>
/// A row of cars through which the child leafs with a finger or with the arrows, until it has chosen one. That one comes to the
/// middle, and the others drive off.
/// <code>manager.Fill([0, 3, 5]);</code>
/// </summary>
public sealed class GarageManager : Component
{
    /// <summary>Carries the row; leafing moves it.</summary>
    public SceneObject carSelectParent = null!;

    /// <summary>One template for each car, in the order of their numbers.</summary>
    public SceneObject[] models = [];

    public float selectSmoothness = 6;

    /// <summary>So far apart the cars stand.</summary>
    public float moveAmount = 27;

    /// <summary>From where it came down a finger has to go so far for the next car, in pixels of the view.</summary>
    public float scrollSwipeinitiate = 150;

    /// <summary>Who was not chosen drives off.</summary>
    public bool carLposUpdate = true;

    /// <summary>What the arrows are; they go when a car is chosen.</summary>
    public List<SceneObject> arrows = [];

    private readonly List<GarageCar> row = [];
    private float? swipeFrom;
    private float swipe;

    /// <summary>Somebody has been chosen.</summary>
    public event Action<GarageCar>? Chosen;

    public IReadOnlyList<GarageCar> cars => row;

    [NotInScene]
    public GarageCar? selectedCar { get; private set; }

    /// <summary>Where the row is going.</summary>
    [NotInScene]
    public Vector2 carSelectorPos { get; private set; }

    /// <summary>The car in the middle.</summary>
    public GarageCar? Front => row.MinBy(car => Math.Abs(car.LocalPosition.X + carSelectorPos.X));

    /// <summary>Puts these cars side by side; the second one stands in the middle.</summary>
    public void Fill(IReadOnlyList<int> numbers)
    {
        for (var i = 0; i < numbers.Count; i++)
        {
            var car = models[numbers[i]].Copy(carSelectParent).Need<GarageCar>();
            car.LocalPosition = new Vector2(moveAmount * (i - Math.Min(1, numbers.Count - 1)), 0);
            (car.gms, car.selectedCar) = (this, numbers[i]);
            row.Add(car);
        }
        foreach (var arrow in arrows)
        {
            arrow.ActiveSelf = numbers.Count > 1;
        }
    }

    /// <summary>The row goes to the right: who stands on the left comes.</summary>
    public void NextCar() => Leaf(moveAmount);

    public void PreviousCar() => Leaf(-moveAmount);

    /// <summary>It stays the chosen one.</summary>
    public void Choose(GarageCar car)
    {
        if (selectedCar is not null)
        {
            return;
        }
        selectedCar = car;
        SelectedCar.Number = car.selectedCar;
        foreach (var arrow in arrows)
        {
            arrow.ActiveSelf = false;
        }
        foreach (var other in row)
        {
            if (other != car && carLposUpdate)
            {
                other.DriveOff(Math.Sign(other.LocalPosition.X - car.LocalPosition.X));
            }
        }
        Chosen?.Invoke(car);
    }

    protected override void OnFrame()
    {
        if (row.Count == 0)
        {
            return;
        }
        if (selectedCar is not null)
        {
            carSelectorPos = new Vector2(-selectedCar.LocalPosition.X, 0);
            swipe = 0;
        }
        else
        {
            Swipe();
        }
        var place = carSelectParent.LocalPosition;
        var goal = carSelectorPos.X + swipe;
        carSelectParent.LocalPosition = place with { X = place.X + (goal - place.X) * FrameConsistentSmoothnes.Smoothness(selectSmoothness) };
    }

    /// <summary>The row goes along with the finger, and on to the next car when that was meant.</summary>
    private void Swipe()
    {
        if (Touches.First is not { } touch)
        {
            return;
        }
        if (touch.Phase == TouchPhase.Began)
        {
            swipeFrom = Touches.IsOverInterface(touch.Id) ? null : touch.Screen.X;
        }
        var way = touch.Screen.X - (swipeFrom ?? touch.Screen.X);
        swipe = way / Screen.PixelsPerUnit;
        if (touch.IsOver)
        {
            (swipe, swipeFrom) = (0, null);
            if (Math.Abs(way) >= scrollSwipeinitiate)
            {
                Leaf(moveAmount * Math.Sign(way));
            }
        }
    }

    private void Leaf(float way)
    {
        if (selectedCar is null && row.Count > 0)
        {
            carSelectorPos = new Vector2(Math.Clamp(carSelectorPos.X + way, -row[^1].LocalPosition.X, -row[0].LocalPosition.X), 0);
        }
    }
}
