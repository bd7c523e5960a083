namespace Tormel.Engine.Assets;

/// <summary>A mistake in a file of `content/`, said in one sentence that whoever edits the file understands.</summary>
public sealed class ContentException(string file, string reason)
    : Exception($"content/{file}: {reason}")
{
    public string File { get; } = file;
}
