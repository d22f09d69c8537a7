namespace Velundra.Games.Skill.Apples;

/// <summary>It rolls over the meadow, and whatever lies there sticks to its spines.</summary>
public sealed class HedgehogBall : Component
{
    private const float Seconds = 3;
    private const float Around = 0.85f;

    public SceneObject hedgehog = null!;
    public SceneObject end = null!;
    public SoundClip? roll;
    public SoundClip? stick;

    public IEnumerator<Wait> Roll(IReadOnlyList<SceneObject> apples)
    {
        var sprite = hedgehog.Need<SpriteRenderer>();
        (sprite.SortingLayer, sprite.Order) = ("Default", 40);
        GameSounds.Effects?.PlayOneShot(roll);
        yield return hedgehog.JumpTo(hedgehog.Position, 0.7f, 0.4f);
        hedgehog.TurnBy(-1440, Seconds).Ease(Ease.InOutSine);
        yield return hedgehog.MoveXTo(end.Position.X, Seconds).Ease(Ease.InOutSine).EachFrame(() => PickUp(apples));
        hedgehog.PunchScale(0.2f, 0.7f, 3);
    }

    private void PickUp(IReadOnlyList<SceneObject> apples)
    {
        for (var i = 0; i < apples.Count; i++)
        {
            var apple = apples[i];
            if (apple.Parent == hedgehog || apple.Position.X > hedgehog.Position.X + 0.4f)
            {
                continue;
            }
            apple.SetParent(hedgehog);
            GameSounds.Effects?.PlayOneShot(stick, 0.6f);
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            apple.MoveLocalTo(new Vector2(cos, sin) * Around, 0.15f);
        }
    }
}
