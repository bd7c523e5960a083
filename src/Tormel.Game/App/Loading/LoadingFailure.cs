namespace Tormel.Game.App.Loading;

/// <summary>The step that stopped the start-up. Without an error it began and never ended.</summary>
public sealed record LoadingFailure(string Step, Exception? Error)
{
    /// <summary>One sentence for the player; a mistake in a content file says itself what is wrong.</summary>
    public string Message =>
        Error switch
        {
            ContentException mistake => mistake.Message,
            null => $"The game can't start: \"{Step}\" doesn't come to an end.",
            _ => $"The game can't start: \"{Step}\" failed. {Error.Message}",
        };
}
