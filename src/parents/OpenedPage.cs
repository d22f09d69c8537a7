namespace Velundra.Parents;

/// <summary>A page over the area: it comes from the left and goes back to the right. Escape closes the one on top.</summary>
public sealed class OpenedPage : Component
{
    private const float Coming = 0.24f;

    private static readonly List<OpenedPage> Open = [];

    private bool isLeaving;

    public void Close()
    {
        if (!isLeaving)
        {
            isLeaving = true;
            Slide(0, Screen.Width, Ease.InQuad);
            CallLater(() => Object.Destroy(), Coming);
        }
    }

    protected override void OnStart() => Slide(-Screen.Width, 0, Ease.OutQuad);

    protected override void OnEnable()
    {
        Open.Add(this);
        Typing.Pressed += PressKey;
    }

    protected override void OnDisable()
    {
        Open.Remove(this);
        Typing.Pressed -= PressKey;
    }

    private void PressKey(EditKey key, bool shift)
    {
        if (key == EditKey.Back && InputField.Focused is null && Open[^1] == this)
        {
            Close();
        }
    }

    private void Slide(float from, float to, Ease ease)
    {
        foreach (var part in Object.Children.Select(child => child.Get<Element>()).OfType<Element>())
        {
            var place = part.AnchoredPosition;
            part.AnchoredPosition = place + new Vector2(from, 0);
            part.MoveTo(place + new Vector2(to, 0), Coming).Ease(ease);
        }
    }
}
