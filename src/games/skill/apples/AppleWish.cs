namespace Velundra.Games.Skill.Apples;

/// <summary>What the donkey thinks of: as many apples as it wishes for, pale until they lie in the basket, and their number.</summary>
public sealed class AppleWish : Component
{
    private const int InARow = 3;

    public SceneObject? dot;
    public Label? number;

    private readonly List<SpriteRenderer> dots = [];

    public void Show(Picture? apple, int count)
    {
        foreach (var old in dots)
        {
            old.Object.Destroy();
        }
        dots.Clear();
        number?.Text = count.ToString();
        var size = count switch
        {
            < InARow => 0.56f,
            InARow => 0.46f,
            <= 2 * InARow => 0.4f,
            _ => 0.34f,
        };
        var distance = size * 1.64f;
        var rows = (count + InARow - 1) / InARow;
        for (var i = 0; i < count; i++)
        {
            var (row, column) = (i / InARow, i % InARow);
            var inRow = Math.Min(InARow, count - row * InARow);
            var copy = dot!.Copy<SpriteRenderer>(Object);
            copy.Picture = apple;
            copy.Alpha = 0.3f;
            copy.Object.LocalPosition = new Vector2(0.62f + (column - (inRow - 1) / 2f) * distance, 0.14f - (row - (rows - 1) / 2f) * distance);
            copy.Object.LocalScale = new Vector2(size);
            dots.Add(copy);
        }
        Object.Hop();
    }

    public void Fulfil(int index)
    {
        if (index < dots.Count)
        {
            dots[index].FadeTo(1, 0.2f);
            dots[index].Object.Hop(0.5f);
        }
    }
}
