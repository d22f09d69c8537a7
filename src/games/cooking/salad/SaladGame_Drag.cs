using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Salad;

/// <summary>Whatever the child takes in this game. Each kind is a class of its own, which belongs to one step.</summary>
public abstract class SaladGame_Drag : KitchenItem
{
    /// <summary>How near to its goal it is let go.</summary>
    protected const float Reach = 3;

    protected SaladGame_DesignManager Design { get; private set; } = null!;

    /// <summary>As if a finger had just tapped on it.</summary>
    public void BeTapped()
    {
        HandlePickUp(Position);
        HandleDrop(isTap: true);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Design = Find.First<SaladGame_DesignManager>()!;
    }

    protected override void OnPress(Touch touch)
    {
        (script as WishStep)?.second.Keeps(this);
        base.OnPress(touch);
    }

    protected void Name()
    {
        caption?.TitlePopUp(title, titleTextColor, true);
        GameSounds.Narrator.Remark(voice);
    }
}
