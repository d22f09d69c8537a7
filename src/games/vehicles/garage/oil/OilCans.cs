using Velundra.Games.Vehicles.Common;

namespace Velundra.Games.Vehicles.Garage.Oil;

/// <summary>
/// Cars have a taste, too: this one thinks of a sunflower, an olive or a cob of corn, and three small cans stand before it. From
/// another one it makes faces and bubbles.
/// </summary>
public sealed class OilCans : Offer
{
    /// <summary>In the order of the cans.</summary>
    private static readonly string[] Tastes = ["sunflower", "olive", "corn"];

    /// <summary>What the car thinks of.</summary>
    public SpriteRenderer wish = null!;

    /// <summary>On the large can, once it is known what is in it.</summary>
    public SpriteRenderer label = null!;
    public ParticleSystem bubbles = null!;
    public SceneObject tank = null!;

    private Car car = null!;

    /// <summary>Wait for it with <c>yield return</c>.</summary>
    public IEnumerator<Wait> Choose(Car hungry)
    {
        car = hungry;
        var taste = Deck.Draw("OilChange.tastes", Tastes.Length);
        var bubble = wish.Object.Parent!;
        wish.Picture = Content.Picture($"oil/{Tastes[taste]}");
        bubble.ActiveSelf = true;
        bubble.ScaleTo(1, 0.5f).From(new Vector2(0.05f)).Ease(Ease.OutBack);
        yield return Run(Choose(things[taste], Line($"taste-{Tastes[taste]}")));
        (label.Picture, label.Visible) = (wish.Picture, true);
        label.Object.PunchScale(0.5f, 0.6f, 3);
        car.Do("Happy");
        bubble.ScaleTo(0.05f, 0.3f).Ease(Ease.InBack).Then(() => bubble.ActiveSelf = false);
    }

    protected override void OnStart()
    {
        wish.Object.Parent!.ActiveSelf = false;
        label.Visible = false;
    }

    protected override IEnumerator<Wait> Laugh(Offered wrong)
    {
        var (can, home) = (wrong.Object, wrong.Position);
        yield return can.JumpTo(tank.Position, 1.4f, 0.5f);
        bubbles.Position = tank.Position;
        bubbles.Play();
        Sounds.PlayAt(Content.Sound("oil/belch"), car.Position);
        car.ShowWeakness();
        zumi.SaySoon(Line("odd1"), Line("odd2"));
        yield return Wait.Seconds(1.3f);
        yield return can.JumpTo(home, 1, 0.4f);
    }

    private static SoundClip Line(string name) => Content.Sound($"oil/{name}");
}
