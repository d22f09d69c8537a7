namespace Velundra.Games.Cooking.Cake;

/// <summary>All that belongs into a cake, on its rack, and between it what no cake wants.</summary>
public sealed class RawMaterials : Component
{
    private static readonly Vector2 Away = new(9, 0);

    /// <summary>Milk, flour, sugar, butter, egg and, last, the flavour's fruit.</summary>
    public List<CakeMaterialsDragger> rawMaterial = [];

    /// <summary>Where nothing can be wrong, it stays away.</summary>
    public List<SceneObject> strange = [];
    public SoundClip? come;

    public CakeMaterialsDragger Fruit => rawMaterial[^1];

    /// <summary>What is still to be poured.</summary>
    public CakeMaterialsDragger? Next => rawMaterial.Find(one => one.Object.ActiveSelf && !one.IsAtHome);

    /// <summary>Each thing is ready to be taken.</summary>
    public IEnumerator<Wait> Come()
    {
        Object.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(come);
        yield return Object.MoveTo(Position, 0.4f).From(Position + Away).Ease(Ease.OutBack);
        foreach (var thing in rawMaterial.Select(material => material.Object).Concat(strange))
        {
            thing.ActiveSelf = true;
            thing.PunchScale(0.2f, 0.4f, 3);
            yield return Wait.Seconds(0.06f);
        }
    }

    public IEnumerator<Wait> Leave()
    {
        foreach (var thing in strange)
        {
            thing.MoveBy(Away, 0.4f).Ease(Ease.InBack).Then(() => thing.ActiveSelf = false);
        }
        yield return Object.MoveBy(Away, 0.4f).Ease(Ease.InBack);
        Object.ActiveSelf = false;
    }
}
