namespace Velundra.Hub;

/// <summary>What all tiles of the hubs have in common. They are copies of a scene's templates; parts that a template leaves out are skipped.</summary>
public static class GameTile
{
    public static SceneObject Create(SceneObject template, SceneObject parent, string name, GamePurchaseData game, Picture? picture)
    {
        var tile = template.Copy(parent);
        tile.Name = name;
        if (picture is not null && tile.Child("BackGroundImage/Image")?.Get<ImageView>() is { } image)
        {
            image.Picture = picture;
        }
        tile.Child("Title/text")?.Get<Label>()?.Text = game.titlegame;
        tile.Child("BackGroundImage/Download").Switch(NeedsDownload(game));
        return tile;
    }

    public static void OnTap(SceneObject tile, Action action)
    {
        var button = tile.Get<Button>() ?? tile.GetBelow<Button>(inactive: true).FirstOrDefault() ?? tile.Add<Button>();
        button.Click = null;
        button.Interactable = true;
        button.Clicked += action;
    }

    /// <summary>What is still to be fetched bears a sign.</summary>
    public static bool NeedsDownload(GamePurchaseData game) =>
        game.downloadAndLoad && !SceneManagerCustom.IsSceneDownloaded(game.sceneBundleName);

    /// <summary>Its own animation where it has one, else a little jump for joy.</summary>
    public static void TriggerClickAnimation(SceneObject tile)
    {
        if ((tile.Get<Animator>() ?? tile.Child("Clickbtn")?.Get<Animator>()) is { } animator)
        {
            animator.TakeBack("clickAnime");
            animator.Trigger("clickAnime");
        }
        else
        {
            tile.PunchScale(0.12f, 0.45f, 3);
        }
    }

    /// <summary>Hidden at once, so that they take no more room while they wait for their end.</summary>
    public static void ClearContent(SceneObject content)
    {
        foreach (var child in content.Children.ToArray())
        {
            child.ActiveSelf = false;
            child.Destroy();
        }
    }
}
