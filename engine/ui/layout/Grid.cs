/*
 * Measures and places equal cells for LayoutGroup, which collects the members and asks for one
 * axis at a time. The height follows from the number of columns, and that may follow from the
 * element's width.
 */
namespace Velundra.Engine;

/// <summary>Cells of one size in rows, from the top.</summary>
[InBundles]
public sealed class Grid : LayoutGroup
{
    public Vector2 CellSize { get; set => Change(ref field, value); } = new(100);

    public Vector2 Spacing { get; set => Change(ref field, value); }

    /// <summary>How many stand side by side; 0 is as many as fit.</summary>
    public int Columns { get; set => Change(ref field, value); }

    internal override bool GivesSize(int axis) => true;

    protected override float Measure(int axis)
    {
        // Without set Columns the wanted width is one row of all members; counting what fits would
        // ask for the very width measured here.
        var columns = axis == 0 ? (Columns > 0 ? Columns : Members.Count) : CountColumns();
        // Rounds up: 7 members in 3 columns make (7 + 2) / 3 = 3 rows.
        var count = axis == 0 ? Math.Min(columns, Members.Count) : (Members.Count + columns - 1) / columns;
        return Length(axis, count);
    }

    protected override void Place(int axis, float start, float room)
    {
        var columns = CountColumns();
        var count = axis == 0 ? Math.Min(columns, Members.Count) : (Members.Count + columns - 1) / columns;
        start += (room - Length(axis, count)) * (axis == 0 ? Align.X : 1 - Align.Y);
        for (var i = 0; i < Members.Count; i++)
        {
            var column = RightToLeft ? count - 1 - i % columns : i % columns;
            var cell = axis == 0 ? column : i / columns;
            Members[i].PutAt(axis, start + cell * (CellSize[axis] + Spacing[axis]), CellSize[axis], true);
        }
    }

    private float Length(int axis, int count) => Math.Max(0, count * (CellSize[axis] + Spacing[axis]) - Spacing[axis]);

    private int CountColumns()
    {
        if (Columns > 0)
        {
            return Columns;
        }
        var room = Element.Width - new Edges(Padding).On(0);
        // The small extra absorbs rounding: room 320, cells 100 and spacing 10 give 330.01 / 110,
        // so 3. At least 1, for callers divide by it.
        return Math.Max(1, (int)((room + Spacing.X + 0.01f) / (CellSize.X + Spacing.X)));
    }
}
