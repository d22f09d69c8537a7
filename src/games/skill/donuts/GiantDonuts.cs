namespace Velundra.Games.Skill.Donuts;

/// <summary>
/// Something large comes rolling. Everybody bites at once, and everybody has a white beard; or three of them fall upon each other,
/// and it is a snowman.
/// </summary>
public sealed class GiantDonuts : Component
{
    public const float Length = 7;

    private static readonly float[] Sizes = [0.56f, 0.42f, 0.28f];
    private static readonly float[] Heights = [-3.5f, -1.05f, 0.72f];

    public SpriteRenderer giant = null!;
    public Picture? bitten;

    /// <summary>Eyes, nose and hat of the snowman.</summary>
    public SceneObject? face;
    public ParticleSystem? sugar;
    public SoundClip? rumble;
    public SoundClip? bite;
    public SoundClip? landing;

    public IEnumerator<Wait> BiteAtOnce(IReadOnlyList<Guest> guests)
    {
        var thing = giant.Object;
        thing.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(rumble);
        thing.TurnTo(-720, 1.8f).Ease(Ease.OutQuad);
        yield return thing.MoveXTo(-2.4f, 1.8f).Ease(Ease.OutQuad);
        foreach (var guest in guests)
        {
            guest.Eat(1);
        }
        yield return Wait.Seconds(0.25f);
        giant.Picture = bitten;
        thing.Hop(0.08f);
        GameSounds.Effects?.PlayOneShot(bite);
        sugar?.Play();
        yield return Wait.Seconds(0.3f);
        thing.MoveYTo(-9, 0.8f).Ease(Ease.InBack);
        foreach (var guest in guests)
        {
            guest.GrowBeard();
        }
    }

    public IEnumerator<Wait> BuildSnowman()
    {
        GameSounds.Effects?.PlayOneShot(rumble);
        for (var i = 0; i < Sizes.Length; i++)
        {
            var ball = giant.Object.Copy(null, new Vector2(-2.4f, 9));
            (ball.ActiveSelf, ball.LocalScale, ball.Angle) = (true, new Vector2(Sizes[i]), 30 * i);
            ball.Need<SpriteRenderer>().Order = 30 + i;
            yield return ball.MoveYTo(Heights[i], 0.6f).Ease(Ease.InQuad);
            GameSounds.Effects?.PlayOneShot(landing);
            ball.PunchScale(new Vector2(0.1f, -0.1f), 0.5f, 3);
            sugar?.Emit(16);
        }
        face.Switch(true);
        face?.JumpTo(new Vector2(-2.4f, Heights[^1]), 2, 0.6f);
    }
}
