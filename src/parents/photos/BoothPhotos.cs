namespace Velundra.Parents.Photos;

/// <summary>Shows a grown-up what the photo booth has kept, and deletes it on the second press.</summary>
public sealed class BoothPhotos : Component
{
    private const int Width = 500;

    /// <summary>The newest is the first.</summary>
    public ImageView[] views = [];
    public SceneObject row = null!;
    public Label state = null!;
    public SceneObject delete = null!;
    public Label question = null!;

    private bool isAsked;

    public void Delete()
    {
        if (!isAsked)
        {
            isAsked = true;
            question.Text = "بله، این‌ها را پاک کنید";
            return;
        }
        var isGone = KeptPhotos.Clear();
        Show();
        state.Text = isGone ? "این عکس‌ها از آتلیه پاک شد." : "بعضی از عکس‌ها پاک نشد. دوباره امتحان کنید.";
    }

    protected override void OnStart() => Show();

    private void Show()
    {
        var photos = KeptPhotos.All.Reverse().ToList();
        for (var i = 0; i < views.Length; i++)
        {
            views[i].Object.ActiveSelf = i < photos.Count;
            if (i < photos.Count)
            {
                using var print = new PaintingPrint(new Vector2(photos[i].Width, photos[i].Height), Width).Add(Content.MakePicture(photos[i]));
                views[i].Picture = print.ToPicture();
            }
        }
        row.ActiveSelf = delete.ActiveSelf = photos.Count > 0;
        isAsked = false;
        question.Text = "عکس‌ها را پاک کنید";
        state.Text = photos.Count > 0 ? "" : "هیچ عکسی نیست.";
    }
}
