namespace Velundra.Engine;

/// <summary>
/// A game, film or book that is delivered apart from the program: an archive of scenes, pictures, sounds, films and texts,
/// never code. Mounted, its content stands beside the program's own.
/// </summary>
public sealed class Bundle
{
    /// <summary>A server that claims more would keep every later version out.</summary>
    public const int HighestVersion = 1_000_000;

    private static readonly List<Bundle> mounted = [];

    private readonly BundleSource source;

    private Bundle(BundleSource source) => this.source = source;

    public string Name => source.Manifest.Name;

    public int Version => source.Manifest.Version;

    public IReadOnlyList<string> Scenes => source.Manifest.Scenes;

    /// <summary>Opens and checks a bundle. Null, with an error in the log, if it is missing or anything in it is wrong.</summary>
    public static Bundle? Open(string file)
    {
        var (bundle, problem) = Try(file);
        if (problem is not null)
        {
            Log.Error($"The bundle {file} cannot be used: {problem}");
        }
        return bundle;
    }

    /// <summary>Opens and checks a bundle while the game goes on; a large one takes a while.</summary>
    public static BundleOpening OpenInBackground(string file) => new(Task.Run(() => Try(file)));

    /// <summary>What is wrong with a bundle, or null. Made for <see cref="Web.Download"/>; any thread may call it.</summary>
    public static string? Problem(string file)
    {
        var (bundle, problem) = Try(file);
        bundle?.source.Dispose();
        return problem;
    }

    /// <summary>Packs features, given by their folders below the content root such as "games/skill/keys", into one file.</summary>
    public static void Pack(string file, string name, int version, params string[] features)
    {
        var part = file + ".part";
        try
        {
            BundleWriter.Write(part, name, version, features);
            new BundleSource(part).Dispose();
            File.Move(part, file, overwrite: true);
        }
        finally
        {
            File.Delete(part);
        }
    }

    public void Mount()
    {
        Content.Mount(source);
        mounted.Remove(this);
        mounted.Add(this);
    }

    /// <summary>Its names are gone; pictures and sounds that somebody still holds go on working.</summary>
    public void Unmount()
    {
        Content.Unmount(source);
        mounted.Remove(this);
    }

    public static void UnmountAll()
    {
        foreach (var bundle in mounted.ToArray())
        {
            bundle.Unmount();
        }
    }

    private static (Bundle? Bundle, string? Problem) Try(string file)
    {
        try
        {
            var source = new BundleSource(file);
            try
            {
                source.CheckAgainstOwn();
            }
            catch
            {
                source.Dispose();
                throw;
            }
            return (new Bundle(source), null);
        }
        catch (Exception fault)
        {
            // Whatever a server has sent, the game goes on.
            return (null, fault.Message);
        }
    }
}

/// <summary>A bundle being opened on another thread.</summary>
public sealed class BundleOpening : IWaitable
{
    private readonly Task<(Bundle? Bundle, string? Problem)> task;

    internal BundleOpening(Task<(Bundle?, string?)> task) => this.task = task;

    public bool IsDone => task.IsCompleted;

    /// <summary>Null while it is on its way, and where anything is wrong with it.</summary>
    public Bundle? Bundle => IsDone ? task.Result.Bundle : null;

    public string? Problem => IsDone ? task.Result.Problem : null;
}
