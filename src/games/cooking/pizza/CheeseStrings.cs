/*
 * Draws sagging strings each frame between the place where a slice first lay and where it is now,
 * and hides them when no slice is within reach.
 */
namespace Velundra.Games.Cooking.Pizza;

/// <summary>Hot cheese: whoever lifts a slice draws long strings out of the pizza, until they tear.</summary>
public sealed class CheeseStrings : Component
{
    private const float Tears = 3.4f;
    private const int Parts = 8;

    public LineRenderer[] strings = [];

    private readonly Dictionary<PizzaPortion, Vector2> places = [];

    protected override void OnFrame()
    {
        var lifted = ((Vector2 From, Vector2 To)?)null;
        foreach (var slice in Find.All<PizzaPortion>())
        {
            // A slice's place is noted when it is first seen and kept from then on, so it must
            // still be lying in the pizza at that moment.
            var from = places.TryGetValue(slice, out var place) ? place : places[slice] = slice.Position;
            // If several slices are lifted, the last one found gets the strings.
            lifted = !slice.Need<Carried>().IsAtHome && Vector2.Distance(from, slice.Position) is > 0.2f and < Tears ? (from, slice.Position) : lifted;
        }
        for (var i = 0; i < strings.Length; i++)
        {
            strings[i].Object.ActiveSelf = lifted is not null;
            if (lifted is not { } way)
            {
                continue;
            }
            var beside = new Vector2(0.5f * (i - (strings.Length - 1) / 2f), 0.06f * i);
            var (start, end) = (way.From + beside, way.To + beside * 0.7f);
            var length = Vector2.Distance(start, end);
            // Thinner with length: 0.15 at 1, and still 0.03 at 3.4, where they tear.
            strings[i].Width = 0.2f * (1 - length / (Tears + 0.6f));
            strings[i].Clear();
            for (var part = 0; part <= Parts; part++)
            {
                var share = part / (float)Parts;
                // The sine is 0 at both ends, so only the middle sags: by 0.26 at a length of 2,
                // less when pulled tighter.
                strings[i].Add(Vector2.Lerp(start, end, share) - new Vector2(0, (0.5f - 0.12f * length) * MathF.Sin(MathF.PI * share)));
            }
        }
    }
}
