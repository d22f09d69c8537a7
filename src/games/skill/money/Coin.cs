namespace Velundra.Games.Skill.Money;

/// <summary>Coins don't lie with the notes: the pig eats them.</summary>
public sealed class Coin : ReturningItem
{
    protected override void BeTaken(DropPlace place)
    {
        GameSounds.Effects?.PlayOneShot(CorrectSound);
        Object.JumpTo(place.Position + new Vector2(0.7f, 1), 0.8f, 0.35f);
        Object.ScaleTo(0.2f, 0.35f).Then(() => Object.Destroy());
    }
}
