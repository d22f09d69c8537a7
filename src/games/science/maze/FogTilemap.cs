namespace Velundra.Games.Science.Maze;

/// <summary>One layer of cloud over the maze: a puff for each cell. It can drift as a whole.</summary>
public sealed class FogTilemap : Component
{
    private readonly Dictionary<Cell, FogTileData> tiles = [];

    /// <summary>What lies over each cell now.</summary>
    public IReadOnlyCollection<FogTileData> Puffs => tiles.Values;

    public Cell CellAt(Vector2 place) => Cell.At(place - Position + new Vector2(0.5f));

    /// <summary>What is already lifting hides nothing any more.</summary>
    public bool IsFogged(Vector2 place) => Object.IsActive && tiles.TryGetValue(CellAt(place), out var puff) && !puff.IsLifting;

    public void Put(Cell cell, FogTileData puff) => tiles[cell] = puff;

    public void Lift(Cell cell)
    {
        if (tiles.TryGetValue(cell, out var puff))
        {
            puff.IsLifting = true;
        }
    }

    public void Clear() => tiles.Clear();

    /// <summary>Lets each come or go.</summary>
    /// <returns>Whether any still does.</returns>
    public bool Live(float seconds, float coming, float going)
    {
        var isBusy = false;
        foreach (var (cell, puff) in tiles)
        {
            isBusy |= puff.IsLifting || puff.Alpha < 1;
            puff.Alpha = Math.Clamp(puff.Alpha + (puff.IsLifting ? -seconds / going : seconds / coming), 0, 1);
            if (puff.IsLifting && puff.Alpha <= 0)
            {
                tiles.Remove(cell);
            }
        }
        return isBusy;
    }

    /// <summary>A piece of cloud that wobbles a little in its cell.</summary>
    public sealed class FogTileData(Cell cell, int design, float size, Vector2 moveOffset, float moveSpeed)
    {
        private const float Untidy = 0.7f;

        public int Design => design;

        public float Size => size;

        public float Alpha { get; set; }

        public bool IsLifting { get; set; }

        /// <summary>Around here it wobbles, seen from the layer's place; no two stand in a row.</summary>
        public Vector2 Home { get; } = new Vector2(cell.X, cell.Y) + Untidy * (moveOffset / MathF.Tau - new Vector2(0.5f));

        public Vector2 PlaceAt(double time, float amount) =>
            Home + amount * new Vector2((float)Math.Sin(time * moveSpeed + moveOffset.X), (float)Math.Sin(time * moveSpeed + moveOffset.Y));
    }
}
