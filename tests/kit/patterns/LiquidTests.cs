using Velundra.Kit;

namespace Velundra.Tests.Kit.Patterns;

public class LiquidTests
{
    /// <summary>A jug, two units wide and three high, leans to the left with positive angles; the emptier, the farther it has to.</summary>
    [Theory]
    [InlineData(0, 0.9f, 0)]
    [InlineData(20, 0.4f, 0)]
    [InlineData(50, 0.9f, -1)]
    [InlineData(-50, 0.9f, 1)]
    [InlineData(80, 0.4f, -1)]
    public void What_is_in_a_leaning_jug_runs_over_its_lower_lip(float angle, float level, int side)
    {
        using var play = new Play();
        var jug = new SceneObject("Jug") { Angle = angle }.Add<Liquid>();
        (jug.Form, jug.Level) = ([new Vector2(100, -150), new Vector2(100, 150)], level);

        Assert.Equal(side != 0, jug.IsAtLip);
        if (side != 0)
        {
            Assert.Equal(side, Math.Sign(jug.Lip.X));
        }
    }
}
