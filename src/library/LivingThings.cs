using System.Globalization;

namespace Velundra.Library;

/// <summary>
/// What lives on the pictures of a book: touched, it hops and is heard. Where each stands is told by things.tsv, which the
/// drawings write; it covers its own likeness on the page, so nobody sees it come or go.
/// </summary>
public sealed class LivingThings : Component
{
    private const float Bounce = 0.07f;

    /// <summary>The book's folder.</summary>
    public string from = "";

    protected override void OnCreate()
    {
        foreach (var opening in Content.Table($"{from}/things").GroupBy(line => line[0]))
        {
            var place = new SceneObject($"Opening{opening.Key}", Object);
            place.Add(new OnOpening { numbers = [int.Parse(opening.Key, CultureInfo.InvariantCulture)] });
            foreach (var thing in opening)
            {
                Stand(place, thing);
            }
        }
    }

    private void Stand(SceneObject place, string[] columns)
    {
        var middle = new Vector2(Number(columns[2]) - 800, 450 - Number(columns[3])) / Screen.PixelsPerUnit;
        var thing = new SceneObject(columns[1], place) { LocalPosition = middle };
        thing.Add(new SpriteRenderer { Picture = Content.Picture($"{from}/{columns[1]}"), Order = 2 });
        thing.Add(new BoxCollider { IsTrigger = true });
        thing.Add(new Tappable { sound = Content.Sound(columns[4]), bounce = Bounce });
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
