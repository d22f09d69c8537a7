namespace Velundra.Games.Skill.Memory;

/// <summary>Lays cards out on the carpet, in two rows.</summary>
public sealed class AddButonScriptS1 : Component
{
    private const int Rows = 2;
    private static readonly Vector2 Distance = new(2.5f, 3.05f);

    /// <summary>So far four columns move aside, so that Zumi has room.</summary>
    private const float Aside = -0.8f;

    public SceneObject btnPrefab = null!;

    public List<PuzzleCard> Buttons { get; private set; } = [];

    public void InstantiateButtons(int numberOfPuzzles)
    {
        DestroyButtons();
        var columns = (numberOfPuzzles + Rows - 1) / Rows;
        Object.LocalPosition = new Vector2(columns > 3 ? Aside : 0, Object.LocalPosition.Y);
        for (var i = 0; i < numberOfPuzzles; i++)
        {
            var place = new Vector2(i % columns - (columns - 1) / 2f, (Rows - 1) / 2f - i / columns) * Distance;
            var card = btnPrefab.Copy<PuzzleCard>(Object);
            card.Object.LocalPosition = place;
            card.Need<ComeIn>().delay = i * 0.06f;
            Buttons.Add(card);
        }
    }

    public void DestroyButtons()
    {
        foreach (var card in Buttons)
        {
            card.Object.Destroy();
        }
        Buttons = [];
    }
}
