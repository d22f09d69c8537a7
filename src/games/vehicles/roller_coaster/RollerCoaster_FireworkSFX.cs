namespace Velundra.Games.Vehicles.RollerCoaster;

/// <summary>Fireworks over the fair: now and then by themselves, and wherever a finger touches the sky.</summary>
public sealed class RollerCoaster_FireworkSFX : Component
{
    public List<SoundClip> audioClips = [];

    /// <summary>In several colours.</summary>
    public List<SceneObject> bursts = [];

    /// <summary>Seconds from one to the next.</summary>
    public Vector2 every = new(2.2f, 4);

    /// <summary>So long after the last touch the sky goes to sleep.</summary>
    public float patience = 15;

    private float alone;

    protected override void OnStart() => Run(Shoot());

    protected override void OnFrame()
    {
        alone = Touches.AreAtRest ? alone + Clock.Delta : 0;
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Began && !Touches.IsOverInterface(touch.Id) && Touches.HeldBy(touch.Id) is null)
            {
                Burst(touch.World, 1);
            }
        }
    }

    private IEnumerator<Wait> Shoot()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(every.X, every.Y));
            yield return Wait.Until(() => alone < patience);
            var half = Camera.Main.HalfWidth;
            Burst(Position + new Vector2(Chance.Range(-half, half), Chance.Range(1.2f, 4.2f)), 0.45f);
        }
    }

    private void Burst(Vector2 place, float loudness)
    {
        Deck.Draw("RollerCoaster.bursts", bursts).Copy(Object, place).Destroy(2);
        Sounds.PlayAt(Chance.Pick(audioClips), place, loudness, Chance.Range(0.85f, 1.15f));
    }
}
