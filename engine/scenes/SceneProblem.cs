namespace Velundra.Engine;

/// <summary>Something in a scene file that does not exist or can't be read.</summary>
public readonly record struct SceneProblem(string File, int Line, string Text)
{
    public override string ToString() => $"{File}:{Line}: {Text}";
}
