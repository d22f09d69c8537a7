namespace Velundra.Games.Vehicles.Common;

/// <summary>A place for one car in a stack. A tap on it sends there what another tap has lifted.</summary>
public sealed class CarCrossing_Slot : Component
{
    [NotInScene]
    public int row;

    [NotInScene]
    public int col;

    [NotInScene]
    public CarCrossing_Block? currentBlock;

    public bool isOccupied => currentBlock.Exists();

    protected override void OnClick(Touch touch) => CarCrossing_Block.SendLiftedTo(col);
}
