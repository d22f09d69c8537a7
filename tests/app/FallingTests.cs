using Velundra.Kit;

namespace Velundra.Tests.App;

/// <summary>Rain, snow, petals and gusts: what comes in at the edge of the picture is to be seen.</summary>
public sealed class FallingTests
{
    /// <summary>So many seconds in the picture are enough for a child; of a shorter life, half.</summary>
    private const float Glance = 0.5f;

    private const int Drops = 80;

    public static TheoryData<string> Names => [.. Workbench.SceneNames()];

    [Theory]
    [MemberData(nameof(Names))]
    public void OfAllThatFallsOrBlowsHalfIsInThePicture(string scene)
    {
        using var play = new Play(scene);
        play.Run(0.2f);
        foreach (var air in Find.All<ParticleSystem>(inactive: true).Where(ComesIn).ToList())
        {
            var seen = CountSeen(air);
            Assert.True(seen >= Drops / 2, $"{air.Object.Name}: {seen} of {Drops}");
        }
    }

    /// <summary>
    /// Whether it begins along a line in the picture or right beside it: what is farther off waits for the view to come there, and
    /// the party after a win comes to the view.
    /// </summary>
    private static bool ComesIn(ParticleSystem air)
    {
        var beyond = Vector2.Abs(air.Object.Position - Camera.Main.Position) - new Vector2(Camera.Main.HalfWidth, Camera.Main.HalfHeight);
        return air.Shape == ParticleShape.Box && Math.Min(air.Box.X, air.Box.Y) < 2 && air.Rate > 0 && air.InWorld && air.Object.GetAbove<WinHandler>() is null && beyond.X < 1.5f && beyond.Y < 1.5f;
    }

    private static int CountSeen(ParticleSystem air)
    {
        (air.Emits, air.Lifetime) = (false, new Vector2((air.Lifetime.X + air.Lifetime.Y) / 2));
        air.Clear();
        air.Emit(Drops);
        // All live equally long, so each keeps its place in the list.
        var frames = new int[Drops];
        List<SKRect> all = [];
        while (air.Count > 0)
        {
            air.Follow(0, Matrix3x2.Identity);
            all.Clear();
            air.AddPieces(all);
            for (var i = 0; i < all.Count; i++)
            {
                frames[i] += IsInView(new Vector2(all[i].MidX, all[i].MidY)) ? 1 : 0;
            }
            air.OnLateFrame();
        }
        return frames.Count(count => count > 60 * Math.Min(Glance, air.LongestLifetime / 2));
    }

    private static bool IsInView(Vector2 place) =>
        Vector2.Abs(place - Camera.Main.Position) is var way && way.X < Camera.Main.HalfWidth && way.Y < Camera.Main.HalfHeight;
}
