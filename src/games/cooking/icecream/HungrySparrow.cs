namespace Velundra.Games.Cooking.Icecream;

/// <summary>A sparrow on the counter. It eats whatever doesn't belong on the cone, and is rounder each time.</summary>
public sealed class HungrySparrow : Component
{
    private const int Bites = 3;

    /// <summary>It grows with each of the first scoops, sideways most.</summary>
    private const int Filling = 4;
    private static readonly Vector2 Growth = new(1.13f, 1.08f);

    /// <summary>The notes of its friends, as shares of its own voice.</summary>
    private static readonly float[] Notes = [0.75f, 0.84f, 1, 1.12f, 1.5f];

    public ParticleSystem? crumbs;
    public SoundClip? munch;
    public SoundClip? burp;
    public SoundClip? voice;

    private int eaten;

    public IEnumerator<Wait> Eat(SceneObject scoop)
    {
        var (home, size, bird) = (Position, scoop.LocalScale, Need<Animal>());
        yield return Object.JumpTo(scoop.Position + new Vector2(-1.25f, -0.4f), 0.9f, 0.35f);
        bird.Eat();
        for (var bite = 1; bite <= Bites; bite++)
        {
            yield return Wait.Seconds(0.4f);
            GameSounds.Effects?.PlayOneShot(munch);
            crumbs?.Position = scoop.Position;
            crumbs?.Play();
            scoop.ScaleTo(size * (1 - bite / (float)Bites), 0.2f).Ease(Ease.InBack);
        }
        yield return Object.ScaleTo(eaten++ < Filling ? Object.LocalScale * Growth : Object.LocalScale, 0.35f).Ease(Ease.OutBack);
        GameSounds.Effects?.PlayOneShot(burp);
        yield return Wait.Seconds(0.5f);
        yield return Object.JumpTo(home, 0.5f, 0.4f);
    }

    /// <summary>Friends land around a place, and sing one after the other.</summary>
    public IEnumerator<Wait> Sing(Vector2 around)
    {
        var choir = new List<SceneObject>();
        for (var i = 0; i < Notes.Length; i++)
        {
            var (place, side) = (around + new Vector2((i - 2) * 1.75f, i % 2 == 0 ? -2.9f : -2.3f), i < 2 ? -1 : 1);
            var friend = Object.Copy(null, place + new Vector2(side * 9, 5));
            friend.JumpTo(place, 1, 0.7f + 0.1f * i).Ease(Ease.OutQuad);
            friend.LocalScale = new Vector2(1.4f);
            choir.Add(friend);
        }
        yield return Wait.Seconds(1.2f);
        for (var note = 0; note < 2 * Notes.Length; note++)
        {
            var singer = note % Notes.Length;
            choir[singer].Need<Animal>().Cheer();
            Sounds.PlayAt(voice, choir[singer].Position, 0.8f, Notes[singer]);
            yield return Wait.Seconds(0.24f);
        }
        foreach (var friend in choir)
        {
            friend.JumpTo(friend.Position + new Vector2(friend.Position.X < around.X ? -10 : 10, 6), 0.5f, 0.9f).Ease(Ease.InQuad).Then(() => friend.Destroy());
        }
        yield return Wait.Seconds(0.5f);
    }
}
