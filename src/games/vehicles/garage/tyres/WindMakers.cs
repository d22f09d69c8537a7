namespace Velundra.Games.Vehicles.Garage.Tyres;

/// <summary>Three things that make wind. Only one of them fills a tyre: the trumpet lets the car dance, the fan cools it.</summary>
public sealed class WindMakers : Offer
{
    public TIreChangeGameManager manager = null!;

    /// <summary>That of a pump; the others follow it.</summary>
    public ParticleSystem wind = null!;
    public SoundClip? trumpet;
    public SoundClip? fan;

    /// <summary>Wait for it with <c>yield return</c>.</summary>
    public IEnumerator<Wait> Choose() => Choose(things[0], TIreChangeGameManager.Line("wind"));

    protected override IEnumerator<Wait> Laugh(Offered wrong)
    {
        var isTrumpet = wrong == things[1];
        var (thing, home) = (wrong.Object, wrong.Position);
        yield return thing.JumpTo(manager.tires[1].Position + new Vector2(1.6f, 0.5f), 1, 0.5f);
        wind.Position = thing.Position;
        wind.Play();
        Sounds.PlayAt(isTrumpet ? trumpet : fan, thing.Position);
        zumi.SaySoon(TIreChangeGameManager.Line(isTrumpet ? "trumpet" : "fan"));
        for (var swing = 0; swing < 4; swing++)
        {
            thing.PunchTurn(16, 0.35f, 2);
            manager.Jolt(isTrumpet ? 0.35f : 0.1f, swing % 2 == 0 ? 5 : -5);
            yield return Wait.Seconds(0.35f);
        }
        yield return thing.JumpTo(home, 1, 0.4f);
    }
}
