using Velundra.Games.Skill.Common;

namespace Velundra.Games.Skill.Keys;

/// <summary>A key the child drags to its chest.</summary>
public sealed class DragDropKey : ReturningItem
{
    /// <summary>Degrees by which a held key turns, so that its bit leads the way.</summary>
    public float targetRotation = -90;

    public float rotationSpeed = 2;

    /// <summary>Where the bit of a held key ends, seen from its middle.</summary>
    public Vector2 tip = new(-1.1f, 0);

    /// <summary>By which it hangs; not to be seen while it is held.</summary>
    public SpriteRenderer? loop;

    /// <summary>Its colour, said when it is taken.</summary>
    public SoundClip? called;

    private SpriteRenderer spriteRenderer = null!;
    private Collider currentCollider = null!;
    private float initialRotation;
    private float rotationProgress;
    private Routine? rotationCoroutine;

    protected override void OnStart()
    {
        base.OnStart();
        spriteRenderer = Need<SpriteRenderer>();
        currentCollider = Need<Collider>();
        initialRotation = Object.LocalAngle;
    }

    protected override void PickUp()
    {
        GameSounds.Narrator.Remark(called);
        spriteRenderer.Order = 3;
        loop?.FadeTo(0, 0.1f);
        Turn(targetRotation);
        Object.LocalScale = InitialScale + new Vector2(0.05f);
    }

    protected override void PutDown()
    {
        spriteRenderer.Order = 1;
        loop?.FadeTo(1, 0.3f);
        Turn(initialRotation);
    }

    /// <summary>The lock under the key's middle decides; a bit that only just reaches its lock counts as well.</summary>
    protected override void CheckForCollisions()
    {
        var under = LockAt(Position) ?? LockAt(Position + tip);
        if (under is null)
        {
            return;
        }
        if (under.Tag == Object.Tag.Replace("key", "keySpot"))
        {
            Open(under);
        }
        else
        {
            under.Get<TreasureChest>()?.Refuse();
            Refuse();
        }
    }

    private static SceneObject? LockAt(Vector2 point)
    {
        foreach (var collider in Physics.AllAt(point))
        {
            if (collider.Object.Tag.StartsWith("keySpot", StringComparison.Ordinal))
            {
                return collider.Object;
            }
        }
        return null;
    }

    private void Open(SceneObject chest)
    {
        IsAtHome = true;
        Praise();
        SkillGame?.Tutorial();
        chest.Get<TreasureChest>()?.Open(Object);
        Object.Destroy();
        chest.Destroy();
    }

    private void Refuse()
    {
        Encourage();
        currentCollider.Enabled = false;
        CallLater(ColliderEnable, 1);
    }

    private void ColliderEnable() => currentCollider.Enabled = true;

    private void Turn(float angle)
    {
        Stop(rotationCoroutine);
        rotationCoroutine = Run(RotateObject(angle));
    }

    private IEnumerator<Wait> RotateObject(float target)
    {
        while (rotationProgress < 1)
        {
            rotationProgress += Clock.Delta * rotationSpeed;
            Object.LocalAngle += (target - Object.LocalAngle) * Math.Min(rotationProgress, 1);
            yield return Wait.Frame;
        }
        Object.LocalAngle = target;
        rotationProgress = 0;
    }
}
