namespace Velundra.Games.Vehicles.CarStacking;

/// <summary>Night falls over the tower that has won, and all its cars turn on their headlights; then it is day again.</summary>
public sealed class NightTower : Component
{
    private const float Lasts = 7;

    public CarStacking_BlockSpawner tower = null!;

    /// <summary>Lies over the land, behind the tower.</summary>
    public SpriteRenderer night = null!;

    /// <summary>Shines to the right of where it is put.</summary>
    public SceneObject beam = null!;
    public AudioSource voice = null!;
    public SoundClip? line;
    public SoundClip? click;

    public void Fall() => Run(Shine());

    private IEnumerator<Wait> Shine()
    {
        night.Object.ActiveSelf = true;
        night.FadeTo(0.78f, 1.2f).From(0);
        yield return Wait.Seconds(0.9f);
        var beams = new List<SceneObject>();
        foreach (var car in tower.Cars.Where(car => !car.Need<CarStacking_BlockController>().Enabled).OrderBy(car => car.Position.Y).ToList())
        {
            if (!car.Exists())
            {
                continue;
            }
            var made = beam.Copy(car);
            (made.LocalPosition, made.LocalAngle) = (new Vector2(1.75f, -0.3f), 0);
            made.TurnBy(10, 1.1f).From(-5).Ease(Ease.InOutSine).BackAndForth(6);
            beams.Add(made);
            Sounds.PlayAt(click, car.Position, 0.7f, MathF.Pow(2, beams.Count * 2 / 12f));
            yield return Wait.Seconds(0.25f);
        }
        voice.SayWhenQuiet(line, () => tower.gameOver);
        var dawn = Clock.Now + Lasts;
        yield return Wait.Until(() => tower.gameOver || Clock.Now > dawn);
        night.FadeTo(0, 1.2f).Then(() => night.Object.ActiveSelf = false);
        foreach (var one in beams.Where(one => one.Exists()))
        {
            one.Destroy();
        }
    }
}
