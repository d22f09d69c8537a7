namespace Velundra.Services;

/// <summary>
/// The car that the child has chosen: the same one in the garage, on the hills, past the letters and at home in the town,
/// also after a restart.
/// </summary>
public static class SelectedCar
{
    private const string Key = "SelectedCar";

    /// <summary>Fandogh, Limoo, Pahlavoon, Bibi, Barfi, Nokhodi: by these names go pictures, sounds and lines.</summary>
    public static IReadOnlyList<string> Names { get; } = ["fandogh", "limoo", "pahlavoon", "bibi", "barfi", "nokhodi"];

    /// <summary>From 0 to 5; whoever has not chosen yet has the first.</summary>
    public static int Number
    {
        get => Math.Clamp(Store.Int(Key), 0, Names.Count - 1);
        set => Store.Set(Key, value);
    }

    public static string Name
    {
        get => Names[Number];
        set => Number = Names.ToList().IndexOf(value);
    }

    public static bool IsChosen => Store.Has(Key);
}
