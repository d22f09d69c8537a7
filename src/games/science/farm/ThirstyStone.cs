/*
 * Soaks up the water WateringStep pours near it and, at 2 units, shows its moss once; later water
 * is turned away. The step can end without it, but while it is dry the can lingers over it.
 */
namespace Velundra.Games.Science.Farm;

/// <summary>A stone among the carrots: it likes a shower, and only gets wet.</summary>
public sealed class ThirstyStone : Component
{
    private const float Enough = 2;

    public SceneObject moss = null!;
    public SoundClip[] wet = [];

    private float water;

    public bool IsWet => water >= Enough;

    public void AddWater(float amount)
    {
        if (IsWet)
        {
            return;
        }
        water += amount;
        if (IsWet)
        {
            Object.Refuse();
            moss.ActiveSelf = true;
            moss.ScaleTo(1, 0.5f).From(Vector2.Zero).Ease(Ease.OutBack);
            Find.Named<Zumi>("Zumi")?.Get<AudioSource>().Remark(wet);
        }
    }

    protected override void OnPress(Touch touch) => Object.Hop(0.06f);
}
