namespace Velundra.Tests;

/// <summary>What a worker, a server or another program does beside the test, however busy the machine is.</summary>
internal static class Eventually
{
    /// <summary>Milliseconds.</summary>
    public const int Longest = 60_000;

    public static void True(Func<bool> isSo, string what = "It") =>
        Assert.True(SpinWait.SpinUntil(isSo, Longest), $"{what} never happened");

    /// <summary>The same for what is looked at on a screen, which takes time from the program that is to show it.</summary>
    public static void Seen(Func<bool> isSo, string complaint)
    {
        for (var end = Environment.TickCount64 + Longest; !isSo(); Thread.Sleep(100))
        {
            Assert.True(Environment.TickCount64 < end, complaint);
        }
    }
}
