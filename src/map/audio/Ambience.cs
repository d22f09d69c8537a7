/*
 * Turns the mascot's place and speed into sound, frame by frame. Three components work side by
 * side without calling each other: one times footsteps by speed and ground, one fades the river by
 * the nearest water tile, one fades a single sounding object by its distance. The last two share a
 * recipe: distance becomes a share from 0 to 1, an S-shaped curve softens it, and the result
 * scales maxVolume. OnStart has to run before OnFrame, since it fills the fields that the frames
 * read.
 */
namespace Velundra.Map;

/// <summary>The mascot's feet on the ground: soft on grass, splashing in water, silent on the road.</summary>
public sealed class PlayerFootstepSFX : Component
{
    public TownBody playerRigidbody = null!;
    public AudioSource audioSource = null!;
    public TileMap landTilemap = null!;
    public TileMap roadTilemap = null!;
    public ParticleSystem? pa;
    public List<SoundClip> landFootstepClips = [];
    public List<SoundClip> waterFootstepClips = [];
    public float minimumMovementSpeed = 0.05f;
    public float referenceMovementSpeed = 3;
    public float minimumStepInterval = 0.2f;
    public float maximumStepInterval = 0.45f;
    public float landFootstepVolume = 1;
    public float waterFootstepVolume = 1;

    private AudioClipShuffler land = null!;
    private AudioClipShuffler water = null!;
    private float stepTimer;
    private Vector2 lastPlace;

    private bool IsInWater => Get<PlayerWaterSubmerge>() is { IsInWater: true };

    /// <summary>
    /// Starting from the present Position keeps the first frame from measuring a leap from the
    /// origin and taking it for speed.
    /// </summary>
    protected override void OnStart() => (land, water, lastPlace) = (new AudioClipShuffler(landFootstepClips), new AudioClipShuffler(waterFootstepClips), Position);

    protected override void OnFrame()
    {
        // Others lead the mascot as well, and its body knows nothing of it.
        var speed = Math.Max(playerRigidbody.Velocity.Length(), Vector2.Distance(lastPlace, Position) / Math.Max(Clock.Delta, 0.0001f));
        // Kept up to date before any early return; otherwise the way covered would pile up over
        // silent frames and look like a burst of speed. The floor under Clock.Delta above prevents
        // a division by zero.
        lastPlace = Position;
        var isMoving = speed > minimumMovementSpeed;
        Splash(isMoving && IsInWater);
        // Water is heard whatever the tiles say. Elsewhere a road tile silences the land tile
        // beneath it, and a cell with neither is silent too.
        var isHeard = IsInWater || (!roadTilemap.Has(roadTilemap.CellAt(Position)) && landTilemap.Has(landTilemap.CellAt(Position)));
        if (!isMoving || !isHeard)
        {
            stepTimer = 0;
            return;
        }
        stepTimer += Clock.Delta;
        var share = Math.Clamp(speed / referenceMovementSpeed, 0, 1);
        // The pause shrinks as the speed grows: at 1.5 of 3 the share is 0.5 and a step is due
        // after 0.45 - 0.25 × 0.5 = 0.325 seconds. From the reference speed upwards it stays at
        // 0.2.
        if (stepTimer < maximumStepInterval + (minimumStepInterval - maximumStepInterval) * share)
        {
            return;
        }
        stepTimer = 0;
        if (IsInWater)
        {
            VoiceManager_Map.Instance?.PlayWaterMovementVoice();
        }
        audioSource.PlayOneShot((IsInWater ? water : land).GetNextClip(), IsInWater ? waterFootstepVolume : landFootstepVolume);
    }

    private void Splash(bool isOn)
    {
        // Acts on a change alone, so running particles are not told to play again in each frame.
        if (pa is not null && pa.IsPlaying != isOn)
        {
            if (isOn)
            {
                pa.Play();
            }
            else
            {
                pa.Stop();
            }
        }
    }
}

/// <summary>The river, heard the louder the nearer the mascot comes to its water.</summary>
public sealed class TilemapProximitySFX : Component
{
    public SceneObject? player;
    public SoundClip? audioClip;
    public float maxVolume = 0.6f;
    public float maxDistance = 8;
    public float fullVolumeDistance = 1;
    public float volumeSmoothSpeed = 2.5f;
    public float stopDelay = 0.5f;
    public float checkInterval = 0.1f;

    /// <summary>None: the one on the same object.</summary>
    public TileMap? waterTilemap;

    private TileMap map = null!;
    private AudioSource audioSource = null!;
    private float checkTimer;
    private float targetVolume;
    private float outsideWaterTimer;

    protected override void OnStart()
    {
        player ??= Find.Tagged("Player");
        map = waterTilemap ?? Need<TileMap>();
        audioSource = Get<AudioSource>() ?? Object.Add<AudioSource>();
        (audioSource.Clip, audioSource.Loop, audioSource.Volume) = (audioClip, true, 0);
    }

    protected override void OnFrame()
    {
        if (player is null || audioClip is null)
        {
            return;
        }
        checkTimer -= Clock.Delta;
        if (checkTimer <= 0)
        {
            checkTimer = Math.Max(checkInterval, 0.01f);
            // Both differences are negative within range, so nearer means more: at distance 6.25
            // the share is -1.75 / -7 = 0.25, the curve makes it 0.156 and the target about 0.09.
            // The two distances must differ, as they form the divisor.
            var share = Math.Clamp((NearestTile() - maxDistance) / (fullVolumeDistance - maxDistance), 0, 1);
            targetVolume = share * share * (3 - 2 * share) * maxVolume;
        }
        var step = volumeSmoothSpeed * Clock.Delta;
        // Moves by at most one step and so cannot overshoot; at 2.5 per second the way from 0 to
        // 0.6 takes 0.24 seconds.
        audioSource.Volume += Math.Clamp(targetVolume - audioSource.Volume, -step, step);
        outsideWaterTimer = targetVolume > 0.001f ? 0 : outsideWaterTimer + Clock.Delta;
        if (targetVolume > 0.001f && !audioSource.IsPlaying)
        {
            audioSource.Play();
        }
        else if (outsideWaterTimer >= stopDelay && audioSource is { Volume: <= 0.001f, IsPlaying: true })
        {
            // Reached when the target has been silent for stopDelay and the fade has run out, so
            // the river is not cut off, nor restarted at each short step over the border.
            audioSource.Stop();
        }
    }

    private float NearestTile()
    {
        var middle = map.CellAt(player!.Position);
        // With cells of 1 by 1 and a maxDistance of 8 this is 10, which makes 21 × 21 = 441 cells
        // to look at; checkInterval keeps that from happening in each frame.
        var reach = (int)MathF.Ceiling(maxDistance / Math.Max(map.CellSize.X, map.CellSize.Y)) + 2;
        var nearest = float.PositiveInfinity;
        for (var x = -reach; x <= reach; x++)
        {
            for (var y = -reach; y <= reach; y++)
            {
                var cell = middle + new Cell(x, y);
                if (map.Has(cell))
                {
                    nearest = Math.Min(nearest, Vector2.Distance(map.CenterOf(cell), player.Position));
                }
            }
        }
        // Without water nearby, infinity becomes maxDistance, which gives a share of exactly 0.
        return Math.Min(nearest, maxDistance);
    }
}

/// <summary>Something in the town that is heard the louder the nearer the mascot comes.</summary>
public sealed class ProximitySFX : Component
{
    public SceneObject? listenerTarget;
    public SoundClip? audioClip;
    public float maxVolume = 1;
    public bool playOnStart = true;
    public bool loop = true;
    public float minDistance = 1.5f;
    public float maxDistance = 8;

    private AudioSource audioSource = null!;

    protected override void OnStart()
    {
        listenerTarget ??= Find.Tagged("Player");
        if (listenerTarget is null)
        {
            Log.Warn($"[ProximitySFX] Player with tag 'Player' was not found on {Object.Name}.");
        }
        audioSource = Get<AudioSource>() ?? Object.Add<AudioSource>();
        (audioSource.Clip, audioSource.Loop, audioSource.Volume) = (audioClip, loop, 0);
    }

    protected override void OnFrame()
    {
        if (listenerTarget is null || audioClip is null)
        {
            return;
        }
        var distance = Vector2.Distance(listenerTarget.Position, Position);
        var share = Math.Clamp((distance - maxDistance) / (minDistance - maxDistance), 0, 1);
        // Set directly, without the river's smoothing: the distance is measured anew in each
        // frame, not in intervals. Halfway, at 4.75, the share is 0.5 and so is the volume.
        audioSource.Volume = share * share * (3 - 2 * share) * maxVolume;
        // Nobody hears it: mixing it would only cost time.
        if (share > 0 && !audioSource.IsPlaying && playOnStart)
        {
            audioSource.Play();
        }
        else if (share <= 0 && audioSource.IsPlaying)
        {
            audioSource.Stop();
        }
    }
}
