namespace Velundra.Tests.Engine.Core;

public sealed class LogTests
{
    /// <summary>Many desktops write what programs say into a file in the family's home.</summary>
    [Fact]
    public void A_disk_too_full_for_the_log_ends_nothing()
    {
        var before = Console.Error;
        Console.SetError(new FullDisk());
        try
        {
            Log.Warn("Nobody will read this");
        }
        finally
        {
            Console.SetError(before);
        }
    }

    private sealed class FullDisk : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("No space left on device");
    }
}
