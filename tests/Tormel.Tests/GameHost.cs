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
}
