namespace Velundra.Games.Cooking.Cake;

/// <summary>Four tins on their rack. Out of the wrong one the dough jumps, and the tin stays behind head down.</summary>
public sealed class Tins : Component
{
    /// <summary>By the numbers of the shapes.</summary>
    public List<SceneObject> _cakeShapes = [];
    public SpriteRenderer looseDough = null!;
    public SoundClip? come;
    public SoundClip? boing;

    public void Come()
    {
        Object.ActiveSelf = true;
        Object.MoveTo(Position, 0.45f).From(Position + new Vector2(9, 0)).Ease(Ease.OutBack);
    }

    public void Leave() => Object.MoveBy(new Vector2(9, 0), 0.4f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);

    public void Take(int shape)
    {
        _cakeShapes[shape].ActiveSelf = false;
        GameSounds.Effects?.PlayOneShot(come);
    }

    /// <param name="shape">The wrong tin.</param>
    /// <param name="table">Where the dough is pressed.</param>
    /// <param name="batter">Its colour.</param>
    /// <param name="bounced">It is on its way out.</param>
    public IEnumerator<Wait> BounceOut(int shape, Vector2 table, Color batter, Action bounced)
    {
        var tin = _cakeShapes[shape];
        var home = tin.Position;
        GameSounds.Effects?.PlayOneShot(come);
        yield return tin.JumpTo(table, 0.8f, 0.4f);
        var ball = looseDough.Object;
        (ball.ActiveSelf, looseDough.Tint) = (true, batter);
        yield return ball.MoveTo(table + new Vector2(0, 0.5f), 0.35f).From(table + new Vector2(0, 6)).Ease(Ease.InQuad);
        GameSounds.Effects?.PlayOneShot(boing);
        bounced();
        tin.PunchScale(new Vector2(0.2f, -0.2f), 0.5f, 4);
        yield return ball.JumpTo(table + new Vector2(0, 7), 0.4f, 0.8f).Ease(Ease.OutQuad);
        ball.ActiveSelf = false;
        tin.TurnTo(180, 0.5f);
        yield return tin.JumpTo(home, 0.8f, 0.5f);
    }
}
