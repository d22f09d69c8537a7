using System.Diagnostics;
using System.Globalization;
using Velundra.Engine;
using Xunit;

namespace Velundra.Tests.Engine.Files;

[Collection("engine")]
public sealed class StoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("store").FullName;

    private string Place => Path.Combine(folder, "store.db");

    public void Dispose()
    {
        Store.Close();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Values_keep_their_kind_and_read_as_any_other()
    {
        Store.Open(Place);
        Store.Set("stars", 7);
        Store.Set("score", 0.1f + 0.2f);
        Store.Set("name", "نیلوفر");
        Store.Set("typed", "12.75");
        Store.Set("gone", 1);
        Store.Delete("gone");
        for (var round = 0; round < 2; round++)
        {
            Assert.Equal((7, 7f, "7"), (Store.Int("stars"), Store.Number("stars"), Store.Text("stars")));
            Assert.Equal((0, 0.1f + 0.2f, "0.3"), (Store.Int("score", 5), Store.Number("score"), Store.Text("score")));
            Assert.Equal((5, 5f, "نیلوفر"), (Store.Int("name", 5), Store.Number("name", 5), Store.Text("name")));
            Assert.Equal((12, 12.75f), (Store.Int("typed"), Store.Number("typed")));
            Assert.True(Store.Has("stars") && Store.Has("score") && Store.Has("name"));
            Assert.False(Store.Has("gone"));
            Assert.Equal("none", Store.Text("gone", "none"));
            Store.Open(Place);
        }
        Store.DeleteAll();
        Store.Open(Place);
        Assert.False(Store.Has("stars"));
    }

    [Fact]
    public void A_killed_program_loses_nothing_it_wrote()
    {
        var chance = new Random(5);
        var last = 0;
        // As often as it takes to reach every moment of a write.
        for (var round = 0; round < 8 || last < 4000; round++)
        {
            using var child = Process.Start(new ProcessStartInfo("dotnet", [typeof(StoreTests).Assembly.Location, "write", Place])
            {
                RedirectStandardOutput = true,
            })!;
            string? line = child.StandardOutput.ReadLine();
            Assert.NotNull(line);
            Thread.Sleep(chance.Next(120));
            child.Kill();
            for (; line != null; line = child.StandardOutput.ReadLine())
            {
                if (line.EndsWith('.'))
                {
                    last = int.Parse(line.TrimEnd('.'), CultureInfo.InvariantCulture);
                }
            }
            child.WaitForExit();

            Store.Open(Place);
            Assert.InRange(Store.Int("count"), last, last + 1);
            for (var i = Math.Max(1, last - 50); i <= last; i++)
            {
                Assert.True(Store.Int("slot" + i % 50) >= i, $"write {i} of {last} is lost");
            }
            Store.Close();
        }
    }

    /// <summary>The program that is killed: writes as fast as it can and says after each write that it is done.</summary>
    internal static void WriteUntilKilled(string place)
    {
        Store.Open(place);
        using var told = Console.OpenStandardOutput();
        for (var i = Store.Int("count") + 1; ; i++)
        {
            Store.Set("slot" + i % 50, i);
            Store.Set("count", i);
            told.Write(System.Text.Encoding.ASCII.GetBytes(i + ".\n"));
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5000)]
    public void A_damaged_file_is_set_aside_and_a_new_one_begun(int from)
    {
        Store.Open(Place);
        for (var i = 0; i < 500; i++)
        {
            Store.Set("key" + i, "value " + i);
        }
        Store.Close();
        using (var file = File.OpenWrite(Place))
        {
            file.Position = from;
            file.Write(new byte[6000]);
        }

        Store.Open(Place);
        Assert.False(Store.Has("key1"));
        Store.Set("key1", 1);
        Store.Open(Place);
        Assert.Equal(1, Store.Int("key1"));
        Assert.Single(Directory.GetFiles(folder, "store.db.damaged-*"));
    }

    [Fact]
    public void Without_a_disk_the_values_live_on_in_memory()
    {
        File.WriteAllText(Path.Combine(folder, "file"), "");
        Store.Open(Path.Combine(folder, "file", "store.db"));
        Store.Set("stars", 3);
        Assert.Equal(3, Store.Int("stars"));
    }

    [Fact]
    public void Two_copies_of_the_program_share_the_file()
    {
        using var other = Process.Start(new ProcessStartInfo("dotnet", [typeof(StoreTests).Assembly.Location, "write", Place])
        {
            RedirectStandardOutput = true,
        })!;
        other.StandardOutput.ReadLine();
        Store.Open(Place);
        for (var i = 1; i <= 3000; i++)
        {
            Store.Set("mine", i);
        }
        other.Kill();
        other.WaitForExit();
        Store.Open(Place);
        Assert.Equal(3000, Store.Int("mine"));
        Assert.True(Store.Int("count") > 0);
        Assert.Empty(Directory.GetFiles(folder, "*damaged*"));
    }
}
