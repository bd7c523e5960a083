using Tormel.Engine.Assets;

namespace Tormel.LevelMaker;

/// <summary>Replaces a list with one entry a line in a tuning file, and leaves the rest of the file as it was written.</summary>
static class TuningList
{
    public static void Replace(
        Content content,
        string file,
        string name,
        IReadOnlyCollection<string> entries
    )
    {
        // A book without such levels has nothing to say about them.
        if (entries.Count == 0)
            return;
        var path = Path.Combine(content.Folder, "tuning", file + ".json");
        var text = File.ReadAllText(path);
        var start = text.IndexOf($"\"{name}\": [", StringComparison.Ordinal);
        if (start < 0)
            throw new FormatException($"{path} has no list \"{name}\".");
        start = text.IndexOf('[', start);
        File.WriteAllText(
            path,
            $"{text[..start]}[\n    {string.Join(",\n    ", entries)}\n  ]{text[(FindEnd(text, start) + 1)..]}"
        );
    }

    static int FindEnd(string text, int start)
    {
        var depth = 0;
        for (var i = start; ; i++)
        {
            depth += text[i] switch
            {
                '[' => 1,
                ']' => -1,
                _ => 0,
            };
            if (depth == 0)
                return i;
        }
    }
}
