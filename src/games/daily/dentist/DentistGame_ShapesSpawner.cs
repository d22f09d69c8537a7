namespace Velundra.Games.Daily.Dentist;

/// <summary>Deals the outlines onto the teeth and the pieces onto the tray, each in an order of its own.</summary>
public sealed class DentistGame_ShapesSpawner : Component
{
    /// <summary>The kinds, as tags of pieces and as names of their lines.</summary>
    public static readonly string[] Kinds = ["Rectangle", "Oval", "Diamond", "Cross", "Triangle"];

    /// <summary>The outlines on the teeth.</summary>
    public List<DropPlace> blanks = [];
    public Picture[] blank_sprites = [];

    /// <summary>The same in colour. Each lies over its outline, and shows only while its piece is near.</summary>
    public List<SpriteRenderer> fill_spRenderers = [];
    public Picture[] fill_sprites = [];

    /// <summary>A template for each kind.</summary>
    public SceneObject[] shapes = [];

    /// <summary>Places on the tray.</summary>
    public List<SceneObject> slots = [];

    public List<int> SpriteIndexes { get; } = [];

    public void Shuffle()
    {
        SpriteIndexes.AddRange(Enumerable.Range(0, Kinds.Length));
        SpriteIndexes.Shuffle();
        for (var i = 0; i < blanks.Count; i++)
        {
            blanks[i].Need<SpriteRenderer>().Picture = blank_sprites[SpriteIndexes[i]];
            blanks[i].takes = [Kinds[SpriteIndexes[i]]];
            fill_spRenderers[i].Picture = fill_sprites[SpriteIndexes[i]];
            fill_spRenderers[i].Alpha = 0;
            blanks[i].Object.LocalAngle = TurnOf(SpriteIndexes[i]);
        }
    }

    /// <summary>How an outline stands on its tooth: in a later play upside down. What looks alike on its head lies down.</summary>
    public static float TurnOf(int kind) => !Plays.Bring(5) ? 0 : Kinds[kind] switch
    {
        "Triangle" => 180,
        "Cross" => 45,
        _ => 90,
    };

    /// <summary>The coloured outline that a piece belongs to.</summary>
    public SpriteRenderer? FillOf(SceneObject piece)
    {
        var slot = blanks.FindIndex(blank => blank.takes.Contains(piece.Tag));
        return fill_spRenderers.ElementAtOrDefault(slot);
    }

    public void Spawn()
    {
        var places = slots.ToList();
        places.Shuffle();
        for (var i = 0; i < shapes.Length; i++)
        {
            shapes[i].Copy(Object, places[i].Position).Tag = Kinds[i];
        }
    }
}
