namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>A dented part of the car: torn off, it flies into the crate with the old things.</summary>
public sealed class CarDamagedPartFinal : LoosePart
{
    public PartsStation bsfns = null!;

    protected override void TearOff() => bsfns.CountGone(this);

    protected override void LetGo(bool byItself) => bsfns.crate.Gather(Object);
}
