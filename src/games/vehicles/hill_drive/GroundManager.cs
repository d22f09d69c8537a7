namespace Velundra.Games.Vehicles.HillDrive;

/// <summary>How high the hills of a level are: the lowest and the highest that chance may draw.</summary>
public sealed class Level
{
    public string levelName = "";
    public Vector2 randomHeight;
}

/// <summary>
/// Endless hills, made ahead of the car in pieces, each a curve with its earth and its collider. They grow with every lap.
/// What has been made never changes: the car stands on it.
/// </summary>
public sealed class GroundManager : Component
{
    /// <summary>Points of a piece: the next one begins where it ends.</summary>
    private const int Points = 16;

    /// <summary>Corners between two points.</summary>
    private const int Fine = 8;

    /// <summary>Before the first hill; behind it the ground goes on level.</summary>
    private const float Start = -32;

    /// <summary>So far ahead of the car there is ground, and so far behind it there still is.</summary>
    private const float Ahead = 64, Behind = 30;

    /// <summary>Points for which it grows, from the first on; each lap adds as many.</summary>
    public int _levelLength = 100;

    /// <summary>From point to point.</summary>
    public float _xMultiplier = 4;

    /// <summary>Height of the hills that are made now.</summary>
    [NotInScene]
    public float _yMultiplier { get; private set; } = 2;

    public float _noiseStep = 0.5f;

    /// <summary>How deep the earth reaches at least.</summary>
    public float _bottom = 10;

    public SceneObject car = null!;

    /// <summary>Whoever passes it has made a lap.</summary>
    public SceneObject lap = null!;

    /// <summary>Where the lap marker stands.</summary>
    public float needToIncreaseTheLevelVal = 723;
    public float groundIncreseRate = 723;

    /// <summary>Between these places chance puts it at first.</summary>
    public Vector2 firstLap = new(400, 700);
    public List<Level> levels = [];

    /// <summary>Seconds that the hills take to grow.</summary>
    public float growing = 60;

    /// <summary>Copied for each piece.</summary>
    public SceneObject piece = null!;
    public Picture earth = null!;

    /// <summary>Moves along behind the car: nobody falls off the world.</summary>
    public SceneObject wall = null!;

    private readonly List<SceneObject> pieces = [];
    private readonly List<float> heights = [];
    private readonly float noisePlace = Chance.Range(0, 1000);
    private Vector2 mountain = new(float.PositiveInfinity, 0);

    [NotInScene]
    public Level currentLevel { get; private set; } = null!;

    [NotInScene]
    public int currentLevelIndex { get; private set; }

    /// <summary>To which height the hills are growing.</summary>
    [NotInScene]
    public float currentYVal { get; private set; }

    /// <summary>Where the ground ends now.</summary>
    public float End { get; private set; } = Start;

    /// <summary>The car has passed the marker: from here on the hills grow, and the next lap begins.</summary>
    public void Check()
    {
        currentLevelIndex = Math.Min(currentLevelIndex + 1, levels.Count - 1);
        currentLevel = levels[currentLevelIndex];
        currentYVal = Chance.Range(currentLevel.randomHeight.X, currentLevel.randomHeight.Y);
        _levelLength += 100;
        needToIncreaseTheLevelVal += groundIncreseRate;
        Run(GroundModifier(currentYVal, growing));
    }

    /// <summary>One great mountain among the hills; there must be no ground yet.</summary>
    /// <param name="place">Its top.</param>
    /// <param name="height">Above the hills.</param>
    public void Raise(float place, float height) => mountain = new Vector2(place, height);

    public float HeightAt(float x)
    {
        var place = (x - Start) / _xMultiplier;
        var left = Math.Clamp((int)MathF.Floor(place), 0, heights.Count - 2);
        return Between(heights[left], heights[left + 1], Math.Clamp(place - left, 0, 1));
    }

    /// <summary>How far from the ground, straight across its slope.</summary>
    public float Above(Vector2 place)
    {
        var slope = (HeightAt(place.X + 0.1f) - HeightAt(place.X - 0.1f)) / 0.2f;
        return (place.Y - HeightAt(place.X)) / MathF.Sqrt(1 + slope * slope);
    }

    protected override void OnCreate()
    {
        _noiseStep = Chance.Range(0.4f, 0.8f);
        needToIncreaseTheLevelVal = Chance.Range(firstLap.X, firstLap.Y);
        currentLevel = levels[0];
        _yMultiplier = currentYVal = Chance.Range(currentLevel.randomHeight.X, currentLevel.randomHeight.Y);
        OnValidate();
    }

    protected override void OnFrame() => OnValidate();

    /// <summary>Makes what is missing ahead, gives up what is far behind, and puts the marker in its place.</summary>
    public void OnValidate()
    {
        lap.Position = new Vector2(needToIncreaseTheLevelVal, 0);
        while (End < car.Position.X + Ahead)
        {
            Add();
        }
        if (pieces[0].Position.X + Points * _xMultiplier < car.Position.X - Behind)
        {
            pieces[0].Destroy();
            pieces.RemoveAt(0);
        }
        wall.Position = pieces[0].Position;
    }

    private IEnumerator<Wait> GroundModifier(float target, float duration)
    {
        var start = _yMultiplier;
        for (var elapsed = 0f; elapsed < duration; elapsed += Clock.Delta)
        {
            _yMultiplier = start + (target - start) * elapsed / duration;
            yield return Wait.Frame;
        }
        // Another lap may have begun meanwhile.
        _yMultiplier = currentYVal;
    }

    private void Add()
    {
        var first = (int)MathF.Round((End - Start) / _xMultiplier);
        while (heights.Count <= first + Points)
        {
            heights.Add(NewHeight(Start + heights.Count * _xMultiplier));
        }
        var line = new Vector2[Points * Fine + 1];
        for (var i = 0; i < line.Length; i++)
        {
            var left = first + Math.Min(i / Fine, Points - 1);
            line[i] = new Vector2(i * _xMultiplier / Fine, Between(heights[left], heights[left + 1], (float)i / Fine - (left - first)));
        }
        var made = piece.Copy(Object);
        made.Position = new Vector2(End, 0);
        made.Need<EdgeCollider>().Points = line;
        Fill(made.Need<MeshRenderer>(), line);
        made.Get<LineRenderer>()?.Points = line;
        pieces.Add(made);
        End += Points * _xMultiplier;
    }

    private float NewHeight(float x)
    {
        var near = Math.Clamp(1 - Math.Abs(x - mountain.X) / 56, 0, 1);
        // The start is nearly level.
        return Noise(noisePlace + x / _xMultiplier * _noiseStep) * _yMultiplier * Math.Clamp((x + 2) / 40, 0.04f, 1)
            + Between(0, mountain.Y, near);
    }

    /// <summary>
    /// What is painted on the earth follows its surface, band below band. No triangle reaches over the picture's edge: a
    /// picture that repeats within one takes the processor three times as long.
    /// </summary>
    private void Fill(MeshRenderer mesh, Vector2[] line)
    {
        var columns = (int)MathF.Round(earth.Width / Screen.PixelsPerUnit / (_xMultiplier / Fine));
        var band = earth.Height / Screen.PixelsPerUnit;
        var (places, uvs, corners) = (new List<Vector2>(), new List<Vector2>(), new List<int>());
        for (var i = 0; i + 1 < line.Length; i++)
        {
            var column = (int)MathF.Round((End - Start) / _xMultiplier * Fine) + i;
            var left = column % columns / (float)columns;
            for (var depth = 0f; depth < _bottom; depth += band)
            {
                var first = places.Count;
                var (down, deeper) = (new Vector2(0, depth), new Vector2(0, depth + band));
                places.AddRange([line[i] - down, line[i + 1] - down, line[i] - deeper, line[i + 1] - deeper]);
                uvs.AddRange([new(left, 1), new(left + 1f / columns, 1), new(left, 0), new(left + 1f / columns, 0)]);
                corners.AddRange([first, first + 1, first + 2, first + 1, first + 2, first + 3]);
            }
        }
        (mesh.Vertices, mesh.Uvs) = ([.. places], [.. uvs]);
        mesh.Parts = [new MeshPart { Picture = earth, Repeats = false, Triangles = [.. corners] }];
        mesh.Changed();
    }

    /// <summary>Level at both ends, so that pieces and hills join without a corner.</summary>
    private static float Between(float from, float to, float share) => from + (to - from) * share * share * (3 - 2 * share);

    /// <summary>Soft chance from 0 to 1: the same at the same place.</summary>
    private static float Noise(float place)
    {
        var cell = MathF.Floor(place);
        var share = place - cell;
        var (left, right) = (Slope((int)cell) * share, Slope((int)cell + 1) * (share - 1));
        return Math.Clamp(0.5f + Between(left, right, share), 0, 1);
    }

    private static float Slope(int cell) => (uint)(cell * 374761393 ^ (cell * 668265263 >> 13)) * 2654435761u % 1000 / 500f - 1;
}
