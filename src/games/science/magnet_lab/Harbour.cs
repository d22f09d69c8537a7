namespace Velundra.Games.Science.MagnetLab;

/// <summary>The sea at night: wherever the lamp's beam comes to rest, a lost boat is found and sails home. A touch lets it hoot.</summary>
public sealed class Harbour : Component
{
    private const float Finding = 0.62f;

    /// <summary>Turns about the lamp; it is as long as the sea is wide.</summary>
    public SceneObject beam = null!;

    /// <summary>One template for each colour.</summary>
    public List<SceneObject> boats = [];

    /// <summary>Where they are lost, and where they land.</summary>
    public Vector2[] lost = [];
    public Vector2[] berths = [];
    public SoundClip? horn;

    /// <summary>Seconds that so many boats need.</summary>
    public static float Length(int boats) => boats * Finding + 2.4f;

    /// <param name="count">How many find home.</param>
    public IEnumerator<Wait> LeadHome(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var boat = boats[i % boats.Count].Copy(Object, lost[i]);
            boat.Need<SpriteRenderer>().Tint = new Color(0.3f, 0.38f, 0.55f);
            Rock(boat, i);
            var way = lost[i] - beam.Position;
            yield return beam.TurnShortTo(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI, Finding * 0.6f).Ease(Ease.InOutSine);
            boat.Need<SpriteRenderer>().TintTo(new Color(1, 1, 1), 0.2f);
            boat.MoveTo(berths[i], 2.2f).Ease(Ease.InOutSine);
            Sounds.PlayAt(horn, boat.Position, 0.35f, 1.1f + 0.12f * i);
            yield return Wait.Seconds(Finding * 0.4f);
        }
        beam.TurnBy(24, 2).Ease(Ease.InOutSine);
    }

    private void Rock(SceneObject boat, int number) => boat.Add(new Swing { rest = 4, seconds = 2.2f + 0.2f * number });
}
