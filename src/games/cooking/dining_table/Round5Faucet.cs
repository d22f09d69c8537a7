namespace Velundra.Games.Cooking.DiningTable;

/// <summary>The garden tap on its hose. As long as it is held, water runs, and its drops take the foam with them.</summary>
public sealed class Round5Faucet : HandTool
{
    public Round5ManagerMizGhaza manager = null!;
    public SceneObject waterPrefab = null!;
    public SceneObject waterSpawnPoint = null!;
    public float waterSpawnInterval = 0.16f;
    public ParticleSystem? waterParticle1;
    public SceneObject? jet;

    private Routine? waterCoroutine;

    /// <summary>Let go, it only gets to where the finger was.</summary>
    protected override float Afterwards => 0.2f;

    protected override Vector2? ToDo => manager.Nearest(Tip)?.Position;

    public void EnableFaucet()
    {
        Enabled = true;
        Object.PunchScale(0.2f, 0.45f, 3);
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/chime"));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Enabled = false;
    }

    protected override void Work(Vector2 from, Vector2 to)
    {
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Works && waterCoroutine is null)
        {
            StartWater();
        }
        else if (!Works && waterCoroutine is not null)
        {
            StopWater();
        }
    }

    protected override void OnDisable() => StopWater();

    private void StartWater()
    {
        waterCoroutine = Run(SpawnWater());
        waterParticle1?.Play();
        jet.Switch(true);
        Need<AudioSource>().Play();
    }

    private void StopWater()
    {
        Stop(waterCoroutine);
        waterCoroutine = null;
        waterParticle1?.Stop();
        waterParticle1?.Clear();
        jet.Switch(false);
        Need<AudioSource>().Stop();
    }

    private IEnumerator<Wait> SpawnWater()
    {
        while (true)
        {
            waterPrefab.Copy(null, waterSpawnPoint.Position).Need<Round5WaterDrop>().manager = manager;
            yield return Wait.Seconds(waterSpawnInterval);
        }
    }
}
