/*
 * Puts the Store through kills, damage, full disks and second copies of the program, and checks
 * that its values come back. Store is static and keeps them in one file; opening it again reads
 * that file, which shows what was really written. Beside it may stand a .lock, a .new while it is
 * written anew, an .old copy and .damaged- files put aside. Some tests start this assembly as a
 * child that runs WriteUntilKilled or Fill; others break the disk through the static hooks
 * WholeFile.Flush and StoreReading.ReadBlock and must set them back.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Velundra.Tests.Engine.Files;

[Collection("engine")]
public sealed class StoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("store").FullName;

    private string Place => Path.Combine(folder, "store.txt");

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
        // The first round reads what Set left in memory, the second what Open read from the file.
        for (var round = 0; round < 2; round++)
        {
            Assert.Equal((7, 7f, "7"), (Store.Int("stars"), Store.Number("stars"), Store.Text("stars")));
            // The 5 is for a missing value or a text that is no number; 0.3 is a number, so Int
            // cuts it to 0.
            Assert.Equal((0, 0.1f + 0.2f, "0.3"), (Store.Int("score", 5), Store.Number("score"), Store.Text("score")));
            Assert.Equal((5, 5f, "نیلوفر"), (Store.Int("name", 5), Store.Number("name", 5), Store.Text("name")));
            Assert.Equal((12, 12.75f), (Store.Int("typed"), Store.Number("typed")));
            Assert.True(Store.Has("stars") && Store.Has("score") && Store.Has("name"));
            Assert.False(Store.Has("gone"));
            Assert.Equal("none", Store.Text("gone", "none"));
            Store.Open(Place);
        }
        Store.Close();
        using (var file = StoreFile.Open(Place))
        {
            file.Clear();
        }
        Store.Open(Place);
        Assert.False(Store.Has("stars"));
    }

    /// <summary>A family may start an older copy of the program once more.</summary>
    [Theory]
    [InlineData("whole Coins 99999999999")]
    [InlineData("moment Coins 2031-01-01")]
    [InlineData("fraction Coins 1,5")]
    [InlineData("folded")]
    public void What_only_a_later_version_can_read_costs_no_star_and_is_kept_for_it(string said)
    {
        // A line is a checksum of eight hex digits, a number, what is said and a line end. The
        // CRC-32C covers everything from the space after the checksum up to the line end and is
        // written over the eight zeros. So the line is intact and only its meaning is strange:
        // 99999999999, say, is more than an int holds.
        var line = Encoding.UTF8.GetBytes($"00000000 2 {said}\n");
        (~line[8..^1].Aggregate(uint.MaxValue, BitOperations.Crc32C)).TryFormat(line, out _, "x8");
        File.WriteAllBytes(Place, [.. StoreLines.Write(1, "Stars", 7), .. line]);
        Store.Open(Place);
        Assert.Equal((7, 3), (Store.Int("Stars"), Store.Int("Coins", 3)));
        Store.Close();
        Assert.Contains(Directory.GetFiles(folder, "*.damaged-*"), kept => File.ReadAllText(kept).Contains(said));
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
            // Waits for the first line, so the kill comes only after the child has begun to write.
            string? line = child.StandardOutput.ReadLine();
            Assert.NotNull(line);
            Thread.Sleep(chance.Next(120));
            child.Kill();
            // What the child said before it died still waits in the pipe. A line without its full
            // stop was cut off: 41 could be the beginning of 412.
            for (; line != null; line = child.StandardOutput.ReadLine())
            {
                if (line.EndsWith('.'))
                {
                    last = int.Parse(line.TrimEnd('.'), CultureInfo.InvariantCulture);
                }
            }
            child.WaitForExit();

            Store.Open(Place);
            // The child may have stored one more count and died before it could say so.
            Assert.InRange(Store.Int("count"), last, last + 1);
            for (var i = Math.Max(1, last - 50); i <= last; i++)
            {
                // A slot may hold a later write: with last at 120, slot20 is asked for 70 and for
                // 120, and 120 satisfies both.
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
            // The slot goes first, so a count in the file means that its slot is there too.
            Store.Set("slot" + i % 50, i);
            Store.Set("count", i);
            told.Write(System.Text.Encoding.ASCII.GetBytes(i + ".\n"));
        }
    }

    /// <summary>Something else has written into it: no program can hold so much, and the child's stars stand at its beginning.</summary>
    [Fact]
    public void A_store_of_gigabytes_is_put_aside_like_any_damaged_one()
    {
        Store.Open(Place);
        Store.Set("Coins", 7);
        Store.Close();
        using (var file = File.OpenHandle(Place, FileMode.Open, FileAccess.Write))
        {
            // That is 3,221,225,472 bytes, above the 2,147,483,647 an int can count, so the file
            // does not fit into one byte array.
            RandomAccess.SetLength(file, 3L << 30);
        }
        Store.Open(Place);
        Assert.Equal(7, Store.Int("Coins"));
        Store.Set("Coins", 8);
        Store.Close();
        Store.Open(Place);
        Assert.Equal(8, Store.Int("Coins"));
        Assert.Single(Directory.GetFiles(folder, "*.damaged-*"));
        Assert.InRange(new FileInfo(Place).Length, 1, 1000);
    }

    [Fact]
    public void Whichever_part_of_the_file_is_damaged_nothing_older_than_the_last_start_is_lost()
    {
        Store.Open(Place);
        for (var i = 0; i < 60; i++)
        {
            Store.Set("key" + i, "value " + i);
            Store.Set("Coins", i);
        }
        Store.Set("gone", 1);
        // Begins a second session: the .old copy has what came before it, while what follows may
        // stand in the main file alone.
        Store.Open(Place);
        Store.Delete("gone");
        Store.Set("Coins", 60);
        Store.Close();
        var (good, older) = (File.ReadAllBytes(Place), File.ReadAllBytes(Place + ".old"));
        const int Piece = 97;
        for (var from = 0; from < good.Length; from += Piece)
        {
            // Each piece of 97 bytes is wiped, filled with noise from a fixed seed, or cut off
            // with all that follows; at 0 the cut leaves an empty file.
            var (zeros, noise, cut) = (good.ToArray(), good.ToArray(), good[..from]);
            var end = Math.Min(from + Piece, good.Length);
            zeros.AsSpan(from..end).Clear();
            new Random(from).NextBytes(noise.AsSpan(from..end));
            foreach (var damaged in (byte[][])[zeros, noise, cut])
            {
                File.WriteAllBytes(Place, damaged);
                File.WriteAllBytes(Place + ".old", older);
                // The first start mends the file, the second shows that the mended one is whole.
                // Both files are laid out anew for each damage, because a start may change them.
                for (var start = 0; start < 2; start++)
                {
                    Store.Open(Place);
                    // Coins was 59 at the last start and 60 after it, so nothing below 59 may come
                    // back. The key gone is not asked for: its deletion is as new as the 60 and
                    // may be lost too.
                    Assert.InRange(Store.Int("Coins"), 59, 60);
                    Assert.All(Enumerable.Range(0, 60), i => Assert.Equal("value " + i, Store.Text("key" + i)));
                    Store.Close();
                }
            }
        }
    }

    [Fact]
    public void What_was_deleted_stays_away_when_the_file_is_written_anew()
    {
        Store.Open(Place);
        Store.Set("gift", 1);
        Store.Open(Place);
        Store.Delete("gift");
        // The copy may come a while after Open, and it is where a deleted gift could come back
        // from.
        Eventually.True(() => File.Exists(Place + ".old"));
        // So much that is outdated is not worth keeping.
        var page = new string('a', 5000);
        for (var i = 0; i < 300; i++)
        {
            // One key 300 times, with 5000 letters each, makes 1.5 million bytes, of which only
            // the last 5000 or so still count.
            Store.Set("text", page + i);
        }
        Eventually.True(() => new FileInfo(Place).Length < 100_000);
        Store.Open(Place);
        Assert.False(Store.Has("gift"));
        Assert.Empty(Directory.GetFiles(folder, "*damaged*"));
    }

    /// <summary>A bad sector costs what stands in it, and that only as long as no copy has it. The file itself is kept: another day it may be read.</summary>
    [Fact]
    public void A_sector_that_cannot_be_read_costs_nothing_older_than_the_last_start()
    {
        Store.Open(Place);
        for (var i = 0; i < 400; i++)
        {
            Store.Set("key" + i, "value " + i);
        }
        Store.Open(Place);
        Store.Set("late", 1);
        Store.Close();
        var before = File.ReadAllBytes(Place);
        // Fails only the block at 4096, and only in a file as long as the store itself, so a copy
        // of another length can still be read.
        StoreReading.ReadBlock = (file, into, at) => at == 4096 && RandomAccess.GetLength(file) == before.Length
            ? throw new IOException("Input/output error")
            : RandomAccess.Read(file, into, at);
        try
        {
            Store.Open(Place);
            Assert.Equal(1, Store.Int("late"));
            Assert.All(Enumerable.Range(0, 400), i => Assert.Equal("value " + i, Store.Text("key" + i)));
        }
        finally
        {
            StoreReading.ReadBlock = RandomAccess.Read;
        }
        Assert.Equal(before, File.ReadAllBytes(Assert.Single(Directory.GetFiles(folder, "*damaged*"))));
    }

    /// <summary>Linux gives up a page whose writing has failed: the next flush succeeds, and the star isn't there.</summary>
    [Fact]
    public void What_the_disk_refused_once_is_written_again()
    {
        Store.Open(Place);
        Store.Set("stars", 1);
        var refused = 0L;
        WholeFile.Flush = file =>
        {
            // Plays the lost page: the first flush fails after the file was overwritten with
            // zeros, later ones succeed. An empty file would leave refused at 0, and the next
            // flush would be refused too.
            if (refused == 0)
            {
                refused = RandomAccess.GetLength(file);
                RandomAccess.Write(file, new byte[refused], 0);
                throw new IOException("Input/output error");
            }
            RandomAccess.FlushToDisk(file);
        };
        try
        {
            Store.Set("stars", 2);
            Eventually.True(() => refused > 0 && File.ReadAllText(Place).Contains("stars 2"));
        }
        finally
        {
            WholeFile.Flush = RandomAccess.FlushToDisk;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_changes_while_the_file_is_written_anew_is_there_whether_that_succeeds_or_not(bool isDiskFull)
    {
        Store.Open(Place);
        var isAsked = false;
        WholeFile.Flush = file =>
        {
            RandomAccess.FlushToDisk(file);
            // A handle has no name, so the flush of the .new file is known by its length, and the
            // 600,000 bytes make sure that the store has grown large first. isAsked is set before
            // Set and Delete, so a flush that these cause does not come in here again.
            if (!isAsked && File.Exists(Place + ".new") && RandomAccess.GetLength(file) == new FileInfo(Place + ".new").Length && new FileInfo(Place).Length > 600_000)
            {
                isAsked = true;
                Store.Set("stars", 7);
                Store.Delete("gift");
                if (isDiskFull)
                {
                    throw new IOException("No space left on device");
                }
            }
        };
        try
        {
            Store.Set("gift", 1);
            var page = new string('a', 5000);
            for (var i = 0; i < 300; i++)
            {
                Store.Set("text", page + i);
            }
            Eventually.True(() => isAsked);
        }
        finally
        {
            WholeFile.Flush = RandomAccess.FlushToDisk;
        }
        Store.Open(Place);
        // 5003 are the 5000 letters and the three digits of 299, the last round.
        Assert.Equal((7, false, 5003), (Store.Int("stars"), Store.Has("gift"), Store.Text("text").Length));
    }

    /// <summary>A copy put back from a backup, or one that another user has written.</summary>
    [Fact]
    public void A_file_that_nobody_may_write_gives_way_where_its_folder_is_open()
    {
        Store.Open(Place);
        Store.Set("stars", 7);
        Store.Close();
        // Nothing is closed to root.
        using var child = Process.Start(new ProcessStartInfo("bash", ["-c", $"chmod 444 {Place}*; chmod 777 {folder}; as=$([ $(id -u) = 0 ] && echo 'setpriv --reuid=65534 --regid=65534 --clear-groups'); HOME={folder} $as dotnet {typeof(StoreTests).Assembly.Location} fill {Place}"])
        {
            RedirectStandardOutput = true,
        })!;
        // The child runs Fill, as an ordinary user even if the test runs as root. It cannot write
        // into files of mode 444, but in an open folder a file can be replaced whatever its own
        // mode, so the 1000 reaches the disk as well.
        Assert.Equal("1000", child.StandardOutput.ReadToEnd());
        Store.Open(Place);
        Assert.Equal((7, 1000), (Store.Int("stars"), Store.Int("count")));
    }

    /// <summary>As on a read-only disk or while another program has it: a folder stands where the store wants a file.</summary>
    [Fact]
    public void A_store_that_cannot_be_written_is_read_and_written_as_soon_as_it_can_be()
    {
        var warnings = new List<string>();
        void Listen(LogLevel level, string text) => warnings.Add(text);
        Store.Open(Place);
        Store.Set("stars", 3);
        Store.Close();
        File.Delete(Place + ".lock");
        // While a folder has its name the lock file cannot be opened, so the store can be read but
        // not written.
        var obstacle = Directory.CreateDirectory(Place + ".lock");

        Log.Written += Listen;
        Store.Open(Place);
        Assert.Equal(3, Store.Int("stars"));
        for (var stars = 4; stars < 9; stars++)
        {
            Store.Set("stars", stars);
        }
        Log.Written -= Listen;
        Assert.Single(warnings);

        obstacle.Delete();
        // No Set follows: the store itself has to try again once the folder is gone.
        Eventually.True(() => File.ReadAllText(Place).Contains("stars 8"));
    }

    /// <summary>Whoever starts the app twice has lost nothing.</summary>
    [Fact]
    public void A_second_copy_of_the_program_warns_of_nothing_before_it_has_something_to_write()
    {
        var warnings = new List<string>();
        void Listen(LogLevel level, string text) => warnings.Add(text);
        using var first = StoreFile.Open(Place);
        Log.Written += Listen;
        Store.Open(Place);
        Assert.True(Store.IsHeldElsewhere);
        Store.Close();
        Log.Written -= Listen;
        Assert.Empty(warnings);
    }

    [Fact]
    public void On_a_full_disk_the_stars_wait_until_there_is_room()
    {
        // A child may write files of so many bytes and no larger ones.
        using var child = Process.Start(new ProcessStartInfo("bash", ["-c", $"trap '' XFSZ; ulimit -f 4; export DOTNET_EnableWriteXorExecute=0 DOTNET_EnableDiagnostics=0; exec dotnet {typeof(StoreTests).Assembly.Location} fill {Place}"])
        {
            RedirectStandardOutput = true,
        })!;
        // The limit of 4 counts in units of 1024 bytes, and with XFSZ ignored a write beyond it
        // fails instead of ending the child, which still knows 1000 from memory.
        Assert.Equal("1000", child.StandardOutput.ReadToEnd());
        Store.Open(Place);
        // Less than 1000 shows that the room did run out, and 50 or more that what was written
        // before is kept.
        Assert.InRange(Store.Int("count"), 50, 999);
        Assert.Empty(Directory.GetFiles(folder, "*damaged*"));
    }

    /// <summary>Writes more than there is room for, and says what it still knows.</summary>
    internal static void Fill(string place)
    {
        Store.Open(place);
        for (var i = 1; i <= 1000; i++)
        {
            Store.Set("count", i);
        }
        // Written without a line end, as the tests compare the whole output with 1000.
        Console.Write(Store.Text("count"));
        Store.Close();
    }

    [Fact]
    public void Two_copies_of_the_program_share_the_file()
    {
        using var other = Process.Start(new ProcessStartInfo("dotnet", [typeof(StoreTests).Assembly.Location, "write", Place])
        {
            RedirectStandardOutput = true,
        })!;
        // Waits until the other copy writes, so that both are at the file together.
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
