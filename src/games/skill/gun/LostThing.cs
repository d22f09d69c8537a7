namespace Velundra.Games.Skill.Gun;

/// <summary>Something that a child has lost. It flies in a soap bubble, and bubbles make room for one another.</summary>
public sealed class LostThing : Component
{
    private const float Width = 1.95f;

    /// <summary>Its name, said when it is popped by mistake.</summary>
    public SoundClip? called;

    /// <summary>"Find the …!"</summary>
    public SoundClip? search;

    public SceneObject? bubble;

    public bool HasDodged { get; private set; }

    private double age;
    private Tween? wobbling;

    /// <param name="inFront">What is looked for is never hidden by other bubbles.</param>
    public void Wrap(bool inFront)
    {
        Need<SortingGroup>().Order = inFront ? 2 : 1;
        bubble!.ActiveSelf = true;
        age = Chance.Range(0, 6f);
    }

    public void Unwrap() => bubble!.ActiveSelf = false;

    /// <summary>The wind takes it from under the finger, once: whoever goes after it gets it.</summary>
    public void Dodge()
    {
        HasDodged = true;
        Wobble();
        Position += new Vector2(Position.X > -2 ? -1.1f : 1.1f, 0.2f);
    }

    public void Wobble()
    {
        if (wobbling is null or { IsDone: true })
        {
            wobbling = Object.PunchScale(0.14f, 0.5f, 4);
        }
        GameSounds.Narrator.Remark(called);
    }

    protected override void OnFrame()
    {
        if (bubble is not { ActiveSelf: true })
        {
            return;
        }
        age += Clock.Delta;
        // The light on the bubble stays above while the thing in it turns.
        bubble.Angle = 3 * (float)Math.Sin(age * 1.1f);
        var breath = 0.025f * (float)Math.Sin(age * 2.6f);
        bubble.LocalScale = new Vector2(1 + breath, 1 - breath);
        MakeRoom();
    }

    private void MakeRoom()
    {
        var push = 0f;
        foreach (var other in Find.Named<GunManager>("PolicCar")?.Flying ?? [])
        {
            if (other != Object && other.Exists() && Position - other.Position is var way && way.Length() is > 0 and < Width)
            {
                push += (Width - way.Length()) * (way.X < 0 ? -1 : 1);
            }
        }
        if (push != 0)
        {
            Position = Position with { X = Math.Clamp(Position.X + push * 1.4f * Clock.Delta, -8, 4.25f) };
        }
    }
}
