namespace Velundra.Spare;

/// <summary>Keeps its element where no camera hole or system bar covers it.</summary>
[InBundles]
public sealed class SafeAreaHandler : Component
{
    protected override void OnStart()
    {
        if (Get<Element>() is not null && Get<SafeArea>() is null)
        {
            Object.Add<SafeArea>();
        }
    }
}
