namespace Velundra.Games.Vehicles.CarPlatformer;

/// <summary>A letter of the word, or its picture, in a bubble of salt water. Whatever it shows, it brings the word's next letter.</summary>
public sealed class CarPlatformerCollectable : Component
{
    public Label txt = null!;
    public SpriteRenderer icon = null!;

    /// <summary>Shows the picture instead of the letter.</summary>
    [NotInScene]
    public bool isPic { get; set; }

    private CarPlatformerTaskManager ms = null!;

    public bool IsTaken { get; private set; }

    public void Show(CarPlatformerTaskManager task)
    {
        ms = task;
        if (task.Current is { } word)
        {
            txt.Text = $"{word.Text[task.currentLetterIndex]}";
            icon.Picture = word.Picture;
        }
        txt.Object.ActiveSelf = !isPic;
        icon.Object.ActiveSelf = isPic;
    }

    /// <summary>The car has touched it: it flies to its place in the word.</summary>
    public void CPCollider()
    {
        if (!IsTaken)
        {
            IsTaken = true;
            Need<Collider>().Enabled = false;
            Run(Fly());
        }
    }

    private IEnumerator<Wait> Fly()
    {
        ms.Collect();
        var (start, size) = (Position, Object.LocalScale);
        for (var time = 0f; time < 0.45f; time += Clock.Delta)
        {
            // Its place goes along with the camera.
            var share = Ease.InOutSine.At(time / 0.45f);
            Position = Vector2.Lerp(start, ms.LastPlace, share);
            Object.LocalScale = size * (1 - 0.6f * share);
            yield return Wait.Frame;
        }
        Object.Destroy();
    }
}
