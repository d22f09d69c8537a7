namespace Velundra.Engine;

/// <summary>Elements one behind the other.</summary>
public abstract class Line(int along) : LayoutGroup
{
    public float Spacing { get; set => Change(ref field, value); }

    /// <summary>Makes all as wide as the column, or as high as the row.</summary>
    public bool FillAcross { get; set => Change(ref field, value); }

    /// <summary>Shares out the whole length in equal parts.</summary>
    public bool FillAlong { get; set => Change(ref field, value); }

    internal override bool GivesSize(int axis) => axis == along ? FillAlong : FillAcross;

    protected override float Measure(int axis)
    {
        var size = 0f;
        foreach (var member in Members)
        {
            size = axis == along ? size + member.WantedSize(axis) : Math.Max(size, member.WantedSize(axis));
        }
        return axis == along ? size + Spacing * Math.Max(0, Members.Count - 1) : size;
    }

    protected override void Place(int axis, float start, float room)
    {
        // "0 1" means the upper left, but the places count from the top.
        var align = axis == 0 ? Align.X : 1 - Align.Y;
        if (axis != along)
        {
            foreach (var member in Members)
            {
                var size = FillAcross ? room : member.WantedSize(axis);
                member.PutAt(axis, start + (room - size) * align, size, FillAcross);
            }
            return;
        }
        var share = (room - Spacing * (Members.Count - 1)) / Math.Max(1, Members.Count);
        var place = start + (FillAlong ? 0 : (room - Measure(axis)) * align);
        var isBackwards = RightToLeft && axis == 0;
        for (var i = 0; i < Members.Count; i++)
        {
            var member = Members[isBackwards ? Members.Count - 1 - i : i];
            var size = FillAlong ? share : member.WantedSize(axis);
            member.PutAt(axis, place, size, FillAlong);
            place += size + Spacing;
        }
    }
}

/// <summary>Side by side, from the left unless <see cref="LayoutGroup.RightToLeft"/>.</summary>
[InBundles]
public sealed class Row() : Line(0);

/// <summary>One below the other.</summary>
[InBundles]
public sealed class Column() : Line(1);
