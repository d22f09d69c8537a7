namespace Velundra.Ui;

/// <summary>Puts another sheet over this one: <c>click="self.Open"</c>.</summary>
public sealed class OpensSheet : Component
{
    public string sheet = "";

    public void Open() => Scenes.Put(sheet);
}
