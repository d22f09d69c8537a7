namespace Velundra.Spare;

/// <summary>An older flight, which ends with the first star that gets away.</summary>
public sealed class CoinsManagerCutScene : Component
{
    public List<SceneObject> coins = [];
    public SceneObject R = null!;
    public float spawnInterval = 5;
    public float minY = 2;
    public float maxY = 5;
    public float moveSpeed = 5;
    public SceneObject? FalsePanel;
    public SceneObject? BlackIanime;

    [NotInScene]
    public bool gameStarted { get; private set; }

    public void BtnStart()
    {
        gameStarted = true;
        FalsePanel.Switch(false);
        Run(Spawn());
    }

    private IEnumerator<Wait> Spawn()
    {
        while (true)
        {
            Run(Pass(Chance.Pick(coins).Copy(null, new Vector2(R.Position.X, Chance.Range(minY, maxY)))));
            yield return Wait.Seconds(spawnInterval);
        }
    }

    private IEnumerator<Wait> Pass(SceneObject star)
    {
        while (star.Exists())
        {
            star.Position -= new Vector2(moveSpeed * Clock.Delta, 0);
            if (star.Position.X <= -10)
            {
                star.Destroy();
                // Everything holds its breath until somebody begins anew.
                Clock.Scale = 0;
                BlackIanime.Switch(true);
            }
            yield return Wait.Frame;
        }
    }
}
