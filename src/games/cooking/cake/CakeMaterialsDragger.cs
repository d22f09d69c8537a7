namespace Velundra.Games.Cooking.Cake;

/// <summary>
/// An ingredient. Held over the bowl it pours as long as it is there; let go over it, or tapped, it empties itself. What can't be
/// poured is dropped in; an egg cracks first.
/// </summary>
public sealed class CakeMaterialsDragger : Carried
{
    private const float Pouring = 0.8f;
    private const float Tilt = 112;

    public CakeGameManager gameManager = null!;

    /// <summary>The bowl's rim, over which it pours.</summary>
    public SceneObject spout = null!;

    /// <summary>What runs out of it; nothing does out of butter or a fruit.</summary>
    public ParticleSystem? stream;

    /// <summary>An egg's halves and what is in it.</summary>
    public SceneObject? left;
    public SceneObject? right;
    public SceneObject? yolk;

    /// <summary>Its name.</summary>
    public SoundClip? voice;
    public SoundClip? effect;

    private float full = 1;
    private bool runs;

    protected override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        // Of what doesn't belong there, Zumi may still laugh about the last one.
        GameSounds.Narrator.SayName(voice, Object.Tag != "strange");
    }

    protected override void OnFrame()
    {
        if (stream is null || full <= 0)
        {
            return;
        }
        var isOver = IsAtHome || (IsHeld && Vector2.Distance(Position, spout.Position) < 2.2f);
        if (isOver != runs)
        {
            runs = isOver;
            Object.TurnTo(isOver ? Tilt : 0, 0.25f).Ease(Ease.OutCubic);
            Flow(isOver);
        }
        if (runs)
        {
            var share = Math.Min(full, Clock.Delta / Pouring);
            full -= share;
            gameManager.bowl.Fill(share);
            stream.Position = Object.ToWorld(new Vector2(0, 1));
            if (full <= 0)
            {
                Empty();
            }
        }
    }

    protected override void BeTaken(DropPlace place)
    {
        if (stream is not null)
        {
            Object.MoveTo(spout.Position, 0.25f).Ease(Ease.OutCubic);
        }
        else
        {
            Run(left is null ? Drop() : Crack());
        }
    }

    private void Flow(bool on)
    {
        if (on)
        {
            GameSounds.Effects?.PlayOneShot(effect);
            stream!.Play();
        }
        else
        {
            stream!.Stop();
        }
    }

    private void Empty()
    {
        IsAtHome = true;
        Flow(false);
        gameManager.Added(this);
        Object.ScaleTo(0, 0.25f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);
    }

    private void Vanish()
    {
        gameManager.bowl.Fill(1);
        gameManager.Added(this);
        Object.ActiveSelf = false;
    }

    private IEnumerator<Wait> Drop()
    {
        yield return Object.MoveTo(spout.Position + new Vector2(-0.9f, 0.3f), 0.2f).Ease(Ease.OutCubic);
        yield return Object.MoveBy(new Vector2(0, -2.6f), 0.3f).Ease(Ease.InQuad);
        GameSounds.Effects?.PlayOneShot(effect);
        Vanish();
    }

    private IEnumerator<Wait> Crack()
    {
        yield return Object.MoveTo(spout.Position + new Vector2(-0.9f, 0.1f), 0.2f).Ease(Ease.OutCubic);
        GameSounds.Effects?.PlayOneShot(effect);
        Need<SpriteRenderer>().Visible = false;
        (left!.ActiveSelf, right!.ActiveSelf, yolk!.ActiveSelf) = (true, true, true);
        left.TurnTo(34, 0.25f);
        left.MoveBy(new Vector2(-0.7f, 0.2f), 0.25f);
        right.TurnTo(-34, 0.25f);
        right.MoveBy(new Vector2(0.7f, 0.2f), 0.25f);
        yield return yolk.MoveBy(new Vector2(0, -2.4f), 0.4f).Ease(Ease.InQuad);
        Vanish();
    }
}
