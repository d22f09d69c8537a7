/*
 * Steps a running Game by whole frames and checks how many particles a ParticleSystem holds, where
 * they fly and what it draws. Xunit makes a new instance for each test, so the constructor and
 * Dispose put a fresh Game around it. Make fills a new system before a frame passes, and Run then
 * moves time on. Game is static, so the shared collection keeps these tests from running beside
 * others of that collection.
 */
namespace Velundra.Tests.Engine.Effects;

[Collection("engine")]
public sealed class ParticleSystemTests : IDisposable
{
    public ParticleSystemTests() => Game.Begin(new GameSetup());

    public void Dispose() => Game.End();

    [Fact]
    public void ABurstLivesForItsDurationAndLongestLife()
    {
        var burst = Make(system =>
        {
            system.Bursts = [new(0, 10), new(0.5f, 10)];
            system.Duration = 0.6f;
            system.Lifetime = new(0.9f, 1);
        });
        Run(0.1f);
        Assert.Equal(10, burst.Count);

        // At 0.6 seconds both bursts are out and the first ten, which live at least 0.9, are still
        // there; the duration is over, so it is alive without playing.
        Run(0.5f);
        Assert.Equal(20, burst.Count);
        Assert.False(burst.IsPlaying);
        Assert.True(burst.IsAlive);

        // Ends at 0.6 + 1 = 1.6 seconds in all, when even the burst from 0.5 has outlived its
        // longest life.
        Run(burst.Duration + burst.LongestLifetime - 0.6f);
        Assert.False(burst.IsAlive);
    }

    [Fact]
    public void StopAndClearReachTheSystemsBelow()
    {
        var water = Make(Pour);
        var drops = Make(Pour);
        drops.Object.SetParent(water.Object);
        Run(3);
        Assert.InRange(water.Count, 45, 55); // 50 a second, each living for one

        water.Stop();
        // Half a second without new ones leaves about 25 of 50. That the child's number falls too
        // shows that Stop reached it.
        Run(0.5f);
        Assert.InRange(drops.Count, 20, 30);
        Assert.True(water.IsAlive);

        water.Clear();
        Assert.Equal(0, drops.Count);
        Assert.False(water.IsAlive);
    }

    [Fact]
    public void ATrailStaysWhereItWasDrawnAndMakesNoGarbage()
    {
        var trail = Make(Pour);
        trail.Speed = default;
        trail.Size = new(1);
        Run(2);
        using var surface = SKSurface.Create(new SKImageInfo(192, 108));
        Game.Draw(surface.Canvas, 192, 108);

        // Five units are 54 pixels here, so the old place is at 96 and the new one at 150; at 40
        // nothing was ever drawn.
        trail.Object.Position = new Vector2(5, 0);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 30; i++)
        {
            trail.OnLateFrame();
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        trail.Emits = false;
        Game.Draw(surface.Canvas, 192, 108);
        using var picture = surface.Snapshot();
        using var pixels = SKBitmap.FromImage(picture);
        Assert.True(IsRed(96, 54), "Nothing is left where the object was");
        Assert.True(IsRed(96 + 54, 54), "There is nothing where it is");
        Assert.False(IsRed(40, 54));

        // Where many lie over each other, the last bit is a matter of rounding.
        bool IsRed(int x, int y) => pixels.GetPixel(x, y) is { Red: > 250, Green: < 5, Blue: < 5 };
    }

    [Theory]
    [InlineData(ParticleShape.Box, "0 -2", 0, "0 -1")]
    [InlineData(ParticleShape.Box, "1 0", 0, "1 0")]
    [InlineData(ParticleShape.Box, "0 1", 180, "0 -1")]
    [InlineData(ParticleShape.Box, "1 0", 90, "0 1")]
    [InlineData(ParticleShape.Cone, "0 1", 0, "0 1")]
    [InlineData(ParticleShape.Cone, "-1 0", 0, "-1 0")]
    public void AllFlyWhereTheirBoxOrConePointsAndTurnWithItsObject(ParticleShape shape, string towards, float turned, string goes)
    {
        var blown = Make(system =>
        {
            system.Shape = shape;
            system.Spread = 1;
            system.Towards = Way(towards);
            system.Angle = new(0, 360);
            system.Speed = new(10);
            system.Object.Angle = turned;
        });
        blown.Emit(20);
        // Speed 10 for 0.9 seconds makes the 9 units checked below, and the one unit of leeway
        // takes up the Spread. Towards gives only the direction: 0 -2 flies no farther than 0 -1.
        Run(0.9f);
        blown.Follow(0, Matrix3x2.Identity);
        List<SKRect> all = [];
        blown.AddPieces(all);
        Assert.Equal(20, all.Count);
        Assert.All(all, one => Assert.InRange(Vector2.Distance(Way(goes) * 9, new Vector2(one.MidX, one.MidY)), 0, 1));

        static Vector2 Way(string text) => new(float.Parse(text.Split(' ')[0]), float.Parse(text.Split(' ')[1]));
    }

    private static void Pour(ParticleSystem system)
    {
        system.Rate = 50;
        system.Loop = true;
        system.Colors = [new(1, 0, 0)];
        system.AlphaOverLife = [1];
    }

    private static ParticleSystem Make(Action<ParticleSystem> fill)
    {
        var system = new SceneObject("Effect").Add<ParticleSystem>();
        fill(system);
        return system;
    }

    private static void Run(float seconds)
    {
        // Sixty frames make a second. The 0.01 takes up rounding: a product a hair above 54 would
        // otherwise run a 55th frame.
        for (var frame = 0; frame < seconds * 60 - 0.01f; frame++)
        {
            Game.Frame();
        }
    }
}
