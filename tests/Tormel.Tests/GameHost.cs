using System.Text.Json;
using System.Text.Json.Nodes;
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
        ISoundOutput? sound = null,
        Action<Exception>? onError = null
    ) =>
        new(
            new()
            {
                Store = store ?? new MemoryStore(),
                ContentFolder = content ?? Content,
                Sound = sound ?? new SilentSoundOutput(),
                OnError = onError ?? (static error => Console.Error.WriteLine(error)),
            }
        );

    /// <summary>
    /// Numbers that tests name. They play with these, so that nobody who tunes the game has to look after tests.
    /// </summary>
    static readonly JsonObject playedValues = JsonNode
        .Parse(
            File.ReadAllText(
                Path.Combine(System.AppContext.BaseDirectory, "Data/played-values.json")
            )
        )!
        .AsObject();

    static readonly Lazy<TempFolder> played = new(CopyTuning);

    /// <summary>The game's content, with the numbers that tests name.</summary>
    public static string PlayedContent => played.Value.Path;

    /// <summary>The same, in files that a test may change. All are copied: Windows lets only administrators make links.</summary>
    public static TempFolder CopyTuning()
    {
        var folder = new TempFolder();
        foreach (var file in Directory.GetFiles(Content, "*", SearchOption.AllDirectories))
        {
            var copy = folder.File(Path.GetRelativePath(Content, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        foreach (var (file, values) in playedValues)
            folder.Tune(file, tuning =>
            {
                foreach (var (name, value) in values!.AsObject())
                    tuning[name] = value!.DeepClone();
            });
        return folder;
    }

    /// <summary>After the last test. When the process ends it is too late: the test runner leaves it a tenth of a second.</summary>
    public static void DeletePlayedContent()
    {
        if (played.IsValueCreated)
            played.Value.Dispose();
    }

    /// <summary>Changes values in a file of copied tuning, whatever they are in the game's own.</summary>
    public static void Tune(this TempFolder content, string file, Action<JsonNode> change)
    {
        var path = content.File($"tuning/{file}.json");
        var tuning = JsonNode.Parse(
            File.ReadAllText(path),
            documentOptions: new() { CommentHandling = JsonCommentHandling.Skip }
        )!;
        change(tuning);
        File.WriteAllText(path, tuning.ToJsonString());
    }
}
