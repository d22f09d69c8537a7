namespace Velundra.Games.Skill.Vases;

/// <summary>
/// Fills an empty can by counting: each touch, on the tap or on the can, is a drop and one more, until there are as many as flowers in
/// its vase.
/// </summary>
public sealed class Faucet : Component
{
    private const int Most = 9;

    public ParticleSystem? drops;
    public SoundClip? dripping;

    private SprinklerDragger can = null!;
    private VaseChecker vase = null!;
    private Picture[] digits = [];

    /// <summary>The number on the can is that of the flowers.</summary>
    public bool IsEnough => can.IsAtHome || can.Number == vase.Count;

    /// <param name="over">The can that it fills.</param>
    /// <param name="of">For whose flowers.</param>
    /// <param name="numbers">From 0 on.</param>
    public void Stand(SprinklerDragger over, VaseChecker of, Picture[] numbers)
    {
        (can, vase, digits) = (over, of, numbers);
        can.Mark(0, digits[0]);
        can.Under = this;
        Position = new Vector2(can.Position.X, Position.Y);
        Object.ActiveSelf = true;
    }

    public void Drip()
    {
        if (!can.StandsStill)
        {
            Object.Hop();
            return;
        }
        var number = can.Number % Most + 1;
        can.Mark(number, digits[number]);
        GameSounds.Effects?.PlayOneShot(dripping);
        GameSounds.Narrator.SayNext(Content.Sound($"Audio/Numbers/{number}"));
        drops?.Play();
        Object.Hop(0.08f);
        HandTutorial.Here?.Succeed();
        if (IsEnough)
        {
            vase.Object.Hop(0.05f);
        }
    }

    protected override void OnPress(Touch touch) => Drip();
}
