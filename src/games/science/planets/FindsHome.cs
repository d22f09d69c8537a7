namespace Velundra.Games.Science.Planets;

/// <summary>Something of which every child finds the place: carried twice in vain, it understands sooner than the child, and goes by itself.</summary>
public abstract class FindsHome : Carried
{
    private const int Patience = 2;

    /// <summary>So near to its dish it was only put back.</summary>
    private const float AtDish = 1;

    /// <summary>After it has glided back.</summary>
    private const float Breather = 1.1f;

    private int vain;

    /// <summary>Nobody carries it: it knows the way.</summary>
    protected bool GoesByItself => vain >= Patience;

    protected abstract DropPlace Own { get; }

    protected override void CheckForCollisions()
    {
        if (PlaceUnder() is null && Vector2.Distance(Position, StartPosition) > AtDish)
        {
            CountVain();
        }
        base.CheckForCollisions();
    }

    protected override void BeRefused(DropPlace place) => CountVain();

    private void CountVain()
    {
        HandTutorial.Here?.CountWrong();
        if (++vain == Patience)
        {
            CallLater(() => GoTo(Own), Breather);
        }
    }
}
