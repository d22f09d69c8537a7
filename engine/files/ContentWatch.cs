/*
 * Gathers changed content paths in a set that the watcher's events fill through Note and a polling
 * caller empties through TakeChanges. Each noted change restarts the wait, so a batch is handed
 * over once 0.15 seconds have passed without another. The gate guards the set and lastChange,
 * where 0 means that nothing waits.
 */
namespace Velundra.Engine;

/// <summary>Collects the files that someone edits, until the editor, or a command that bakes many, has come to rest.</summary>
internal sealed class ContentWatch : IDisposable
{
    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(0.15);

    private readonly string root;
    private readonly FileSystemWatcher watcher;
    private readonly Lock gate = new();
    private HashSet<string> changes = [];
    private long lastChange;

    public ContentWatch(string root)
    {
        this.root = root;
        watcher = new FileSystemWatcher(root) { IncludeSubdirectories = true };
        watcher.Changed += Note;
        watcher.Created += Note;
        watcher.Deleted += Note;
        watcher.Renamed += Note;
        watcher.EnableRaisingEvents = true;
    }

    public IReadOnlyCollection<string>? TakeChanges()
    {
        // Spares the lock on calls when nothing waits.
        if (Volatile.Read(ref lastChange) == 0)
        {
            return null;
        }
        lock (gate)
        {
            if (System.Diagnostics.Stopwatch.GetElapsedTime(lastChange) < Rest)
            {
                return null;
            }
            // A new set replaces the old one, so Note no longer touches what the caller holds.
            lastChange = 0;
            (var taken, changes) = (changes, []);
            return taken;
        }
    }

    public void Dispose() => watcher.Dispose();

    private void Note(object sender, FileSystemEventArgs change)
    {
        var path = Path.GetRelativePath(root, change.FullPath).Replace('\\', '/');
        if (ContentNames.Of(path) is null)
        {
            return;
        }
        lock (gate)
        {
            changes.Add(path);
            lastChange = System.Diagnostics.Stopwatch.GetTimestamp();
        }
    }
}
