using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Salad;

/// <summary>A jar or a shaker: over the pot it tips over, and what is in it falls into the salad until it has given enough.</summary>
public sealed class Topping : Component
{
    private const float Rate = 15;

    public Picture? bit;
    public int amount = 14;
    public float bitSize = 1;

    /// <summary>How far it tips over.</summary>
    public float tilt = 118;

    /// <summary>Lies on a spoon, and shrinks from its tip as it falls.</summary>
    public SceneObject? heap;

    private KitchenTool tool = null!;
    private float owed;
    private bool isTipped;
    private int given;

    public event Action? Given;

    public bool IsEmpty => given >= amount;

    protected override void OnStart()
    {
        tool = Need<KitchenTool>();
        tool.Come();
    }

    protected override void OnFrame()
    {
        if (IsEmpty)
        {
            return;
        }
        if (isTipped != tool.IsAtWork)
        {
            isTipped = !isTipped;
            Object.TurnTo(isTipped ? tilt : 0, 0.25f).Ease(Ease.OutCubic);
            if (isTipped)
            {
                VoiceLineBank.Instance?.PlaySFX("Rattle");
            }
        }
        if (!isTipped)
        {
            return;
        }
        owed += Rate * Clock.Delta;
        for (; owed >= 1 && !IsEmpty; owed--)
        {
            given++;
            var mouth = Position + new Vector2(-0.9f, -0.2f);
            Find.First<SaladGame_DesignManager>()!.potHeap.Add(bit, mouth, bitSize);
            if (heap is not null)
            {
                var left = 1 - given / (float)amount;
                heap.LocalScale = new Vector2(left, 0.6f + 0.4f * left);
                heap.LocalPosition += new Vector2(0.35f / amount, 0);
            }
        }
        if (IsEmpty)
        {
            tool.Leave();
            Given?.Invoke();
        }
    }
}
