namespace Velundra.Map;

/// <summary>
/// Shows the picture of the house to go to above the mascot, then carries it to the edge on that side and keeps
/// pointing there. Next to a house that can be seen it fades.
/// </summary>
public sealed class UIScreenPointerGuide : Component, ITaskGuideHandler
{
    private const float Growth = 1.6f;

    /// <summary>Whoever taps again and again still means the house for so long after its picture has faded beside it.</summary>
    private const float StillMeant = 2.5f;

    /// <summary>Room at the screen's edges that belongs to the buttons there, in design pixels.</summary>
    public float[] edges = [150, 320, 150, 120];

    public Element pointerRect = null!;
    public Group canvasGroup = null!;

    /// <summary>The arrow; it turns about the picture.</summary>
    public ImageView pointerImage = null!;
    public ImageView targetIconDisplay = null!;

    /// <summary>What grows and shrinks: the picture with its frame.</summary>
    public SceneObject icon = null!;
    public float minDistanceToHide = 2;
    public float fadeSpeed = 5;
    public float onScreenOffsetPercent = 0.03f;
    public float moveSmooth = 12;
    public float rotateSmooth = 10;
    public float startDelay = 0.3f;
    public float popInDuration = 0.4f;
    public float iconShowDuration = 0.8f;
    public float introDuration = 1;
    public float iconLargeScale = 1.7f;
    public ParticleSystem? pa;
    public SoundClip? SFX;
    public float Volume = 1;
    public float notApproachingThreshold = 8;
    public float progressGraceTime = 1.5f;
    public float progressEpsilon = 0.25f;

    private SceneObject? currentTarget;
    private Routine? introRoutine;
    private bool hasInitialPlacement;
    private double seenAt = float.NegativeInfinity;
    private float notApproachingTimer;

    /// <summary>Every pause is longer than the last, until the child comes nearer again.</summary>
    private float patience = 1;
    private float progressGraceTimer;
    private float bestDistance;

    public void Activate(SceneObject target)
    {
        Deactivate();
        currentTarget = target;
        (bestDistance, progressGraceTimer, patience) = (float.MaxValue, progressGraceTime, 1);
        introRoutine = Run(Introduce(target));
    }

    public void Deactivate()
    {
        Stop(introRoutine);
        introRoutine = null;
        pointerRect.Object.StopTweens();
        icon.StopTweens();
        (currentTarget, hasInitialPlacement, notApproachingTimer) = (null, false, 0);
        canvasGroup.Alpha = 0;
        pointerImage.Alpha = 0;
        icon.LocalScale = Vector2.Zero;
    }

    public void Execute(SceneObject player, SceneObject target, Camera camera)
    {
        if (introRoutine is { IsDone: false } || currentTarget is null)
        {
            return;
        }
        var distance = Vector2.Distance(player.Position, target.Position);
        var (place, angle) = PlaceFor(target);
        var share = hasInitialPlacement ? Clock.Delta : 1000;
        hasInitialPlacement = true;
        pointerRect.AnchoredPosition = Vector2.Lerp(pointerRect.AnchoredPosition, place, Math.Clamp(share * moveSmooth, 0, 1));
        var arrow = pointerImage.Object.Parent!;
        arrow.LocalAngle += MathF.IEEERemainder(angle - arrow.LocalAngle, 360) * Math.Clamp(share * rotateSmooth, 0, 1);
        var goal = distance <= minDistanceToHide ? 0 : 1;
        canvasGroup.Alpha += (goal - canvasGroup.Alpha) * Math.Clamp(Clock.Delta * fadeSpeed, 0, 1);
        TrackProgress(distance);
    }

    /// <summary>Whoever taps the house's picture means the house.</summary>
    public void WalkThere()
    {
        if (currentTarget?.Get<StructureTargetClickHandler>()?.Door is { } door)
        {
            icon.PunchScale(0.2f, 0.4f, 3);
            seenAt = Clock.Now;
            Find.First<Map_PlayerController>()?.WalkTo(door);
        }
    }

    protected override void OnCreate() => Deactivate();

    protected override void OnFrame()
    {
        seenAt = canvasGroup.Alpha > 0.5f ? Clock.Now : seenAt;
        canvasGroup.CatchesTouches = currentTarget is not null && Clock.Now - seenAt < StillMeant;
    }

    private IEnumerator<Wait> Introduce(SceneObject target)
    {
        yield return Wait.Seconds(startDelay);
        targetIconDisplay.Picture = target.Get<StructureTarget>()?.picture;
        pointerRect.AnchoredPosition = new Vector2(0, 245);
        canvasGroup.Alpha = 1;
        AudioManager_Map.Instance?.PlayOneShot(SFX, Volume, 0.95f, 1.05f);
        pa?.Play();
        yield return icon.ScaleTo(iconLargeScale, popInDuration).Ease(Ease.OutBack);
        yield return Wait.Seconds(iconShowDuration);
        var (place, angle) = PlaceFor(target);
        pointerImage.Object.Parent!.LocalAngle = angle;
        pointerImage.FadeTo(1, introDuration * 0.8f).Ease(Ease.OutQuad);
        pointerRect.MoveTo(place, introDuration).Ease(Ease.InOutCubic);
        yield return icon.ScaleTo(1, introDuration).Ease(Ease.InOutCubic);
    }

    /// <summary>In design pixels from the middle of the screen, and the angle of an arrow that points up by itself.</summary>
    private (Vector2 Place, float Angle) PlaceFor(SceneObject target)
    {
        var canvas = pointerRect.Object.Parent!;
        var middle = canvas.Need<Canvas>().Size / 2;
        var way = canvas.ToLocal(target.Position + new Vector2(0, 1));
        var direction = way.LengthSquared() < 0.0001f ? Vector2.UnitY : Vector2.Normalize(way);
        var angle = MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI - 90;
        var (low, high) = (new Vector2(edges[0], edges[3]) - middle, middle - new Vector2(edges[2], edges[1]));
        if (way.X > low.X && way.X < high.X && way.Y > low.Y && way.Y < high.Y)
        {
            return (way - direction * middle.Y * 2 * onScreenOffsetPercent, angle);
        }
        var across = direction.X > 0.001f ? high.X / direction.X : direction.X < -0.001f ? low.X / direction.X : float.MaxValue;
        var up = direction.Y > 0.001f ? high.Y / direction.Y : direction.Y < -0.001f ? low.Y / direction.Y : float.MaxValue;
        return (direction * Math.Min(across, up), angle);
    }

    /// <summary>A child that has lost the way for a while is told again, and sees the picture once more.</summary>
    private void TrackProgress(float distance)
    {
        if (distance <= minDistanceToHide || progressGraceTimer > 0)
        {
            progressGraceTimer -= Clock.Delta;
            (notApproachingTimer, bestDistance) = (0, Math.Min(bestDistance, distance));
        }
        else if (bestDistance - distance >= progressEpsilon)
        {
            (notApproachingTimer, bestDistance, patience) = (0, distance, 1);
        }
        else if ((notApproachingTimer += Clock.Delta) >= notApproachingThreshold * patience)
        {
            notApproachingTimer = 0;
            if (CategorizedGameSuggestionManager.IsOpen)
            {
                return;
            }
            patience *= Growth;
            pointerRect.Object.PunchScale(0.35f, 0.9f, 3);
            if (Sounds.Said is null && VoiceManager_Map.Instance is { IsPlaying: false } voice && currentTarget?.Get<StructureTarget>() is { } house)
            {
                voice.PlayGuidanceVoice(house.LocationId);
            }
        }
    }
}
