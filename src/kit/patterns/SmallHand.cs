namespace Velundra.Kit;

/// <summary>
/// A hand that is still too small to aim lets things go beside their place. Every third time they get there all the same.
/// <code>if (IsNear || hand.GetsThere())</code>
/// </summary>
public sealed class SmallHand
{
    public const int Patience = 3;

    private int missed;

    /// <summary>Asked after each miss.</summary>
    public bool GetsThere()
    {
        if (++missed % Patience != 0)
        {
            return false;
        }
        HandTutorial.Here?.CountWrong();
        return true;
    }

    /// <summary>For a long way of many touches, asked after each that was in vain: whose hand has proved too small is led from then on.</summary>
    public bool IsLed() => GetsThere() || missed > Patience;
}
