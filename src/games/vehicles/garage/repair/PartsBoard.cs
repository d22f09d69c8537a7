namespace Velundra.Games.Vehicles.Garage.Repair;

/// <summary>A board on ropes, from which the child chooses parts, wheels and oil.</summary>
public sealed class PartsBoard : Component
{
    private static readonly Vector2 Up = new(0, 12);

    public SceneObject darkBackdropAnim = null!;

    /// <summary>Four things hang there.</summary>
    public SceneObject[] partsPLaces = [];

    private readonly List<SparePart> offered = [];

    /// <summary>What of them is still there to be taken.</summary>
    public IEnumerable<SparePart> Left => offered.Where(part => part.Exists() && !part.IsAtHome);

    /// <summary>Each time in another order.</summary>
    public List<SceneObject> Places() => Deck.Draw("RepairWorkshop.places", partsPLaces, partsPLaces.Length);

    public IEnumerator<Wait> Lower()
    {
        Station.LetDown(darkBackdropAnim);
        yield return Wait.Seconds(0.6f);
    }

    public void Raise() => darkBackdropAnim.MoveBy(Up, 0.6f).Ease(Ease.InBack).Then(() =>
    {
        darkBackdropAnim.ActiveSelf = false;
        darkBackdropAnim.Position -= Up;
    });

    public SparePart Offer(SceneObject template, SceneObject place)
    {
        offered.Add(template.Copy(null, place.Position).Need<SparePart>());
        return offered[^1];
    }

    /// <summary>What nobody needs any more goes up with it.</summary>
    public void Clear()
    {
        foreach (var part in Left)
        {
            part.Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => part.Object.Destroy());
        }
        offered.Clear();
        Raise();
    }
}
