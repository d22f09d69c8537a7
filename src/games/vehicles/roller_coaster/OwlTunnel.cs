namespace Velundra.Games.Vehicles.RollerCoaster;

/// <summary>The train has stopped in the dark, and somebody looks at it. A touch shows who.</summary>
public sealed class OwlTunnel : Component
{
    private const float Patience = 20;

    /// <summary>Covers all.</summary>
    public SpriteRenderer dark = null!;

    /// <summary>Pairs of eyes; each has its owner below it, not seen yet.</summary>
    public List<SceneObject> eyes = [];
    public SoundClip? hoot;
    public SoundClip? question;
    public SoundClip? answer;

    private readonly HashSet<SceneObject> found = [];

    /// <summary>Until all have been found, or the child would rather go on.</summary>
    public IEnumerator<Wait> Play()
    {
        var narrator = GameSounds.Narrator;
        dark.Object.ActiveSelf = true;
        yield return dark.FadeTo(0.93f, 0.5f);
        narrator.SayWhenQuiet(question, () => found.Count > 0);
        foreach (var pair in eyes)
        {
            pair.ActiveSelf = true;
            pair.ScaleTo(1, 0.3f).From(new Vector2(1, 0.05f));
            yield return Wait.Seconds(0.15f);
        }
        HandTutorial.Here?.Show(eyes[0], () => question);
        yield return Wait.Until(() => found.Count == eyes.Count, Patience, "all the owls");
        HandTutorial.Here?.PauseTutorial();
        HandTutorial.Here?.gameType = "drag";
        narrator.SayWhenQuiet(answer);
        yield return Wait.Seconds(1.2f);
        foreach (var pair in eyes)
        {
            pair.MoveBy(new Vector2(Chance.Range(-3, 3), 9), 1).Ease(Ease.InQuad).Then(() => pair.Destroy());
        }
        yield return dark.FadeTo(0, 0.8f);
        dark.Object.ActiveSelf = false;
    }

    public void Find1() => Show(0);

    public void Find2() => Show(1);

    public void Find3() => Show(2);

    private void Show(int number)
    {
        var pair = eyes[number];
        if (!found.Add(pair))
        {
            return;
        }
        pair.Children[0].ActiveSelf = true;
        pair.PunchScale(0.3f, 0.5f, 3);
        Sounds.PlayAt(hoot, pair.Position, 1, 0.9f + 0.12f * found.Count);
        if (eyes.Find(other => !found.Contains(other)) is { } next)
        {
            HandTutorial.Here?.GetObject(next, null, () => question);
        }
    }
}
