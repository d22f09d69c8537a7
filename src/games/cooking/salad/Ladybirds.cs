namespace Velundra.Games.Cooking.Salad;

/// <summary>Two ladybirds live in the greenhouse. What nobody has asked for they carry off, slowly, for it is heavy.</summary>
public sealed class Ladybirds : Component
{
    private const float Trip = 2.8f;

    public SceneObject left = null!;
    public SceneObject right = null!;
    public SoundClip? hum;

    public IEnumerator<Wait> Carry(SceneObject thing, Vector2 to)
    {
        var from = thing.Position;
        left.StopTweens();
        right.StopTweens();
        (left.ActiveSelf, right.ActiveSelf) = (true, true);
        GameSounds.Effects?.PlayOneShot(hum);
        left.MoveTo(from - new Vector2(0.8f, 0), 0.5f).From(from - new Vector2(6, -6));
        yield return right.MoveTo(from + new Vector2(0.8f, 0), 0.5f).From(from + new Vector2(6, 6));
        for (var time = 0f; time < Trip && thing.Exists(); time += Clock.Delta)
        {
            var way = Ease.InOutSine.At(time / Trip);
            thing.Position = Vector2.Lerp(from, to, way) + new Vector2(0, 1.3f * MathF.Sin(MathF.PI * way) + 0.14f * MathF.Sin(time * 13));
            thing.Angle = 9 * MathF.Sin(time * 6);
            left.Position = thing.Position + new Vector2(-0.8f, 0.12f * MathF.Sin(time * 31));
            right.Position = thing.Position + new Vector2(0.8f, -0.12f * MathF.Sin(time * 31));
            yield return Wait.Frame;
        }
        FlyOff(left, -3);
        FlyOff(right, 3);
    }

    /// <summary>From the lowest places, too, it gets out of the picture.</summary>
    private static void FlyOff(SceneObject beetle, float aside) =>
        beetle.MoveBy(new Vector2(aside, 10 + Camera.Main.Outside.Above), 0.6f).Ease(Ease.InQuad).Then(() => beetle.ActiveSelf = false);
}
