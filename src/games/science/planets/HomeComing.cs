namespace Velundra.Games.Science.Planets;

/// <summary>The mended planet rolls along the whole row, from the last ring to the sun, and back to its own. Everybody makes way and sings.</summary>
public sealed class HomeComing : Component
{
    /// <summary>From where it comes, to the right of all.</summary>
    private const float Outside = 11;

    /// <summary>It turns round so far from the sun, and that near to the others they step aside.</summary>
    private const float FromSun = 2.7f, Near = 1.5f;

    private const float RollTime = 3.6f, Turns = 3;

    public Step1OrbitManager orbits = null!;

    public void Begin(PlanetItem hero)
    {
        hero.Object.SetParent(orbits.Object);
        hero.StopRolling();
        hero.Position = new Vector2(Outside, orbits.overviewPos.Y);
    }

    public IEnumerator<Wait> Roll(PlanetItem hero)
    {
        var row = new Queue<PlanetItem>(orbits.Planets.Where(planet => planet != hero).OrderByDescending(planet => planet.Position.X));
        var (from, to) = (hero.Position, new Vector2(orbits.sunTransform.Position.X + FromSun, orbits.overviewPos.Y));
        hero.Show(hero.glad);
        yield return this.Change(0, 1, RollTime, part =>
        {
            hero.Position = Vector2.Lerp(from, to, part);
            hero.Object.Angle = part * Turns * 360;
            if (row.TryPeek(out var next) && next.Position.X > hero.Position.X - Near)
            {
                row.Dequeue().StepAside(hero.Position.Y);
            }
        }).Ease(Ease.Linear);
        hero.Object.SetParent(hero.Slot.Object);
        hero.Object.TurnBy(-360, 0.9f);
        yield return hero.Object.JumpTo(hero.Slot.Position, 1.6f, 0.9f);
        hero.Object.Angle = 0;
        hero.Sing();
        hero.Object.PunchScale(0.2f, 0.5f, 3);
    }
}
