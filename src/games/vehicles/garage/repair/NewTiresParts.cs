namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>A new wheel, or something else that is only round.</summary>
public sealed class NewTiresParts : SparePart
{
    public TyreStation rwnfs = null!;

    protected override void Fitted() => rwnfs.CountTyre();

    protected override void BeRefused(DropPlace place) => rwnfs.WrongWheel(Object.Tag);
}
