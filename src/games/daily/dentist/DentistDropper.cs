namespace Velundra.Games.Daily.Dentist;

/// <summary>The dropper slides over the teeth. Above each hole in turn it lets go of a drop, which closes it.</summary>
public sealed class DentistDropper : DentistGame_Drag
{
    private const float Falling = 0.3f;

    /// <summary>The holes in their order.</summary>
    public List<SceneObject> fills = [];
    public SceneObject filling = null!;
    public SceneObject drop = null!;

    /// <summary>How far beside a hole is above it.</summary>
    public float reach = 0.25f;

    [NotInScene]
    public int fillIndex { get; private set; }

    protected override Vector2? ToDo => fillIndex < fills.Count ? fills[fillIndex].Position : null;

    protected override Vector2 Aim(Vector2 place) => new(place.X - tip.X, Home.Y);

    protected override Vector2 Rub(double time) => default;

    protected override void Work(Vector2 from, Vector2 to)
    {
        if (ToDo is not { } hole)
        {
            return;
        }
        // A quick hand may be past it before the next frame.
        var isAbove = Math.Min(from.X, to.X) - reach <= hole.X && hole.X <= Math.Max(from.X, to.X) + reach;
        if (isAbove)
        {
            Succeed();
            Run(Fill(fills[fillIndex++]));
        }
    }

    private IEnumerator<Wait> Fill(SceneObject hole)
    {
        var falling = drop.Copy(null, new Vector2(hole.Position.X, Tip.Y));
        yield return falling.MoveTo(hole.Position, Falling).Ease(Ease.InQuad);
        falling.Destroy();
        Audio.PlaySFX("Fill");
        var made = filling.Copy(hole.Parent, hole.Position);
        yield return made.ScaleTo(made.LocalScale, 0.35f).From(new Vector2(0.1f)).Ease(Ease.OutBack);
        hole.ActiveSelf = false;
        Find.First<HoleStep>()!.HoleFilled();
    }
}
