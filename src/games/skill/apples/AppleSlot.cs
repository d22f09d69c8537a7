namespace Velundra.Games.Skill.Apples;

/// <summary>The basket on the donkey's back.</summary>
public sealed class AppleSlot : Component
{
    /// <summary>Where the apples lie.</summary>
    public Heap? heap;

    /// <summary>Where the hint hand leads them.</summary>
    public SceneObject? middle;

    /// <param name="appleName">The tag of the apples that are wished for.</param>
    /// <param name="count">How many.</param>
    public void Await(string appleName, int count)
    {
        var place = Need<DropPlace>();
        (place.takes, place.room) = ([appleName], count);
    }

    /// <summary>So many of them lie here already.</summary>
    public void Fill(SceneObject apple, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var copy = apple.Copy(null, Position + new Vector2(0, 3));
            heap?.Take(copy.Need<SpriteRenderer>());
            copy.Destroy();
        }
    }

    /// <summary>What has been counted slides to the basket's ground; there is room again.</summary>
    public void Sink()
    {
        if (heap is null)
        {
            return;
        }
        heap.Object.MoveLocalBy(new Vector2(0, -1.6f), 0.4f).Ease(Ease.InQuad).Then(() =>
        {
            heap.Empty();
            heap.Object.LocalPosition += new Vector2(0, 1.6f);
        });
    }
}
