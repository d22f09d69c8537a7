namespace Velundra.Kit;

/// <summary>
/// Who tickles a thing, shakes it or wipes over it touches it again and again without lifting the finger, and often comes from beside it.
/// <code>OnFrame: if (strokes.Over(Object)) { … }</code>
/// </summary>
/// <param name="length">So long a way over it is one touch more, in units of the world.</param>
public sealed class Strokes(float length = 0.7f)
{
    private float way;

    /// <summary>To be asked each frame.</summary>
    public bool Over(SceneObject thing)
    {
        foreach (var touch in Touches.All)
        {
            if (touch.Phase == TouchPhase.Moved && Touches.IsFree(touch.Id) && Touches.At(touch.World) == thing)
            {
                way += touch.Delta.Length() * Camera.Main.HalfHeight * 2 / Screen.Height;
            }
        }
        if (way < length)
        {
            return false;
        }
        way = 0;
        return true;
    }
}
