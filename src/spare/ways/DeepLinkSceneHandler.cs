namespace Velundra.Spare;

/// <summary>A button of the scene that a link opened.</summary>
public sealed class DeepLinkSceneHandler : Component
{
    public void loadscene(string st) => Scenes.Load(st);
}
