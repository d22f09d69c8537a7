namespace Velundra.Spare;

/// <summary>A press that takes effect in a later scene: this half remembers it.</summary>
public sealed class SetClickMapSave : Component
{
    internal const string Pending = "PlayerCreated";

    public Button? yourButton;

    public void SetPlayerPrefab() => Store.Set(Pending, 1);

    protected override void OnStart() => yourButton?.Clicked += SetPlayerPrefab;
}

/// <summary>Presses its button once if a press is waiting.</summary>
public sealed class ClickMapSetSave : Component
{
    public Button? checkButton;

    public void CheckAndDeletePlayerPrefab()
    {
        if (!Store.Has(SetClickMapSave.Pending))
        {
            Log.Info("No press is waiting");
            return;
        }
        // Forgotten first: the button may lead out of the scene.
        Store.Delete(SetClickMapSave.Pending);
        checkButton?.Push();
    }
}
