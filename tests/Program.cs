namespace Velundra.Tests;

/// <summary>Some tests need a second program to kill or to quarrel with: it is this one, started by them.</summary>
internal static class Program
{
    private static void Main(string[] args)
    {
        if (args is ["write", var place])
        {
            Engine.Files.StoreTests.WriteUntilKilled(place);
        }
        if (args is ["report", var store])
        {
            Analytics.ReportTests.ReportUntilKilled(store);
        }
    }
}
