using Tormel.Game.Blocks.Levels.Solving;

namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>Finds designed levels by their path, as level sets and challenges name them.</summary>
public static class LevelLibrary
{
    public static bool Exists(string path) => Host.Current.Content.Exists(FileOf(path));

    /// <summary>The level, or null when there is none of that name.</summary>
    /// <exception cref="ContentException">The file is faulty.</exception>
    public static TormelPrefabLevel? Load(string path) => Load(Host.Current.Content, path);

    public static TormelPrefabLevel? Load(Content content, string path)
    {
        var file = FileOf(path);
        if (!content.Exists(file))
            return null;
        try
        {
            var blocks = LevelText.Read(path, content.ReadText(file));
            return LevelCheck.FindFault(blocks) is { } fault
                ? throw new LevelFormatException(path, fault)
                : new TormelPrefabLevel { Blocks = blocks };
        }
        catch (LevelFormatException mistake)
        {
            throw new ContentException(file, $"{mistake.Fault}.");
        }
    }

    public static string FileOf(string path) => $"levels/{path}.txt";
}
