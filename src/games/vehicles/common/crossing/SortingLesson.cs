namespace Velundra.Games.Vehicles.Common;

/// <summary>Whether the child has been shown once how the coaster's cars are sorted.</summary>
internal static class SortingLesson
{
    private const string Key = "RollerCoaster_Tutorial";

    public static bool IsKnown
    {
        get => Store.Has(Key);
        set => Store.Set(Key, value ? 1 : 0);
    }
}
