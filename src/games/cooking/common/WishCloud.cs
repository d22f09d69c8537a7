namespace Velundra.Games.Cooking.Common;

/// <summary>The cook thinks of what he would like: a cloud with a picture of each thing, which fades when he has got it.</summary>
public sealed class WishCloud : Component
{
    /// <summary>One for each wish.</summary>
    public SpriteRenderer[] pictures = [];

    private Func<int, bool>? isDone;

    /// <param name="wishes">What he thinks of; a single wish stands in the middle.</param>
    /// <param name="isFulfilled">Whether that has come true, by its place in the list.</param>
    public void Think(IReadOnlyList<Picture?> wishes, Func<int, bool> isFulfilled)
    {
        isDone = isFulfilled;
        for (var i = 0; i < pictures.Length; i++)
        {
            pictures[i].Picture = wishes.ElementAtOrDefault(i);
        }
        var isNew = !Object.ActiveSelf;
        Object.ActiveSelf = true;
        if (isNew)
        {
            Object.ScaleTo(1, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
        }
        else
        {
            Object.Hop(0.08f);
        }
    }

    public void Think(Picture wish) => Think([null, wish], _ => false);

    public void Leave() => Object.ScaleTo(0, 0.3f).Ease(Ease.InBack).Then(() => Object.ActiveSelf = false);

    protected override void OnPress(Touch touch) => Object.Hop(0.06f);

    protected override void OnFrame()
    {
        for (var i = 0; i < pictures.Length; i++)
        {
            pictures[i].Alpha = isDone!(i) ? 0.25f : 1;
        }
    }
}
