/*
 * Moves one copied hand round the open cells near the player. Show looks up the grid, clears an
 * earlier hand and starts PointAround, which takes its targets from Places. Hide ends the round,
 * on a move command or once the player has left the spot. RegisterWrongClick reuses the player
 * that Show remembered, so without an earlier successful Show it brings up nothing.
 */
namespace Velundra.Games.Science.Maze;

/// <summary>
/// A hand taps on the roads that lead on from where Zumi stands, one after the other, until he is given a move. After three
/// touches that led nowhere it comes back. The hint hand, which knows the right one, goes before it.
/// </summary>
public sealed class TutorialHandController : Component
{
    private const int MAX_WRONG_CLICKS = 3;

    private static readonly Cell[] Directions = [new(0, 1), new(0, -1), new(-1, 0), new(1, 0)];

    public SceneObject? handTemplate;

    /// <summary>How many free cells a road needs to be worth pointing at.</summary>
    public int tilesAhead = 1;
    public float switchDelay = 1.5f;

    private StagePathGrid? pathGrid;
    private PlayerController? player;
    private SceneObject? spawnedHand;
    private Routine? handRoutine;
    private bool isShowing;
    private int wrongClickCount;

    public void Show(PlayerController? targetPlayer)
    {
        if (targetPlayer is null || handTemplate is null)
        {
            return;
        }
        pathGrid = Find.First<StagePathfinder>()?.grid;
        if (pathGrid is null)
        {
            Log.Error("The pointing hand has no maze to point into");
            return;
        }
        // Has to come before the new state is set, since it clears isShowing and stops the earlier
        // routine.
        Hide();
        (player, isShowing) = (targetPlayer, true);
        handRoutine = Run(PointAround(targetPlayer.Position));
    }

    public void Hide()
    {
        isShowing = false;
        if (spawnedHand.Exists())
        {
            spawnedHand.Destroy();
        }
        // PointAround copies the template only when this is null, so a destroyed hand mustn't stay
        // here.
        spawnedHand = null;
        Stop(handRoutine);
    }

    public void RegisterWrongClick()
    {
        // While the hand shows, touches aren't counted. Otherwise the first two return here and
        // the third goes on.
        if (isShowing || ++wrongClickCount < MAX_WRONG_CLICKS)
        {
            return;
        }
        wrongClickCount = 0;
        Show(player);
    }

    public void ResetWrongClickCounter() => wrongClickCount = 0;

    protected override void OnEnable() => PlayerController.OnAnyMoveCommand += Hide;

    protected override void OnDisable() => PlayerController.OnAnyMoveCommand -= Hide;

    /// <summary>
    /// Only the picture vanishes while the hint hand shows; the round goes on.
    /// </summary>
    protected override void OnFrame() => spawnedHand?.Get<SpriteRenderer>()?.Visible = HandTutorial.Here is not { IsShowing: true };

    private IEnumerator<Wait> PointAround(Vector2 from)
    {
        var places = Places(from);
        if (places.Count == 0)
        {
            isShowing = false;
            yield break;
        }
        // Tested only between waits, so a change of place may go unnoticed for about switchDelay
        // seconds.
        for (var i = 0; player.Exists() && Vector2.Distance(player.Position, from) <= 0.05f; i = (i + 1) % places.Count)
        {
            spawnedHand ??= handTemplate!.Copy(null, places[i]);
            spawnedHand.Position = places[i];
            yield return Wait.Seconds(switchDelay);
        }
        Hide();
    }

    private List<Vector2> Places(Vector2 from)
    {
        var (cell, places) = (pathGrid!.WorldToCell(from), new List<Vector2>());
        foreach (var direction in Directions)
        {
            var last = cell;
            var isFree = true;
            for (var step = 0; step < tilesAhead; step++)
            {
                last += direction;
                // One blocked cell rules out the road: with tilesAhead 2, going up from (3, 3)
                // needs (3, 4) and (3, 5), and the hand points at the latter.
                isFree &= pathGrid.IsWalkable(last);
            }
            if (isFree)
            {
                places.Add(pathGrid.CellToWorld(last) + new Vector2(0.1f, 0));
            }
        }
        return places;
    }
}
