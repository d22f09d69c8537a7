using Velundra.Games.Cooking.Common;

namespace Velundra.Games.Cooking.Jelly;

/// <summary>What goes into a jelly: chosen from the shelves, it gives pieces that sink into the bowl.</summary>
public sealed class JellyGame_IngredientDrag : Ingredient
{
    private const int MostPieces = 100;

    /// <summary>Sunk, a piece looks smaller.</summary>
    private const float Shrinks = 0.1f;

    /// <summary>Sunk into the jelly, a piece lets it shine through.</summary>
    private const float Sunk = 100 / 255f;

    /// <summary>The piece; gumdrops have one for each of their forms.</summary>
    public SceneObject[] slicePrefab = [];

    public SceneObject? splashPrefab;

    /// <summary>Said when the child has chosen it for itself.</summary>
    public SoundClip? liked;

    protected override SoundClip? Praise => liked;

    private static DesignStep Step => Find.First<DesignStep>()!;

    protected override void TakePiece(Vector2 finger)
    {
        if (Step.sliceCount >= MostPieces)
        {
            return;
        }
        if (Bank is JellyGame_AudioManager { followUpVoice: true, IsSpeaking: false } sounds)
        {
            sounds.PlayClip(voice, 0);
            sounds.followUpVoice = false;
        }
        var form = index == JellyGame_SpawnIngredients.Gumdrop ? Find.First<JellyGame_SliceAngle>()?.GetGumdropIndex() ?? 0 : 0;
        TakePiece(slicePrefab[form], Step.spwanParent, Step.sliceOrder + 15, finger);
    }

    protected override bool IsOnDish(SceneObject piece) => IsWithin(piece, Step.jellySp.Object);

    protected override Vector2 FreePlace() => Step.FreeSpot();

    protected override void Lay(SceneObject piece)
    {
        Bank?.PlaySFX("JellyDrop");
        Step.PlacePiece(piece, index, initialScale.X - Shrinks);
        Run(Sink(piece));
    }

    private IEnumerator<Wait> Sink(SceneObject piece)
    {
        var end = initialScale - new Vector2(Shrinks);
        yield return piece.ScaleTo(piece.LocalScale * 1.2f, 0.25f).Ease(Ease.InOutSine);
        splashPrefab?.Copy(Step.spwanParent, piece.Position).Destroy(3);
        Bank?.PlaySFX("Splash");
        yield return piece.ScaleTo((piece.LocalScale + end) / 2, 0.125f).Ease(Ease.InQuad);
        piece.Need<SpriteRenderer>().FadeTo(Sunk, 0.5f);
        piece.ScaleTo(end, 2.5f).Ease(Ease.OutSine);
    }
}
