namespace Velundra.Games.Science.Maze;

/// <summary>
/// The journey's album: the child's own photos drop into it, and each tells again what it shows when it is touched. Whoever only
/// looks gets to see them all, too.
/// </summary>
public sealed class AlbumUIController : Component
{
    private const float Closing = 0.5f;

    public Action? OnAlbumClosed;
    public PhotoDatabase? photoDatabase;

    /// <summary>Where a photo is looked at.</summary>
    public SceneObject? fullscreenParent;

    /// <summary>Darkens what is behind it.</summary>
    public ImageView? fullscreenPanelImage;
    public SceneObject photoTemplate = null!;
    public List<SceneObject> slots = [];
    public float spawnScale = 1.5f;
    public float normalScale = 1;
    public float enlargedScale = 1.7f;
    public AudioSource? albumAudioSource;
    public List<SoundClip> albumOpenVoices = [];
    public SceneObject? closeButton;
    public Vector2 closeButtonHiddenPos = new(0, -1162);
    public Vector2 closeButtonShowPos = new(0, 50);

    private readonly List<PhotoItem> allPhotos = [];
    private readonly Patience patience = new(4);
    private PhotoItem? currentEnlarged;
    private bool isAnimating;
    private bool albumLocked;
    private bool isClosingAlbum;

    private static VoiceManager? Voice => VoiceManager.Instance;

    private static Maze_SFXManager? Effects => Maze_SFXManager.Instance;

    public void Show()
    {
        (isClosingAlbum, albumLocked) = (false, true);
        fullscreenPanelImage?.Color = new Color(0, 0, 0, 0);
        play_sfx();
        Run(Open());
    }

    public void play_sfx() => Effects?.Play("book_open");

    public void stopvoice() => albumAudioSource?.Stop();

    public void RequestCloseAlbum()
    {
        if (!isClosingAlbum && !albumLocked)
        {
            isClosingAlbum = true;
            Run(Close());
        }
    }

    /// <summary>A photo was touched, or what lies beside them.</summary>
    public void Touched(PhotoItem? photo)
    {
        if (albumLocked || isAnimating || isClosingAlbum)
        {
            return;
        }
        if (photo is null && currentEnlarged is null)
        {
            if (allPhotos.TrueForAll(item => item.hasBeenViewed))
            {
                RequestCloseAlbum();
            }
            return;
        }
        Run(Change(photo == currentEnlarged ? null : photo));
    }

    protected override void OnPress(Touch touch) => Touched(null);

    protected override void OnFrame()
    {
        if (!patience.IsOver(albumLocked || isAnimating || isClosingAlbum || currentEnlarged is not null))
        {
            return;
        }
        if (allPhotos.Find(photo => !photo.hasBeenViewed) is { } unseen)
        {
            Touched(unseen);
        }
        else
        {
            RequestCloseAlbum();
        }
    }

    private IEnumerator<Wait> Open()
    {
        if (albumAudioSource is not null)
        {
            Voice?.StopAllVoices();
            albumAudioSource.Play(Deck.Draw(albumOpenVoices));
        }
        GlideCloseButton(closeButtonHiddenPos, closeButtonShowPos);
        yield return Wait.Seconds(0.5f);
        var ids = AlbumManager.Instance?.Photos ?? [];
        for (var k = 0; k < Math.Min(slots.Count, ids.Count); k++)
        {
            if (photoDatabase?.GetEntry(ids[k]) is not { } entry)
            {
                continue;
            }
            var photo = photoTemplate.Copy<PhotoItem>(slots[k]);
            photo.Object.LocalPosition = Vector2.Zero;
            (photo.album, photo.id, photo.originalParent) = (this, entry.id, slots[k]);
            photo.img.Picture = AlbumManager.Instance?.PhotoOf(entry.id) ?? entry.sprite;
            photo.titleText.Text = entry.displayName;
            photo.Object.ScaleTo(normalScale, 0.3f + 0.1f * k).From(new Vector2(spawnScale)).Ease(Ease.InOutSine);
            allPhotos.Add(photo);
        }
        yield return Wait.Seconds(0.5f);
        albumLocked = false;
    }

    /// <summary>One photo after the other: the near one goes home before the next comes.</summary>
    private IEnumerator<Wait> Change(PhotoItem? next)
    {
        isAnimating = true;
        if (currentEnlarged is { } before)
        {
            yield return Run(PutBack(before));
        }
        if (next is not null)
        {
            yield return Run(Enlarge(next));
        }
        isAnimating = false;
    }

    private IEnumerator<Wait> Enlarge(PhotoItem photo)
    {
        Effects?.Play("select_photo");
        stopvoice();
        currentEnlarged = photo;
        photo.img.Color = new Color(1, 1, 1);
        fullscreenPanelImage?.FadeTo(0.5f, 0.4f);
        photo.Object.SetParent(fullscreenParent);
        photo.Object.TurnTo(5, 0.25f);
        yield return photo.Object.ScaleTo(1.1f * normalScale, 0.25f).Ease(Ease.OutQuad);
        photo.Object.TurnTo(0, 0.45f);
        photo.Object.ScaleTo(enlargedScale, 0.45f);
        yield return photo.Object.MoveTo(fullscreenParent!.Position, 0.45f).Ease(Ease.OutCubic);
        photo.hasBeenViewed = true;
        Run(Tell(photo));
    }

    private IEnumerator<Wait> PutBack(PhotoItem photo)
    {
        Voice?.StopVoice();
        fullscreenPanelImage?.FadeTo(0, 0.4f);
        photo.Object.TurnTo(-5, 0.45f);
        photo.Object.ScaleTo(1.1f * normalScale, 0.45f);
        yield return photo.Object.MoveTo(photo.originalParent.Position, 0.45f).Ease(Ease.InOutCubic);
        photo.Object.SetParent(photo.originalParent);
        photo.Object.TurnTo(0, 0.25f);
        yield return photo.Object.ScaleTo(normalScale, 0.25f);
        // Seen ones are a little darker.
        photo.img.Color = new Color(0.88f, 0.86f, 0.9f);
        currentEnlarged = null;
    }

    /// <summary>When all is told, the photo goes home by itself.</summary>
    private IEnumerator<Wait> Tell(PhotoItem photo)
    {
        if (Voice is { } voice)
        {
            yield return voice.Run(voice.PlayPhotoItemVoice(photo.id));
        }
        yield return Wait.Until(() => !isAnimating);
        if (currentEnlarged == photo && !isClosingAlbum)
        {
            Run(Change(null));
        }
    }

    private IEnumerator<Wait> Close()
    {
        stopvoice();
        Voice?.StopVoice();
        yield return Wait.Until(() => !isAnimating);
        if (currentEnlarged is not null)
        {
            yield return Run(Change(null));
        }
        Maze_MusicBack.Instance?.PlayEndMusicImmediate();
        foreach (var photo in allPhotos)
        {
            photo.Object.ScaleTo(0, 0.2f).Ease(Ease.InBack);
        }
        GlideCloseButton(closeButtonShowPos, closeButtonHiddenPos);
        yield return Wait.Seconds(Closing);
        foreach (var photo in allPhotos)
        {
            photo.Object.Destroy();
        }
        allPhotos.Clear();
        OnAlbumClosed?.Invoke();
    }

    private void GlideCloseButton(Vector2 from, Vector2 to)
    {
        if (closeButton?.Get<Element>() is { } element)
        {
            element.AnchoredPosition = from;
            element.MoveTo(to, 0.5f).Ease(Ease.OutBack);
        }
    }
}
