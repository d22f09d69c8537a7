namespace Velundra.Games.Skill.Keys;

/// <summary>All that was found rides round a pole under a striped roof, each toy on a rod of its own.</summary>
public sealed class MerryGoRound : Component
{
    /// <summary>Seconds of a round.</summary>
    private const float Round = 4.16f;
    private const float RodLength = 5.4f;
    private const int Far = 62;
    private const int Near = 66;
    private static readonly Vector2 Track = new(4.1f, 0.75f);

    /// <summary>Between the roof's edge and the floor under the middle of the track.</summary>
    private const float Roof = 2.2f, Floor = -1.2f;

    /// <summary>Copied for each rider.</summary>
    public SceneObject rod = null!;
    public SoundClip? tune;

    /// <summary>Takes so many seconds to come, and then turns.</summary>
    public IEnumerator<Wait> Turn(IReadOnlyList<SceneObject> riders)
    {
        Object.ActiveSelf = true;
        GameSounds.Effects?.PlayOneShot(tune);
        var rods = riders.Select(_ => rod.Copy(Object)).ToList();
        TurnRods(rods, 0);
        yield return Object.ScaleTo(1, 0.5f).From(new Vector2(1, 0)).Ease(Ease.OutBack);
        var from = riders.Select(rider => (rider.Position, Size: rider.Scale.X)).ToList();
        for (var time = 0f; ; time += Clock.Delta)
        {
            TurnRods(rods, time);
            for (var i = 0; i < riders.Count; i++)
            {
                var seat = Seat(i, riders.Count, time);
                var nearness = -seat.Y / Track.Y;
                var come = Ease.InOutSine.At(Math.Clamp(time * 1.4f - i * 0.06f, 0, 1));
                var bob = 0.16f * MathF.Sin(time * 5 + i * 2);
                riders[i].Position = Vector2.Lerp(from[i].Position, Position + seat + new Vector2(0, bob), come);
                riders[i].LocalScale = new Vector2(from[i].Size + (0.66f + nearness * 0.14f - from[i].Size) * come);
                riders[i].LocalAngle *= 1 - come;
                riders[i].Need<SpriteRenderer>().Order = nearness < 0 ? Far : Near;
            }
            yield return Wait.Frame;
        }
    }

    private static Vector2 Seat(int number, int count, float time)
    {
        var (sin, cos) = MathF.SinCos((time / Round + number / (float)count) * MathF.Tau);
        return new Vector2(cos, -sin) * Track;
    }

    private static void TurnRods(List<SceneObject> rods, float time)
    {
        for (var i = 0; i < rods.Count; i++)
        {
            var seat = Seat(i, rods.Count, time);
            var foot = Floor + seat.Y;
            rods[i].LocalPosition = new Vector2(seat.X, (Roof + foot) / 2);
            rods[i].LocalScale = new Vector2(0.34f, (Roof - foot) / RodLength);
            rods[i].Need<SpriteRenderer>().Order = (seat.Y > 0 ? Far : Near) - 1;
        }
    }
}
