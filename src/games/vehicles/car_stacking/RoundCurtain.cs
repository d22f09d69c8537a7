/*
 * Both ways run through Move, which shows the iris and changes its mask scale within half a
 * second, 0 being shut.
 */
using Velundra.Kit;

namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>Closes over one tower and opens on the next.</summary>
public sealed class RoundCurtain : Component
{
    private const float OpenScale = 3.5f;
    private const float Seconds = 0.5f;

    public Iris iris = null!;

    public void Close() => Move(OpenScale, 0, Ease.InQuad);

    /// <summary>
    /// Switched off once open; after Close the iris stays and keeps covering the picture.
    /// </summary>
    public void Open() => Move(0, OpenScale, Ease.OutQuad).Then(() => iris.Object.ActiveSelf = false);

    private Tween Move(float from, float to, Ease ease)
    {
        iris.Object.ActiveSelf = true;
        iris.MaskScale = from;
        return this.Change(from, to, Seconds, scale => iris.MaskScale = scale).Ease(ease);
    }
}
