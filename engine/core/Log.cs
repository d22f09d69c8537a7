namespace Velundra.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>One line for each thing worth knowing. An error in it fails a test.</summary>
public static class Log
{
    private static readonly Lock Gate = new();

    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warn(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>
    /// For whoever has a terminal. Desktops keep it in a file among the family's own: where that disk is full, the app goes on.
    /// </summary>
    public static void Tell(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (IOException)
        {
            // Nobody can be told.
        }
    }

    private static void Write(LogLevel level, string text)
    {
        lock (Gate)
        {
            if (level != LogLevel.Info || Written is null)
            {
                Tell(level == LogLevel.Info ? text : $"{level}: {text}");
            }
            Written?.Invoke(level, text);
        }
    }
}
