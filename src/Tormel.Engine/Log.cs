using Tormel.Engine.Assets;

namespace Tormel.Engine;

public enum LogLevel
{
    Info,
    Warn,
    Error,
}

/// <summary>The game's log. Whoever wants the lines (a file, the console, a test) listens to <see cref="Written"/>.</summary>
public static class Log
{
    const int MostTold = 1000;

    /// <summary>The errors of this run.</summary>
    static readonly HashSet<string> told = [];

    static Log() =>
        Statics.OnReset(static () =>
        {
            lock (told)
                told.Clear();
        });

    /// <summary>May be raised on any thread.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string message) => Written?.Invoke(LogLevel.Info, message);

    public static void Warn(string message) => Written?.Invoke(LogLevel.Warn, message);

    public static void Error(string message) => Written?.Invoke(LogLevel.Error, message);

    /// <summary>
    /// Begins with the system that failed, when the error has passed through a list of systems. A mistake in a content
    /// file is one sentence: where in the code it was noticed helps nobody.
    /// </summary>
    public static void Exception(Exception error)
    {
        var text =
            error is ContentException ? error.Message
            : error.Data["System"] is string system ? $"{system}: {error}"
            : error.ToString();
        if (IsNew(text))
            Error(text);
    }

    /// <summary>What fails in every frame is told once: it would drive everything else out of the file.</summary>
    static bool IsNew(string error)
    {
        lock (told)
        {
            if (told.Count == MostTold)
                told.Clear();
            return told.Add(error);
        }
    }
}
