namespace Velundra.Games.Art.Drawing;

/// <summary>Shows what belongs to the chosen kind of tool, and nothing else: brushes and colours, sponges, or stickers.</summary>
public sealed class PanelManager : Component
{
    public BrushController brushController = null!;

    /// <summary>The kinds of tools.</summary>
    public ToolPanel Toolpanel = null!;
    public ToolPanel brushPanel = null!;
    public ToolPanel eraserPanel = null!;
    public ToolPanel colorpanel = null!;
    public ToolPanel labelpanel = null!;

    public void ToggleBrush()
    {
        brushController.RestoreLastBrush();
        Show(brushPanel, colorpanel);
    }

    public void ToggleEraser()
    {
        brushController.RestoreLastEraser();
        Show(eraserPanel);
    }

    public void ToggleBucket()
    {
        brushController.SetBrushFill();
        Show(colorpanel);
    }

    public void ToggleLabel()
    {
        brushController.RestoreLastLabel();
        Show(labelpanel);
    }

    public void HideAll()
    {
        Show();
        Toolpanel.Hide();
    }

    private void Show(params ReadOnlySpan<ToolPanel> shown)
    {
        Toolpanel.Show();
        foreach (var panel in new[] { brushPanel, eraserPanel, colorpanel, labelpanel })
        {
            if (shown.Contains(panel))
            {
                panel.Show();
            }
            else
            {
                panel.Hide();
            }
        }
    }
}
