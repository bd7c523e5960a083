/*
 * Opens an engine host with an empty store in memory, sets its theme, sky and size, and lets the
 * preview fill it; the caller disposes the host.
 */
using Tormel.Engine;
using Tormel.Engine.Assets;
using Tormel.Engine.Storage;
using Tormel.Scenes;

namespace Tormel.Gallery;

/// <summary>A fresh game for one preview.</summary>
static class PreviewHost
{
    public static Content Content { get; } =
        new(Path.Combine(System.AppContext.BaseDirectory, "content"));

    public static Host Open(Preview preview, bool isDark, int width, int height)
    {
        var store = new MemoryStore();
        // Stored before the host is made, so the theme is there from its start.
        if (isDark)
            store.SetString("Corvane.Theme.Id", "DarkSkin");
        var host = new Host(new() { Store = store, ContentFolder = Content.Folder });
        host.Scene.Sky = isDark ? "dark" : "light";
        host.Screen.Resize(width, height);
        preview.Open(host);
        return host;
    }
}
