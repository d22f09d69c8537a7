namespace Velundra.Games.Daily.Claw;

/// <summary>A stamp whose face talks: it asks for its present, gets its parcel, and opens it in the end.</summary>
public sealed class Stamp : Component
{
    public BoxSoundGameManager bsgms = null!;

    /// <summary>The bubble beside it, and what is seen in it.</summary>
    public SceneObject wish = null!;
    public SpriteRenderer wished = null!;
    public Picture ear = null!;
    public SceneObject postmark = null!;
    public SoundClip? stamping;

    private Box? parcel;

    [NotInScene]
    public BoxItem item { get; private set; } = null!;

    /// <summary>Where its parcel will lie.</summary>
    public Vector2 Place => wish.Position;

    public void Belong(BoxItem item)
    {
        this.item = item;
        Need<SpriteRenderer>().Picture = Content.Picture($"claw/stamp-{item.present.Who}");
    }

    /// <param name="showsIt">Whether one can see what it wants; else one has to listen.</param>
    public void Ask(bool showsIt)
    {
        wished.Picture = showsIt ? item.present.Picture : ear;
        wish.ActiveSelf = true;
        wish.ScaleTo(wish.LocalScale, 0.35f).From(Vector2.Zero).Ease(Ease.OutBack);
        Object.Hop(0.16f);
    }

    /// <summary>The claw throws the parcel over.</summary>
    public IEnumerator<Wait> Receive(Box box)
    {
        parcel = box;
        wish.ActiveSelf = false;
        box.Object.ScaleTo(0.46f, 0.55f);
        yield return box.Object.JumpTo(Place, 1.2f, 0.55f);
        Sounds.PlayAt(stamping, Position);
        box.Object.Hop(0.2f);
        Object.Hop(0.14f);
        postmark.ActiveSelf = true;
        postmark.ScaleTo(postmark.LocalScale, 0.2f).From(postmark.LocalScale * 2.4f).Ease(Ease.InQuad);
    }

    /// <summary>It jumps off its wall to the table, and out comes what the child has packed.</summary>
    /// <param name="table">Where its parcel stood.</param>
    public IEnumerator<Wait> Unpack(Vector2 table)
    {
        if (parcel is null)
        {
            yield break;
        }
        postmark.ActiveSelf = false;
        Need<SpriteRenderer>().Order = 13;
        Object.ScaleTo(1.15f, 0.6f);
        Object.JumpTo(table + new Vector2(0, 4.6f), 0.8f, 0.6f);
        parcel.Object.ScaleTo(1, 0.6f);
        yield return parcel.Object.JumpTo(table, 1.5f, 0.6f);
        parcel.Open(true);
        var thing = item.Object;
        thing.ActiveSelf = true;
        thing.Need<SpriteRenderer>().Order = 30;
        thing.Position = table;
        thing.ScaleTo(1.35f, 0.5f).From(new Vector2(0.2f)).Ease(Ease.OutBack);
        thing.JumpTo(table + new Vector2(0, 2), 0.9f, 0.5f);
        Sounds.PlayAt(item.present.Sound, Position, 0.6f, isSubject: true);
        Object.JumpTo(Position, 0.4f, 1.2f, 3);
    }

    protected override void OnClick(Touch touch)
    {
        Object.Hop();
        bsgms.AskAgain(this);
    }
}
