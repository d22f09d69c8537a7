namespace Velundra.Games.Science.Maze;

/// <summary>An instant photo: it develops, and then its name pops up.</summary>
public sealed class CameraPhotoDisplay : Component
{
    private const float Developing = 1.2f;

    public ImageView photoLabel = null!;
    public Label Name = null!;
    public SceneObject Name_ob = null!;

    public void SetPhoto(string itemName)
    {
        var id = PlayerController.IdOf(itemName);
        var entry = Find.First<PhotoDatabase>()?.GetEntry(id);
        photoLabel.Picture = AlbumManager.Instance?.PhotoOf(id) ?? entry?.sprite;
        photoLabel.FadeTo(1, Developing).From(0);
        Object.TurnTo(-3, 0.6f).From(9).Ease(Ease.OutBack);
        Name.Text = entry?.displayName ?? "";
        Name_ob.ActiveSelf = false;
        if (entry is not null)
        {
            CallLater(PopName, Developing * 0.7f);
        }
    }

    private void PopName()
    {
        Name_ob.ActiveSelf = true;
        Name_ob.ScaleTo(new Vector2(1.25f, 1.17f), 0.29f).From(new Vector2(0.1f, 0.07f)).Ease(Ease.InOutSine)
            .Then(() => Name_ob.ScaleTo(1, 0.29f).Ease(Ease.InOutSine));
    }
}
