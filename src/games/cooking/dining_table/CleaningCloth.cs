/*
 * Passes each rubbing movement to the round manager, which also names the nearest spot still to
 * do, and plays a sound by distance rubbed.
 */
namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Wipes Zumi wherever the child rubs with it.</summary>
public sealed class CleaningCloth : HandTool
{
    private const float Stroke = 1.6f;

    public Round4ManagerMizGhaza cleaningManager = null!;

    /// <summary>How it leans in the hand.</summary>
    public float grabRotationZ = 8;
    public SoundClip? rubbing;

    private float rubbed;

    protected override Vector2? ToDo => cleaningManager.Nearest(Position)?.Position;

    protected override void OnStart()
    {
        base.OnStart();
        // Here I am!
        Object.PunchTurn(25, 0.5f, 6);
    }

    protected override void PickUp()
    {
        GameSounds.Effects?.PlayOneShot(Content.Sound("effects/pick"));
        Object.TurnShortTo(grabRotationZ, 0.15f);
    }

    protected override void PutDown() => Object.TurnShortTo(0, 0.3f);

    protected override void Work(Vector2 from, Vector2 to)
    {
        cleaningManager.TryCleanAtPosition(from, to);
        // The distance counts whether or not the stroke met a spot.
        rubbed += Vector2.Distance(from, to);
        // Strokes of 0.9 and 0.8 make 1.7, which passes 1.6 and sounds once; the extra 0.1 is
        // dropped.
        if (rubbed > Stroke)
        {
            rubbed = 0;
            GameSounds.Effects?.PlayOneShot(rubbing);
        }
    }
}
