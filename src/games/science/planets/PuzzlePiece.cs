namespace Velundra.Games.Science.Planets;

/// <summary>A piece of the planet that came apart. In the hand it is as large as in its place.</summary>
public sealed class PuzzlePiece : Carried
{
    private Step3PuzzleManager puzzle = null!;
    private float trayScale;
    private float puzzleTargetScale;

    public void Setup(Step3PuzzleManager owner, float inTray, float inPlace) => (puzzle, trayScale, puzzleTargetScale, patience) = (owner, inTray, inPlace, 2);

    protected override void OnStart()
    {
        base.OnStart();
        Object.ScaleTo(trayScale, puzzle.trayScaleDuration).From(Vector2.Zero).Ease(Ease.OutBack);
    }

    protected override void PickUp()
    {
        var size = Object.LocalScale;
        base.PickUp();
        Object.LocalScale = size;
        Object.ScaleTo(puzzleTargetScale, 0.25f).Ease(Ease.OutBack);
    }

    protected override void PutDown()
    {
        var size = Object.LocalScale;
        base.PutDown();
        Object.LocalScale = size;
        Object.ScaleTo(trayScale, 0.35f).Ease(Ease.OutQuad);
    }

    protected override void BeTaken(DropPlace place)
    {
        Object.StopTweens();
        Object.SetParent(place.Object.Parent);
        Object.ScaleTo(1, 0.2f).Ease(Ease.OutBack);
        Object.MoveLocalTo(place.Object.LocalPosition, 0.2f).Ease(Ease.OutBack).Then(() => puzzle.OnPiecePlacedSuccessfully(this));
    }

    protected override void BeRefused(DropPlace place) => puzzle.voices.SayPieceTickles();
}
