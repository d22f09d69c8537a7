/*
 * The two sizes for sorting, which casts 0 and 1 to them.
 */
namespace Velundra.Games.Science.Farm;

public enum CarrotSizeType
{
    Small,
    Big,
}
