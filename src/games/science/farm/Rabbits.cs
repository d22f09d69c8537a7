/*
 * Plays the finale on the finished bridge. Cross starts one coroutine per rabbit, all at once, and
 * each waits its turn inside Go before it hops from plank to plank. Length tells the game how long
 * to let this go on, so a change to the timing in Go must be matched there.
 */
namespace Velundra.Games.Science.Farm;

/// <summary>Rabbits cross the bridge, and the last one eats it up behind itself; in the end it sits on the last plank.</summary>
public sealed class Rabbits : Component
{
    private const int Count = 3;
    private const float Hop = 0.34f;
    private const float Between = 0.6f;

    public SceneObject rabbitTemplate = null!;

    /// <summary>Where they come from, and both banks.</summary>
    public SceneObject start = null!;
    public SceneObject rightBank = null!;
    public SceneObject leftBank = null!;
    public ParticleSystem? crumbs;
    public SoundClip? munch;
    public SoundClip? hop;

    /// <summary>
    /// Four planks give 3 * 0.6 + 6 * 0.34 + 1.6 = 5.44 seconds; the two extra hops are the double
    /// jump to the right bank.
    /// </summary>
    public float Length(int planks) => Count * Between + (planks + 2) * Hop + 1.6f;

    /// <param name="planks">In the order in which they come.</param>
    public void Cross(IReadOnlyList<SceneObject> planks)
    {
        for (var i = 0; i < Count; i++)
        {
            Run(Go(planks, i));
        }
    }

    private IEnumerator<Wait> Go(IReadOnlyList<SceneObject> planks, int number)
    {
        var isLast = number == Count - 1;
        yield return Wait.Seconds(number * Between);
        var rabbit = rabbitTemplate.Copy(Object, start.Position);
        yield return rabbit.JumpTo(rightBank.Position, 0.9f, 2 * Hop, 2);
        for (var i = 0; i < planks.Count; i++)
        {
            Sounds.PlayAt(hop, rabbit.Position, 0.4f, 1.1f + 0.1f * i);
            yield return rabbit.JumpTo(planks[i].Position + new Vector2(0, 0.8f), 0.6f, Hop);
            planks[i].PunchPlace(new Vector2(0, -0.1f), 0.3f, 3);
            // Eats the plank it has just left, never the one it sits on; at the first plank there
            // is none behind.
            if (isLast && i > 0)
            {
                Eat(planks[i - 1]);
            }
        }
        if (!isLast)
        {
            // The first rabbit lands 1.35 further left than the second, which makes room for both;
            // the last has no jump here and stays on its plank.
            yield return rabbit.JumpTo(leftBank.Position - new Vector2(1.35f * (1 - number), 0), 0.8f, Hop);
        }
        rabbit.Hop(0.12f);
    }

    private void Eat(SceneObject plank)
    {
        Sounds.PlayAt(munch, plank.Position);
        if (crumbs is not null)
        {
            crumbs.Object.Position = plank.Position;
            crumbs.Play();
        }
        plank.ScaleTo(0, 0.3f).Ease(Ease.InBack);
    }
}
