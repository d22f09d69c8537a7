namespace Velundra.Map;

/// <summary>Buttons that have to be held until they are full; then each opens its scene.</summary>
public sealed class Hold : Component
{
    public List<Button> holdBtn = [];
    public List<ImageView> Fillamount = [];

    /// <summary>One for each button.</summary>
    public List<string> nameScene = [];
    public float holdDuration = 1;

    /// <summary>For whoever only taps.</summary>
    public SoundClip? explanation;

    private int currentBtnIndex = -1;
    private float elapsed;

    public void loadSceneHome(string scene) => Scenes.Load(scene);

    protected override void OnFrame()
    {
        var pressed = holdBtn.FindIndex(button => button.IsPressed);
        if (pressed != currentBtnIndex)
        {
            Fill(0);
            if (pressed < 0 && elapsed < holdDuration)
            {
                GameSounds.Narrator.Remark(explanation);
            }
            (currentBtnIndex, elapsed) = (pressed, 0);
        }
        if (pressed < 0 || elapsed >= holdDuration)
        {
            return;
        }
        elapsed += Clock.Delta;
        Fill(elapsed / holdDuration);
        if (elapsed >= holdDuration)
        {
            loadSceneHome(nameScene[pressed]);
        }
    }

    private void Fill(float part)
    {
        if (currentBtnIndex >= 0)
        {
            Fillamount[currentBtnIndex].FillAmount = Math.Clamp(part, 0, 1);
        }
    }
}
