namespace Velundra.Games.Art.Drawing;

/// <summary>
/// Puts the chosen tool into the fingers on the sheet: brushes paint, the bucket fills, stickers stay where they are put, the
/// sponge takes them off again. While somebody paints, the open panel slides out of the way.
/// </summary>
public sealed class GpuDrawInput : Component
{
    public BrushController brushController = null!;
    public PlacedLabelManager labelManager = null!;
    public ToolPanel? brushPanel;
    public ToolPanel? eraserPanel;

    /// <summary>Comes when there is something to take back.</summary>
    public ToolPanel? undoButton;

    /// <summary>Half a sticker's side, as a share of the sheet's height.</summary>
    public float labelSizeUV = 0.12f;

    /// <summary>From the finger to the sticker's middle, as a share of the sheet: so that it is seen above the finger.</summary>
    public Vector2 labelOffsetUV = new(0, 0.015f);

    private GpuDrawingCanvas? canvas;
    private ToolPanel? hiddenPanel;

    /// <summary>Buttons under the arm of a child that paints are deaf.</summary>
    public bool IsPainting => canvas is { Fingers.IsPainting: true };

    /// <summary>The sheet that takes paint now; without one, nothing does.</summary>
    public void SetCanvas(GpuDrawingCanvas? newCanvas)
    {
        canvas?.Fingers.Enabled = false;
        canvas?.Pressed -= PutSticker;
        canvas = newCanvas;
        canvas?.Pressed += PutSticker;
        ShowPanelAgain();
        undoButton?.Hide();
    }

    /// <summary>Stroke by stroke, sticker by sticker; what was there at the beginning of this visit stays.</summary>
    public void UndoAction()
    {
        if (!IsPainting)
        {
            canvas?.Undo();
        }
    }

    protected override void OnFrame()
    {
        if (canvas is null)
        {
            return;
        }
        var fingers = canvas.Fingers;
        fingers.Enabled = !brushController.IsLabel;
        fingers.Fills = brushController.IsFill;
        fingers.Brush = brushController.BrushOf(brushController.currentBrush, canvas.Surface.Size.Y);
        if (fingers.IsPainting)
        {
            HidePanel();
            foreach (var touch in Touches.All)
            {
                if (brushController.IsEraser && !Touches.IsAtRest(touch.Id))
                {
                    labelManager.TryEraseLabel(canvas, touch.World);
                }
            }
        }
        else
        {
            ShowPanelAgain();
            if (canvas.CanUndo)
            {
                undoButton?.Show();
            }
            else
            {
                undoButton?.Hide();
            }
        }
    }

    private void PutSticker(Touch touch)
    {
        if (brushController is { IsLabel: true, currentLabelData: { } label })
        {
            var surface = canvas!.Surface;
            labelManager.PlaceLabel(canvas, label.texture, surface.ToPixels(touch.World) / surface.Size + labelOffsetUV, new Vector2(label.widthMultiplier, label.heightMultiplier) * 2 * labelSizeUV);
        }
    }

    private void HidePanel()
    {
        if (hiddenPanel is null && (brushPanel is { isVisible: true } ? brushPanel : eraserPanel) is { isVisible: true } panel)
        {
            hiddenPanel = panel;
            panel.Hide();
        }
    }

    private void ShowPanelAgain()
    {
        hiddenPanel?.Show();
        hiddenPanel = null;
    }
}
