namespace Velundra.Games.Art.Runner;

/// <summary>Something that may stand on a roof.</summary>
public sealed class RandomProp
{
    public SceneObject obj = null!;

    /// <summary>From the place on the roof.</summary>
    public Vector2 offset;

    /// <summary>How small and how large it may be.</summary>
    public Vector2 scaleDomain = Vector2.One;
}

/// <summary>A place on a roof where by chance something stands, each time something else.</summary>
public sealed class ZumiRunnerRandomProps : Component
{
    /// <summary>Percent.</summary>
    public float chance = 80;

    /// <param name="props">What may stand here.</param>
    public void Put(List<RandomProp> props)
    {
        if (Chance.Range(0f, 100) <= chance)
        {
            var prop = Deck.Draw("Runner.roofs", props);
            prop.obj.Copy(Object, Position + prop.offset).LocalScale *= Chance.Range(prop.scaleDomain.X, prop.scaleDomain.Y);
        }
    }
}
