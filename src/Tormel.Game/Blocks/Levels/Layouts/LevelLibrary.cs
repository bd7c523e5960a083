using System.Globalization;
using Tormel.Game.Blocks.Levels.Solving;

namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>Finds designed levels by their path, as level sets and challenges name them.</summary>
public static class LevelLibrary
{
    const string Ending = ".txt";

    /// <summary>The highest number that follows this beginning of a level's path; null when there is no such level.</summary>
    public static int? LastNumber(string beginning)
    {
        var start = FileOf(beginning)[..^Ending.Length];
        return Host
            .Current.Content.List(
                Path.GetDirectoryName(start)!,
                $"{Path.GetFileName(start)}*{Ending}"
            )
            .Max(file => ToNumber(file[start.Length..^Ending.Length]));

        static int? ToNumber(string text) =>
            int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
                ? number
                : null;
    }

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

    public static string FileOf(string path) => $"levels/{path}{Ending}";
}
