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

    private SceneObject? slice;

    private void TakePiece(Vector2 finger)
    {
        if (taskManager.sliceCount >= MostPieces)
        {
            return;
        }
        var angles = Find.First<JellyGame_SliceAngle>();
        if (Sounds is { followUpVoice: true, IsSpeaking: false } sounds)
        {
            sounds.PlayClip(voice, 0);
            sounds.followUpVoice = false;
        }
        var form = index == JellyGame_SpawnIngredients.Gumdrop ? angles?.GetGumdropIndex() ?? 0 : 0;
        slice = slicePrefab[form].Copy(taskManager.spwanParent, Position);
        slice.LocalAngle = angles?.GetRandomClockAngle() ?? 0;
        slice.Need<SpriteRenderer>().Order = taskManager.sliceOrder + 15;
        dragOffset = finger - slice.Position;
        slice.LocalScale = initialScale;
        ScaleTo(slice, dragScale);
        Bounce();
    }

    private void CarryPiece(Vector2 place)
    {
        if (slice.Exists())
        {
            slice.Position = place;
        }
    }

    private void DropPiece(bool isTap)
    {
        if (!slice.Exists())
        {
            return;
        }
        scaling?.Stop();
        if (taskManager.canDrag && isTap)
        {
            Run(FlyIn(slice));
        }
        else if (taskManager.canDrag && IsOnJelly(slice))
        {
            Lay(slice);
        }
        else
        {
            Run(ReturnThenDestroy(slice));
        }
        slice = null;
    }

    /// <summary>With its whole round, not only with its middle.</summary>
    private static bool IsOnJelly(SceneObject piece)
    {
        var jelly = Find.Tagged("Jelly")!;
        return Vector2.Distance(piece.Position, jelly.Position) + piece.Need<CircleCollider>().Radius * piece.Scale.X
            < jelly.Need<CircleCollider>().Radius * jelly.Scale.X;
    }

    private void Lay(SceneObject piece)
    {
        Sounds?.PlaySFX("JellyDrop");
        taskManager.PlacePiece(piece, index, initialScale.X - Shrinks);
        Run(Sink(piece));
    }

    /// <summary>A tap lays it where there is room.</summary>
    private IEnumerator<Wait> FlyIn(SceneObject piece)
    {
        yield return piece.JumpTo(taskManager.FreeSpot(), 1, 0.4f).Ease(Ease.InOutSine);
        if (taskManager.canDrag)
        {
            Lay(piece);
        }
        else
        {
            piece.Destroy();
        }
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

    private IEnumerator<Wait> ReturnThenDestroy(SceneObject piece)
    {
        yield return piece.MoveTo(startPos, 1 / speed).Ease(Ease.InOutSine);
        piece.Destroy();
    }
}
