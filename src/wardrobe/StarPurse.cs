namespace Velundra.Wardrobe;

/// <summary>The stars that are spent fly out of the jar to what was bought, one after the other, so that one can count along.</summary>
public sealed class StarPurse : Component
{
    private const float FlightTime = 0.55f;
    private const float Between = 0.13f;

    /// <summary>A star to copy.</summary>
    public SceneObject star = null!;
    public StarContainer jar = null!;
    public SoundClip? count;

    public void Pay(int stars, SceneObject? to) => Run(Fly(stars, to));

    protected override void OnStart() => star.ActiveSelf = false;

    private IEnumerator<Wait> Fly(int stars, SceneObject? to)
    {
        jar.PrepareContainer();
        for (var i = 0; i < stars && to.Exists(); i++)
        {
            var one = star.Copy(at: jar.point1.Position);
            one.ActiveSelf = true;
            one.TurnBy(-300, FlightTime);
            one.JumpTo(to.Position, 1.4f, FlightTime).Then(() =>
            {
                Sounds.PlayAt(count);
                one.Destroy();
            });
            yield return Wait.Seconds(Between);
        }
        jar.StartCloseDelay();
    }
}
