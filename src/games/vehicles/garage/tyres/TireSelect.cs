namespace Velundra.Games.Vehicles.Garage.Tyres;

/// <summary>A tyre on the rack. A touch chooses it, and it says what it prints.</summary>
public sealed class TireSelect : Component
{
    public string pattern = "";
    public TIreChangeGameManager manager = null!;
    public ParticleSystem selectEffect = null!;

    public void BeChosen()
    {
        selectEffect.Position = Position;
        selectEffect.Play();
        Object.TurnBy(-360, 0.9f).Ease(Ease.OutCubic);
        Object.Hop(0.2f);
        GameSounds.Narrator.SayNext(TIreChangeGameManager.Line(pattern));
    }

    protected override void OnPress(Touch touch) => manager.Choose(this);
}
