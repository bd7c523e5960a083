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
        if (error is ContentException)
            Error(error.Message);
        else
            Error(error.Data["System"] is string system ? $"{system}: {error}" : error.ToString());
    }
}
