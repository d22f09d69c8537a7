/*
 * Compares each frame whether the player is on foam with the frame before, and changes speed,
 * sound and voice only when that flips.
 */
namespace Velundra.Games.Science.Maze;

/// <summary>On foam the boat runs twice as fast: the longer way can be the quicker one.</summary>
public sealed class FoamRide : Component
{
    private const float Faster = 2;

    public PlayerController player = null!;
    public SoundClip? sound;

    private bool isOnFoam;

    protected override void OnFrame()
    {
        if (Find.First<MazeStageController>() is not { currentState: StageState.Playing or StageState.ExitUnlocked } stage)
        {
            return;
        }
        var was = isOnFoam;
        isOnFoam = stage.layout.IsFoam(player.Position);
        if (isOnFoam == was)
        {
            return;
        }
        // Comes before the doubling, which reads player.speed afterwards; on leaving foam it is
        // the only speed change.
        player.ResetSpeed();
        if (isOnFoam)
        {
            player.SetTemporarySpeed(player.speed * Faster);
            GameSounds.Effects?.PlayOneShot(sound, 0.7f);
            VoiceManager.Instance?.PlayStage3SpecialVoice();
        }
    }
}
