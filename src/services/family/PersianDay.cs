using System.Globalization;

namespace Velundra.Services;

/// <summary>A day of the calendar by which families here count.</summary>
public readonly record struct PersianDay(int Year, int Month, int Day)
{
    private static readonly PersianCalendar Calendar = new();

    public static PersianDay Today => Of(Clock.Time);

    public static PersianDay Of(DateTime time) => new(Calendar.GetYear(time), Calendar.GetMonth(time), Calendar.GetDayOfMonth(time));

    public static int DaysIn(int year, int month) => Calendar.GetDaysInMonth(year, month);

    /// <summary>Its first moment. The last day of a leap year is the last of the month in all others.</summary>
    public DateTime Start => Calendar.ToDateTime(Year, Month, Math.Min(Day, Month == 12 ? DaysIn(Year, 12) : Day), 0, 0, 0, 0);

    /// <summary>Whole years, months and days since then.</summary>
    public (int Years, int Months, int Days) Until(PersianDay later)
    {
        var (years, months, days) = (later.Year - Year, later.Month - Month, later.Day - Day);
        if (days < 0)
        {
            months--;
            days += DaysIn(later.Year, later.Month);
        }
        return months < 0 ? (years - 1, months + 12, days) : (years, months, days);
    }
}
