using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Pizza;

/// <summary>A plate, and whoever sits behind it: bites off the slice that lands there, and is glad.</summary>
public sealed class PizzaGuest : Component
{
    public Person? person;
    public Animator? zumi;

    public IEnumerator<Wait> Eat(CutPiece piece, SpriteRenderer slice)
    {
        yield return Wait.Seconds(0.7f);
        VoiceLineBank.Instance?.PlaySFX("Bite");
        // The tip first, as everybody does.
        var across = new Vector2(-piece.Heart.Y, piece.Heart.X) * 0.3f;
        piece.Bites.AddRange([(piece.Heart * 0.12f, 0.62f), (piece.Heart * 0.3f + across, 0.4f), (piece.Heart * 0.3f - across, 0.4f)]);
        slice.Picture = piece.Draw();
        slice.Object.Hop(0.06f);
        person?.Feel(Feeling.Glad);
        zumi?.Trigger("Happiness");
    }
}
