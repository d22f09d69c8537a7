namespace Velundra.Games.Skill.Gun;

/// <summary>
/// Before every search the wind brings a flock of empty bubbles. There is something to look at and to pop at once, and who
/// pops them already knows how the game goes.
/// </summary>
public sealed class SoapBubbles : Component
{
    public SceneObject bubble = null!;
    public int count = 9;

    /// <summary>Half of the width, and the height, in which they begin.</summary>
    public Vector2 flock = new(6, 4);

    private bool hasBlown;

    public void Blow()
    {
        // The child comes into a picture that is full of them.
        var (lowest, highest) = hasBlown ? (-flock.Y, 0) : (1.5f, 7.5f);
        hasBlown = true;
        for (var i = 0; i < count; i++)
        {
            // One beside the other, so that each can be popped.
            var x = float.Lerp(-flock.X, flock.X, (i + Chance.Range(0.2f, 0.8f)) / count);
            var one = bubble.Copy(Object, Position + new Vector2(x, Chance.Range(lowest, highest)));
            one.LocalScale = new Vector2(Chance.Range(0.6f, 0.9f));
            one.Destroy(8);
        }
    }
}
