using Velundra.Ui;

namespace Velundra.Spare;

/// <summary>An upright list of cards that always comes to rest with a card in its place.</summary>
public sealed class AdvancedScrollRect : ScrollView
{
    /// <summary>A finger this fast wants the next card, however short its way was.</summary>
    private const float FlickSpeed = 200;

    /// <summary>Flicks go further on telephones and tablets.</summary>
    public float mobileScrollMultiplier = 1.5f;

    public float snapSpeed = 10;
    public bool enableSnap = true;

    /// <summary>Only slower lists are drawn to a card.</summary>
    public float snapVelocityThreshold = 40;

    // The pull grows, or the gliding list would give a jerk.
    private float pull;

    private bool Snaps => enableSnap && Step > 0;

    /// <summary>From card to card, as a share of the list's whole way.</summary>
    private float Step
    {
        get
        {
            var cards = 0;
            for (var i = 0; Content.Exists() && i < Content.Object.Children.Count; i++)
            {
                cards += Content.Object.Children[i].ActiveSelf ? 1 : 0;
            }
            return cards < 2 ? 0 : 1f / (cards - 1);
        }
    }

    public override void OnDragEnded(PointerEvent pointer)
    {
        base.OnDragEnded(pointer);
        if (OperatingSystem.IsAndroid() || OperatingSystem.IsIOS())
        {
            Velocity *= mobileScrollMultiplier;
        }
        Aim(isFlick: Math.Abs(Velocity.Y) > FlickSpeed);
    }

    public override void OnWheelTurned(PointerEvent pointer)
    {
        base.OnWheelTurned(pointer);
        Aim(isFlick: true);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (IsDragged || !Snaps || Velocity.Length() >= snapVelocityThreshold)
        {
            pull = 0;
            return;
        }
        pull = Math.Min(1, pull + Clock.Delta / 0.2f);
        var place = VerticalPosition;
        var goal = Math.Clamp(MathF.Round(place / Step) * Step, 0, 1);
        if (place != goal)
        {
            VerticalPosition = Gliding.Towards(place, goal, snapSpeed * pull);
        }
    }

    /// <summary>Makes the glide a little longer or shorter, so that it ends on a card and never turns back to one.</summary>
    private void Aim(bool isFlick)
    {
        var way = Content.Exists() ? Content.Height - Window.Height : 0;
        if (!Snaps || way <= 0 || Velocity.Length() < snapVelocityThreshold)
        {
            return;
        }
        // The content moves up, the position down.
        var place = VerticalPosition / Step;
        var card = MathF.Round(place - WayAhead.Y / way / Step);
        if (isFlick)
        {
            card = Velocity.Y < 0
                ? Math.Max(card, MathF.Floor(place + 0.01f) + 1)
                : Math.Min(card, MathF.Ceiling(place - 0.01f) - 1);
        }
        WayAhead = WayAhead with { Y = (VerticalPosition - Math.Clamp(card * Step, 0, 1)) * way };
    }
}
