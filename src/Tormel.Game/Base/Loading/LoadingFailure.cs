namespace Tormel.Game.Base.Loading;

/// <summary>The step that stopped the start-up. Without an error it began and never ended.</summary>
public sealed record LoadingFailure(string Step, Exception? Error)
{
    /// <summary>What to look at: a file, or a step of the start-up.</summary>
    public string Place =>
        Error switch
        {
            ContentException mistake => $"content/{mistake.File}",
            StoreException => "The saved game",
            _ => $"Start-up step \"{Step}\"",
        };

    public string Reason =>
        Error switch
        {
            ContentException mistake => Capital(mistake.Reason),
            StoreException => Error.Message,
            null => "It never finishes.",
            _ => $"It failed: {Error.Message}",
        };

    public string Message => Error is ContentException ? Error.Message : $"{Place}: {Reason}";

    static string Capital(string sentence) => char.ToUpperInvariant(sentence[0]) + sentence[1..];
}
