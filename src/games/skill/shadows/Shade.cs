namespace Velundra.Games.Skill.Shadows;

/// <summary>The shadow of a food on the cloth.</summary>
public sealed class Shade : Component
{
    private static readonly Color Dark = new(0.06f, 0.04f, 0.17f);

    private Vector2 home;
    private float phase;
    private float sway;
    private SceneObject? feet;

    /// <param name="food">Whose shadow it is.</param>
    /// <param name="angle">How it hangs.</param>
    /// <param name="size">How near the lamp is.</param>
    /// <param name="swing">How far the wind moves it.</param>
    public void Cast(SceneObject food, float angle, float size, float swing)
    {
        Paint(food.Need<SpriteRenderer>().Picture);
        Need<DropPlace>().takes = [food.Tag];
        Need<DropPlace>().room = 1;
        (home, sway, phase) = (Object.LocalPosition, swing, Position.X);
        Object.LocalAngle = angle;
        Object.LocalScale = new Vector2(size);
    }

    /// <summary>It can't stand still: on legs of its own it walks to and fro before the others.</summary>
    public void Walk(SceneObject legs)
    {
        sway = 2.1f;
        feet = legs.Copy(Object, Position + new Vector2(0, -0.9f));
    }

    /// <summary>It belongs to somebody now, and stays.</summary>
    public void Stand()
    {
        feet?.Destroy();
        (feet, sway) = (null, Math.Min(sway, 0.3f));
    }

    /// <summary>It only dances.</summary>
    public void Paint(Picture? picture)
    {
        var sprite = Need<SpriteRenderer>();
        (sprite.Picture, sprite.Tint, sprite.Alpha) = (picture, Dark, 0.82f);
        Need<DropPlace>().room = 0;
    }

    protected override void OnFrame()
    {
        if (sway > 0)
        {
            Object.LocalPosition = home + new Vector2((float)Math.Sin(Clock.Now * 1.5f + phase * 0.2f) * sway, 0);
        }
    }
}
