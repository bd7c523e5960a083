using Tormel.Engine;
using Tormel.Engine.Sound;
using Tormel.Engine.Storage;

namespace Tormel.Tests;

/// <summary>A host with the game's own content and an empty store.</summary>
static class GameHost
{
    public static string Content => Path.Combine(System.AppContext.BaseDirectory, "content");

    public static Host Start(
        IStore? store = null,
        string? content = null,
        ISoundOutput? sound = null
    ) =>
        new(
            new()
            {
                Store = store ?? new MemoryStore(),
                ContentFolder = content ?? Content,
                Sound = sound ?? new SilentSoundOutput(),
            }
        );

    /// <summary>The game's content, with tuning values that a test may change.</summary>
    public static TempFolder CopyTuning()
    {
        var folder = new TempFolder();
        foreach (var part in Directory.GetDirectories(Content))
            if (Path.GetFileName(part) != "tuning")
                Directory.CreateSymbolicLink(folder.File(Path.GetFileName(part)), part);
        foreach (
            var file in Directory.GetFiles(
                Path.Combine(Content, "tuning"),
                "*",
                SearchOption.AllDirectories
            )
        )
        {
            var copy = folder.File(Path.GetRelativePath(Content, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        return folder;
    }
}
