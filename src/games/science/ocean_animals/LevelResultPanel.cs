namespace Velundra.Games.Science.OceanAnimals;

/// <summary>
/// The party in the cave: each friend that joined wakes in its turn, and one hears who it is and what it can do. A tap goes on
/// to the next. Then all swim rings of light round Zumi.
/// </summary>
public sealed class LevelResultPanel : Component
{
    private const float Longest = 12;
    private const float Widest = 2.6f;
    private const float Ring = 3.4f;

    /// <summary>Where the friends wait, around Zumi.</summary>
    public SceneObject[] resultSlots = [];
    public SceneObject animalTemplate = null!;

    /// <summary>Draws what a friend swims.</summary>
    public SceneObject ribbonTemplate = null!;
    public float initialDelay = 0.4f;
    public float delayBetweenUnlocks = 0.3f;
    public SoundClip? gain;

    private readonly List<SeaAnimal> guests = [];
    private bool skipRequested;

    public IEnumerator<Wait> ShowResults(IReadOnlyList<SeaKind> collected)
    {
        for (var i = 0; i < Math.Min(collected.Count, resultSlots.Length); i++)
        {
            var guest = animalTemplate.Copy<SeaAnimal>(resultSlots[i], resultSlots[i].Position);
            guest.Be(collected[i], Widest);
            guest.Sleeps = true;
            guests.Add(guest);
        }
        yield return Wait.Seconds(initialDelay);
        yield return Speech.Silence();
        foreach (var guest in guests)
        {
            guest.IsAwake = true;
            guest.Object.Hop(0.16f);
            GameSounds.Effects?.PlayOneShot(gain);
            Find.First<Caption>()?.Show(Speakers.Words(guest.Kind.Line("collect")), new Color(0.08f, 0.2f, 0.45f));
            foreach (var line in new[] { "collect", "explanation" })
            {
                skipRequested = false;
                GameSounds.Narrator?.Play(guest.Kind.Line(line));
                yield return Wait.Frame;
                yield return Wait.Until(() => skipRequested || Sounds.Said is null, Longest, "the end of a line");
            }
            yield return Wait.Seconds(delayBetweenUnlocks);
        }
    }

    /// <summary>Each swims once round the middle and leaves its light behind.</summary>
    public IEnumerator<Wait> DrawRings(Vector2 middle)
    {
        for (var i = 0; i < guests.Count; i++)
        {
            var (guest, radius, begin) = (guests[i], 1.5f + 0.42f * i, i * MathF.Tau / guests.Count);
            var ribbon = ribbonTemplate.Copy<LineRenderer>();
            ribbon.Colors = [guest.Kind.Light];
            guest.IsLed = true;
            guest.Object.ScaleTo(0.6f, 0.5f);
            var from = guest.Position;
            guest.Change(0, 1, Ring, part =>
            {
                var angle = begin + part * MathF.Tau * 1.08f;
                var on = middle + radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle) * 0.8f);
                guest.Position = part < 0.08f ? Vector2.Lerp(from, on, part / 0.08f) : on;
                guest.Object.LocalAngle = angle * 180 / MathF.PI + 90;
                if (part >= 0.08f)
                {
                    ribbon.Add(on);
                }
            }).Ease(Ease.InOutSine);
        }
        yield return Wait.Seconds(guests.Count == 0 ? 0.5f : Ring + 0.8f);
    }

    protected override void OnFrame() => skipRequested |= Touches.First is { Phase: TouchPhase.Began };
}
