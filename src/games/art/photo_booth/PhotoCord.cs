namespace Velundra.Games.Art.PhotoBooth;

/// <summary>
/// Photos that hang on a cord to dry, the newest on the right; a finger draws it along. The last three hang there again at the
/// next visit: they lie in the app's own folder, and nowhere else.
/// </summary>
public sealed class PhotoCord : Component
{
    private const int Most = 20;
    private const int Shown = 7;
    private const float Step = 1.28f;

    public SceneObject template = null!;

    private readonly List<SceneObject> cards = [];
    private readonly List<SKBitmap> lastThreePhotos = [];
    private float home;

    public int Count => cards.Count;

    private float Beyond => Math.Max(0, cards.Count - Shown) * Step;

    /// <param name="photo">Belongs to the cord from now on.</param>
    public void Add(SKBitmap photo)
    {
        if (lastThreePhotos.Count == KeptPhotos.Most)
        {
            lastThreePhotos.RemoveAt(0);
        }
        lastThreePhotos.Add(photo);
        KeptPhotos.Keep(lastThreePhotos);
        Hang(photo);
    }

    /// <summary>Only what is kept hangs here.</summary>
    public void Reload()
    {
        cards.ForEach(card => card.Destroy());
        cards.Clear();
        lastThreePhotos.Clear();
        foreach (var photo in KeptPhotos.All)
        {
            lastThreePhotos.Add(photo);
            Hang(photo);
        }
    }

    protected override void OnStart()
    {
        home = LocalPosition.X;
        Reload();
    }

    protected override void OnDrag(Touch touch) =>
        LocalPosition = LocalPosition with { X = Math.Clamp(LocalPosition.X + touch.Delta.X / Screen.PixelsPerUnit, home - Beyond, home) };

    private void Hang(SKBitmap photo)
    {
        if (cards.Count == Most)
        {
            cards[0].Destroy();
            cards.RemoveAt(0);
            foreach (var older in cards)
            {
                older.LocalPosition -= new Vector2(Step, 0);
            }
        }
        var card = template.Copy(Object, Object.ToWorld(new Vector2(cards.Count * Step, 0)));
        using var print = new PaintingPrint(new Vector2(photo.Width, photo.Height), 208).Add(Content.MakePicture(photo));
        card.Child("Photo")!.Need<SpriteRenderer>().Picture = print.ToPicture();
        card.ScaleTo(card.LocalScale, 0.4f).From(Vector2.Zero).Ease(Ease.OutBack);
        cards.Add(card);
        Object.MoveLocalTo(new Vector2(home - Beyond, LocalPosition.Y), 0.4f).Ease(Ease.InOutSine);
    }
}
