namespace Velundra.Games.Science.Planets;

/// <summary>
/// The telescope: through its lens one sees what the dark hides. It follows a finger; a tap on the sky calls it there, a tap on
/// itself lets it move towards the next glow. The nearer a planet, the louder it hums.
/// </summary>
public sealed class TelescopeController : Component
{
    /// <summary>From here on a planet can be heard.</summary>
    private const float Earshot = 8;

    /// <summary>How far it goes by itself.</summary>
    private const float Step = 3.4f;

    public bool clampToBackground = true;

    /// <summary>How far its middle gets from that of the sky.</summary>
    public Vector2 reach = new(8.3f, 4.2f);

    public SoundClip? drag;

    private readonly Grip grip = new();
    private Step2SearchManager search = null!;
    private AudioSource hum = null!;
    private bool isInteractable;

    public void AnimateIntro(Vector2 startPos, Action onComplete)
    {
        Position = startPos;
        Object.LocalAngle = -15;
        Object.TurnTo(0, 0.65f).Ease(Ease.OutBack);
        Object.ScaleTo(1, 0.65f).From(Vector2.Zero).Ease(Ease.OutBack, 1.4f).Then(() =>
        {
            isInteractable = true;
            hum.Play();
            onComplete();
        });
    }

    public void SetInteractable(bool state)
    {
        isInteractable = state;
        grip.LetGo();
    }

    protected override void OnCreate()
    {
        hum = Need<AudioSource>();
        hum.Volume = 0;
        Object.LocalScale = Vector2.Zero;
    }

    protected override void OnStart() => search = Find.First<Step2SearchManager>()!;

    protected override void OnFrame()
    {
        hum.Volume = isInteractable && search.NearestHidden(Position) is { } planet
            ? 0.9f * MathF.Pow(Math.Max(0, 1 - Vector2.Distance(planet.Position, Position) / Earshot), 1.6f)
            : 0;
        foreach (var touch in Touches.All)
        {
            if (isInteractable && !grip.IsHeld && touch.Phase == TouchPhase.Began && Touches.HeldBy(touch.Id) is null && !Touches.IsOverInterface(touch.Id))
            {
                GlideTo(touch.World);
            }
        }
    }

    protected override void OnPress(Touch touch)
    {
        if (isInteractable && grip.Take(touch, Position))
        {
            Object.StopTweens();
            Object.LocalScale = Vector2.One;
            GameSounds.Effects?.PlayOneShot(drag);
        }
    }

    protected override void OnDrag(Touch touch)
    {
        if (isInteractable && grip.Drag(touch, out var place))
        {
            Position = Clamp(place);
        }
    }

    protected override void OnRelease(Touch touch)
    {
        if (!grip.Release(touch, out var isTap) || !isInteractable)
        {
            return;
        }
        if (isTap && search.NearestHidden(Position) is { } planet)
        {
            var way = planet.Position - Position;
            GlideTo(way.Length() <= Step ? planet.Position : Position + Vector2.Normalize(way) * Step);
        }
        else if (!Object.IsInReach(Position))
        {
            GlideTo(Object.InReach(Position));
        }
        else
        {
            search.CheckTelescopeOverlap();
        }
    }

    protected override void OnDisable() => SetInteractable(false);

    private void GlideTo(Vector2 place)
    {
        if (search.FindsHere())
        {
            // Who taps quickly lets it rest nowhere, but has found somebody all the same.
            return;
        }
        Object.StopTweens();
        Object.LocalScale = Vector2.One;
        GameSounds.Effects?.PlayOneShot(drag, 0.7f);
        Object.MoveTo(Clamp(place), 0.7f).Ease(Ease.InOutSine).Then(() =>
        {
            if (isInteractable && !grip.IsHeld)
            {
                search.CheckTelescopeOverlap();
            }
        });
    }

    private Vector2 Clamp(Vector2 place) => clampToBackground ? Vector2.Clamp(place, -reach, reach) : place;
}
