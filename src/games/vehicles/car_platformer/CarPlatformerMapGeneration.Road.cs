namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>What comes towards the car: slabs of salt, mud and letters.</summary>
public sealed partial class CarPlatformerMapGeneration
{
    public SceneObject[] platforms = [];
    public SceneObject[] mud = [];
    public SceneObject collectableTemplate = null!;

    /// <summary>How far ahead of the car things come, and how high slabs float.</summary>
    public Vector2 platformInstatiatePosDomainX = new(17, 19);
    public Vector2 platformInstatiatePosDomainY = new(-1.3f, -0.6f);

    /// <summary>The surface of the road.</summary>
    public float road = -3.3f;

    /// <summary>Of a hundred.</summary>
    public int platformChance = 100;
    public int mudChance = 100;
    public int letterRewardChance = 100;

    /// <summary>From here on the car has passed a thing.</summary>
    private const float Behind = 2;

    private readonly List<SceneObject> generatedItems = [];

    /// <summary>Which the car hasn't passed yet.</summary>
    private readonly List<MudPool> pools = [];
    private CarPlatformerCollectable? currentCollectable;
    private bool isMudKnown;
    private bool hasLetters;
    private int missed;
    private int leapt;
    private int stuck;

    private SceneObject? NextMud => pools.Count > 0 ? pools[0].Object : null;

    private IEnumerator<Wait> SpawnObsticals()
    {
        while (true)
        {
            Spawn();
            yield return Wait.Seconds(wordTime);
            // While the car waits, so does the road.
            yield return Wait.Until(() => car.carSpeed > 1);
        }
    }

    /// <summary>The first word has slabs, the second mud, from the third on there are both.</summary>
    private void Spawn()
    {
        var word = cptms.wordIndex;
        var slab = word != 1 && Passes(platformChance) ? SpawnPlatform() : null;
        // A slab leads over it.
        var pool = word > 0 && Passes(mudChance) ? SpawnMud(slab?.Position.X ?? Ahead()) : null;
        if (!cptms.gameEnded && !currentCollectable.Exists() && Passes(letterRewardChance))
        {
            // The first one has to be jumped for, so that the child soon learns what a tap does; later ones lie high and low by turns.
            var isHigh = !hasLetters || Deck.Draw("CarPlatformer.heights", 4) < 2;
            hasLetters = true;
            var place = isHigh && slab is not null ? new Vector2(slab.Position.X + Chance.Range(-1, 2), slab.Top + 1.1f)
                : isHigh && pool is not null ? new Vector2(pool.Position.X, road + 3)
                : new Vector2(Ahead() + 5, road + 1.1f);
            currentCollectable = Put(collectableTemplate, place).Need<CarPlatformerCollectable>();
            currentCollectable.isPic = spawnIcons;
            currentCollectable.Show(cptms);
        }
        generatedItems.RemoveAll(item => !item.Exists());
    }

    private MudPool SpawnMud(float x)
    {
        if (!isMudKnown)
        {
            isMudKnown = true;
            GameSounds.Narrator.SayWhenQuiet(Content.Sound(Own + "mud"), () => leapt + stuck > 0);
        }
        var made = Put(Chance.Pick(mud), new Vector2(x, road)).Need<MudPool>();
        pools.Add(made);
        return made;
    }

    /// <summary>Behind the car is what it leapt over, and what held it back.</summary>
    private void PassMud()
    {
        pools.RemoveAll(pool => !pool.Exists());
        if (pools.Count > 0 && pools[0].Position.X < car.Position.X - Behind)
        {
            if (pools[0].IsTouched)
            {
                stuck++;
            }
            else
            {
                leapt++;
                HandTutorial.Here?.Succeed();
                // The flamingos have seen it.
                Sounds.PlayAt(Content.Sound(Own + "cry"), pools[0].Position, 0.6f);
            }
            pools.RemoveAt(0);
        }
    }

    private GamePlatform SpawnPlatform()
    {
        var height = Chance.Range(platformInstatiatePosDomainY.X, platformInstatiatePosDomainY.Y);
        var made = Put(Chance.Pick(platforms), new Vector2(Ahead(), height)).Need<GamePlatform>();
        made.playerCar = car.Object;
        return made;
    }

    private SceneObject Put(SceneObject template, Vector2 place)
    {
        var made = template.Copy(null, place);
        generatedItems.Add(made);
        CallLater(() => Remove(made), 12);
        return made;
    }

    private static void Remove(SceneObject item)
    {
        if (item.Exists())
        {
            item.Destroy();
        }
    }

    private float Ahead() => car.Position.X + Chance.Range(platformInstatiatePosDomainX.X, platformInstatiatePosDomainX.Y);

    private static bool Passes(int chance) => chance >= Chance.Range(0, 101);
}
