/*
 * Builds the rows of colours and stickers, and turns taps on the tools into a few fields: tool,
 * colour, size and sticker. SetBrush copies these into the open page's FingerPaint on every frame,
 * so a tap needs no other way to reach the brush. SetUpControls must run once before the rest, as
 * it measures and fills the rows. After that the rows rise when a page opens and sink when it
 * closes. Undo, redo and clearing go through Step, which refuses them during a stroke.
 */
namespace Velundra.Games.Art.Colouring;

/// <summary>
/// The values are indexes into the tool buttons, panels, templates, rows and tool sounds, so those
/// lists must keep this order. Sticker has to stay last: the rows before it are taken as the colour
/// rows.
/// </summary>
public enum DrawMode
{
    Pencil,
    Marker,
    PaintBucket,
    Sticker,
}

/// <summary>The tools around the page.</summary>
public sealed partial class ColoringBookManager
{
    /// <summary>Half the width of the finest pencil, in pixels of the page; the others are twice and three times as wide.</summary>
    private const float FinestBrush = 12.5f;
    private const int Sizes = 3;
    /// <summary>
    /// How far a row sinks while its tool is not chosen.
    /// </summary>
    private const float Below = -4;

    /// <summary>One row for each tool; it rises with it.</summary>
    public List<SceneObject> PanelColors = [];

    /// <summary>What lies in each row, once for each colour or sticker.</summary>
    public List<SceneObject> templates = [];
    public List<ButtonScript> drawModeButton = [];

    /// <summary>Back and forth.</summary>
    public List<ButtonScript> UndoRedoButtons = [];
    public ButtonScript brushSizeButton = null!;
    public ButtonScript themeButton = null!;
    public ButtonScript buttonCamera = null!;

    /// <summary>Sound on, sound off.</summary>
    public Picture[] musicSigns = [];
    public SpriteRenderer musicSign = null!;
    public List<Themes> themes = [];
    public List<Picture> stickers = [];

    /// <summary>In the order of <see cref="DrawMode"/>.</summary>
    public List<SoundClip> toolSounds = [];
    public Picture? markerTip;
    public SoundClip? aliveSound;
    public SoundClip? moved;
    public SoundClip? cleared;
    public SoundClip? kept;
    public SoundClip? failed;
    public SoundClip? shutter;

    private readonly List<List<ButtonScript>> rows = [];
    private int size = 1;
    private int selectedSticker;
    private int chosenColour;
    /// <summary>
    /// The raised height of each row. Targets are reckoned from here and not from where a row is
    /// now, so a tap in the middle of a glide doesn't shift it for good.
    /// </summary>
    private float[] rowHeights = [];

    private static bool IsAudible => Mixer.Master == 1;

    [NotInScene]
    public DrawMode drawMode { get; private set; }

    [NotInScene]
    public Color paintColor { get; private set; }

    /// <summary>The second box of colours is found later.</summary>
    [NotInScene]
    public int ChangeThemeIndex
    {
        get;
        private set
        {
            // A number past the end starts again at 0: with two themes, going on from 1 gives 2
            // and so 0. The field is set before PutColours, which reads it.
            field = value < themes.Count ? value : 0;
            Store.Set("Theme", field);
            PutColours();
            blanket.SelectPen(field);
        }
    }

    public void OnDrawModeButtonClicked(int drawModeIndex)
    {
        for (var mode = 0; mode < drawModeButton.Count; mode++)
        {
            drawModeButton[mode].Choose(mode == drawModeIndex);
            PanelColors[mode].MoveLocalTo(new Vector2(PanelColors[mode].LocalPosition.X, rowHeights[mode] + (mode == drawModeIndex ? 0 : Below)), 0.4f).Ease(Ease.InOutSine);
        }
        drawMode = (DrawMode)drawModeIndex;
    }

    /// <summary>A colour; it stands out in all rows at once.</summary>
    public void OnBrushButtonClicked(int index)
    {
        // Remembered as a place in the row, so that another theme can choose the colour at the
        // same place.
        chosenColour = index;
        paintColor = themes[ChangeThemeIndex].colors[index];
        brushSizeButton.paint?.Tint = paintColor;
        foreach (var row in rows.Take((int)DrawMode.Sticker))
        {
            for (var i = 0; i < row.Count; i++)
            {
                row[i].Choose(i == index);
            }
        }
    }

    public void OnStickerButtonClicked(int index)
    {
        selectedSticker = index;
        for (var i = 0; i < stickers.Count; i++)
        {
            rows[(int)DrawMode.Sticker][i].Choose(i == index);
        }
    }

    public void OnChangeBrushSizeButtonClicked()
    {
        // Goes round 0, 1, 2 and back to 0.
        size = (size + 1) % Sizes;
        ShowSize();
    }

    public void OnUndoButtonClicked() => Step(surface!.Undo);

    public void OnRedoButtonClicked() => Step(surface!.Redo);

    public void OnClearButtonClicked()
    {
        Step(() =>
        {
            // Closed while the sheet still has its picture: the copy's Print gives null for a
            // blank one.
            copy?.Close();
            surface!.Clear();
        });
        GameSounds.Narrator.SayNext(cleared);
    }

    public void OnChangeThemeButtonClicked() => ChangeThemeIndex++;

    /// <summary>Silences everything, as its sign says, and leaves the family's own switches as they are.</summary>
    public void OnMusicControllerButtonClicked()
    {
        Mixer.Master = IsAudible ? 0 : 1;
        ShowMusic();
    }

    public void OnScreenshotButtonClicked() => Run(TakeScreenshotAndSave());

    /// <summary>Elsewhere there is no such button, and who can't read needs the voices.</summary>
    protected override void OnDestroy() => Mixer.Master = 1;

    private void SetUpControls()
    {
        // Measured before HideControls lowers the rows; later, the lowered places would be taken
        // for the raised ones.
        rowHeights = [.. PanelColors.Select(panel => panel.LocalPosition.Y)];
        for (var mode = 0; mode < PanelColors.Count; mode++)
        {
            var isStickers = mode == (int)DrawMode.Sticker;
            // The snail is the last of them, and comes late.
            var count = isStickers ? stickers.Count - (visit < 5 ? 1 : 0) : themes[0].colors.Count;
            var row = new List<ButtonScript>();
            for (var i = 0; i < count; i++)
            {
                // Spreads the row evenly around the panel's middle, closer the more there are: 12
                // buttons stand 1.3 apart, from -7.15 to 7.15.
                var button = templates[mode].Copy<ButtonScript>(PanelColors[mode], PanelColors[mode].Position + new Vector2((i - (count - 1) / 2f) * 15.6f / count, 0));
                // The loop has one i for all handlers, which would hold the final count by the
                // time of a tap; each needs its own copy.
                var index = i;
                button.onMyOwnEvent += () =>
                {
                    if (isStickers)
                    {
                        OnStickerButtonClicked(index);
                    }
                    else
                    {
                        OnBrushButtonClicked(index);
                    }
                };
                if (isStickers)
                {
                    button.paint?.Picture = stickers[i];
                }
                row.Add(button);
            }
            rows.Add(row);
        }
        // Cut to the stickers that got a button, so that the loop in OnStickerButtonClicked
        // doesn't run past the row.
        stickers = stickers[..rows[^1].Count];
        themeButton.Object.ActiveSelf = visit >= 3;
        // Comes after the rows are built, because the setter colours them and chooses the first
        // colour. Before the third visit the stored theme is passed over and the first one used.
        ChangeThemeIndex = themeButton.Object.ActiveSelf ? Store.Int("Theme") : 0;
        blanket.CreatePenItems(road.Length, themes[..(themeButton.Object.ActiveSelf ? themes.Count : 1)], ChangeThemeIndex, index => ChangeThemeIndex = index);
        OnStickerButtonClicked(0);
        ShowSize();
    }

    private void PutColours()
    {
        var theme = themes[ChangeThemeIndex];
        foreach (var row in rows.Take((int)DrawMode.Sticker))
        {
            for (var i = 0; i < row.Count; i++)
            {
                row[i].paint?.Tint = theme.colors[i];
                // A theme may have fewer voices than colours, and the button then has none.
                // Colours have no such leeway: each theme needs at least as many as the first,
                // which set the number of buttons.
                row[i].voice = theme.voices.ElementAtOrDefault(i);
            }
        }
        // Chosen again, for paintColor still holds the colour of the theme before.
        OnBrushButtonClicked(chosenColour);
    }

    private void ShowControls()
    {
        // Raises the row of the tool used last, since HideControls left them all lowered.
        OnDrawModeButtonClicked((int)drawMode);
        RefreshHistory();
        // The third visit is the first one with the theme button.
        if (visit == 3 && !HasPainted)
        {
            GameSounds.Narrator.SayWhenQuiet(newColours);
        }
    }

    private void HideControls()
    {
        // The sound button goes with them, and who can't read needs the voices.
        Mixer.Master = 1;
        ShowMusic();
        for (var mode = 0; mode < PanelColors.Count; mode++)
        {
            PanelColors[mode].LocalPosition = new Vector2(PanelColors[mode].LocalPosition.X, rowHeights[mode] + Below);
        }
    }

    private void SetBrush(FingerPaint paint)
    {
        paint.Sticker = drawMode == DrawMode.Sticker ? stickers[selectedSticker] : null;
        // Sizes 0, 1 and 2 give stickers at 0.7, 1 and 1.3, and strokes 25, 50 and 75 wide.
        paint.StickerScale = 0.7f + 0.3f * size;
        paint.Fills = drawMode == DrawMode.PaintBucket;
        var brush = new PaintBrush(2 * FinestBrush * (size + 1), paintColor);
        paint.Brush = drawMode == DrawMode.Marker ? brush with { Recipe = Brushes.Marker, Tip = markerTip } : brush;
    }

    private void Step(Action action)
    {
        // During a stroke nothing happens, so the sheet doesn't change under the finger.
        if (!IsPainting)
        {
            action();
            RefreshHistory();
        }
    }

    private void RefreshHistory()
    {
        // Without a page the pattern fails on null, and both buttons look faint and ignore taps.
        UndoRedoButtons[0].IsUseful = surface is { CanUndo: true };
        UndoRedoButtons[1].IsUseful = surface is { CanRedo: true };
    }

    private void ShowSize() => brushSizeButton.paint?.Object.ScaleTo(0.5f + 0.45f * size, 0.2f).Ease(Ease.OutBack);

    private void ShowMusic() => musicSign.Picture = musicSigns[IsAudible ? 0 : 1];

    private IEnumerator<Wait> TakeScreenshotAndSave()
    {
        // Ignores taps until the saving has ended, well or badly, so that one picture is taken at
        // a time.
        buttonCamera.IsUseful = false;
        GameSounds.Effects?.PlayOneShot(shutter);
        book.PunchScale(0.02f, 0.3f, 2);
        yield return Wait.EndOfFrame;
        var saving = copy!.Take(Print(surface!, 1600));
        // Waits for the outcome, as the narrator says whether the picture was kept.
        yield return Wait.On(saving);
        saving.WarnIfItFails("The page is not in the family's pictures");
        GameSounds.Narrator.SayNext(saving.IsSafe ? kept : failed);
        buttonCamera.IsUseful = true;
    }
}
