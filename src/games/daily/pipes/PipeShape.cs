namespace Velundra.Games.Daily.Pipes;

/// <summary>How a jetty's deck leads.</summary>
public enum PipeShape
{
    Straight,
    Corner,
    TJunction,
}

/// <summary>Clockwise; a quarter turn to the right is the next one.</summary>
public enum Direction
{
    North,
    East,
    South,
    West,
}

public enum SpinDirection
{
    Clockwise,
    CounterClockwise,
}

public static class Directions
{
    public static readonly Direction[] All = [Direction.North, Direction.East, Direction.South, Direction.West];

    public static Cell GetOffset(this Direction direction) => direction switch
    {
        Direction.North => new Cell(0, 1),
        Direction.East => new Cell(1, 0),
        Direction.South => new Cell(0, -1),
        _ => new Cell(-1, 0),
    };

    public static Direction Opposite(this Direction direction) => direction.Turned(2);

    public static Direction Turned(this Direction direction, int quarters) => (Direction)(((int)direction + quarters) & 3);

    /// <summary>Whether one can step off a jetty there.</summary>
    /// <param name="shape">Facing north a corner joins north and east, and a fork is closed to the south alone.</param>
    /// <param name="facing">The direction that the jetty has.</param>
    /// <param name="to">Where to.</param>
    public static bool IsOpen(this PipeShape shape, Direction facing, Direction to)
    {
        var side = to.Turned(-(int)facing);
        return shape switch
        {
            PipeShape.Straight => side is Direction.North or Direction.South,
            PipeShape.Corner => side is Direction.North or Direction.East,
            PipeShape.TJunction => side is not Direction.South,
            _ => false,
        };
    }
}
