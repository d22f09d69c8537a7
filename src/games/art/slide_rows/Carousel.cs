namespace Velundra.Games.Art.SlideRows;

/// <summary>A merry-go-round: its riders go round the pole, to the right in front and back behind it.</summary>
public sealed class Carousel : Component
{
    public List<SceneObject> riders = [];

    /// <summary>Half of the way's width and height.</summary>
    public Vector2 way = new(3.9f, 0.42f);

    /// <summary>Seconds for one round.</summary>
    public float round = 7;

    /// <summary>How much smaller those behind are.</summary>
    public float depth = 0.16f;

    /// <summary>Of the riders in front.</summary>
    public float size = 1;

    private float turn;

    protected override void OnFrame()
    {
        turn = (turn + Clock.Delta / round) % 1;
        for (var i = 0; i < riders.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (turn + (float)i / riders.Count));
            var rider = riders[i];
            // They bob up and down on their poles.
            var bob = 0.16f * MathF.Sin(MathF.Tau * (turn * 5 + i * 0.37f));
            rider.LocalPosition = new Vector2(way.X * cos, way.Y * sin + bob);
            rider.LocalScale = new Vector2(size * (1 - depth * (sin + 1) / 2));
            rider.Need<SortingGroup>().Order = sin < 0 ? 8 - (int)(sin * 10) : 4 - (int)(sin * 3);
            rider.Get<Rider>()?.Face(isLeft: sin > 0);
        }
    }
}
