using System.Text.Json;

namespace Tormel.Engine.Assets;

/// <summary>A mistake in a file of `content/`, said in one sentence that whoever edits the file understands.</summary>
public sealed class ContentException(string file, string reason)
    : Exception($"content/{file}: {reason}")
{
    public string File { get; } = file;
    public string Reason { get; } = reason;

    public static ContentException Of(string file, JsonException error)
    {
        var line = error.LineNumber + 1;
        // The parser's own errors are of a class derived from this one, as they are or wrapped.
        if (error.GetType() != typeof(JsonException) || error.InnerException is JsonException)
            return new(file, $"line {line} can't be read as JSON.");
        return new(
            file,
            error.Path is { Length: > 2 } place
                ? $"\"{place[2..]}\" on line {line} isn't what belongs there."
                // The parser ends its sentence with the names of what it missed.
                : $"it lacks {error.Message.Split(": ")[^1]}"
        );
    }
}
