namespace Velundra.Tests;

/// <summary>What a worker, a server or another program does beside the test, however busy the machine is.</summary>
internal static class Eventually
{
    private const int Longest = 60_000;

    public static void True(Func<bool> isSo, string what = "It") =>
        Assert.True(SpinWait.SpinUntil(isSo, Longest), $"{what} never happened");
}
