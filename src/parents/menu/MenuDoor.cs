namespace Velundra.Parents.Menu;

/// <summary>To the family's account, which shows itself once to whoever comes for the first time.</summary>
public sealed class MenuDoor : Component
{
    public void Go()
    {
        Store.Set(WayMarks.WantsTour, "1");
        ParentsSide.Go(ParentsSide.Account);
    }
}
