namespace Velundra.Games.Cooking.Jelly;

/// <summary>On the chopping board every press gives a new piece, which the child lays into the bowl.</summary>
public sealed partial class JellyGame_IngredientDrag
{
    private const int MostPieces = 100;

    /// <summary>Sunk, a piece looks smaller.</summary>
    private const float Shrinks = 0.1f;

    /// <summary>Sunk into the jelly, a piece lets it shine through.</summary>
    private const float Sunk = 100 / 255f;

    /// <summary>The piece; gumdrops have one for each of their forms.</summary>
    public SceneObject[] slicePrefab = [];

    public SceneObject? splashPrefab;

    private void TakePiece(Vector2 finger)
    {
        if (taskManager.sliceCount >= MostPieces)
        {
            return;
        }
        if (Sounds is { followUpVoice: true, IsSpeaking: false } sounds)
        {
            sounds.PlayClip(voice, 0);
            sounds.followUpVoice = false;
        }
        var form = index == JellyGame_SpawnIngredients.Gumdrop ? Find.First<JellyGame_SliceAngle>()?.GetGumdropIndex() ?? 0 : 0;
        TakePiece(slicePrefab[form], taskManager.spwanParent, taskManager.sliceOrder + 15, finger);
    }

    protected override bool IsOnDish(SceneObject piece) => IsWithin(piece, Find.Tagged("Jelly")!);

    protected override Vector2 FreePlace() => taskManager.FreeSpot();

    protected override void Lay(SceneObject piece)
    {
        Sounds?.PlaySFX("JellyDrop");
        taskManager.PlacePiece(piece, index, initialScale.X - Shrinks);
        Run(Sink(piece));
    }

    private IEnumerator<Wait> Sink(SceneObject piece)
    {
        var end = initialScale - new Vector2(Shrinks);
        yield return piece.ScaleTo(piece.LocalScale * 1.2f, 0.25f).Ease(Ease.InOutSine);
        splashPrefab?.Copy(taskManager.spwanParent, piece.Position).Destroy(3);
        Sounds?.PlaySFX("Splash");
        yield return piece.ScaleTo((piece.LocalScale + end) / 2, 0.125f).Ease(Ease.InQuad);
        piece.Need<SpriteRenderer>().FadeTo(Sunk, 0.5f);
        piece.ScaleTo(end, 2.5f).Ease(Ease.OutSine);
    }
}
