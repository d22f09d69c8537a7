namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>A new part of the car. Only the gap of its own shape takes it.</summary>
public sealed class NewCarPartFinal : SparePart
{
    public PartsStation rwnfs = null!;

    protected override void Fitted() => rwnfs.CountFixed();

    protected override void BeRefused(DropPlace place) => rwnfs.Misfit();
}
