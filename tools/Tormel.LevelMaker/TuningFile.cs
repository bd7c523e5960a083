/*
 * Replaces the value of one property in a JSON file by cutting the file's bytes at the value's
 * start and end, so that spacing and order around it survive. List and Map format longer values
 * for this; Set puts its json in as it is, so it must be valid JSON.
 */
using System.Text;
using System.Text.Json;
using Tormel.Engine.Assets;

namespace Tormel.LevelMaker;

/// <summary>Changes single values of a tuning file and leaves the rest of it as it was written.</summary>
static class TuningFile
{
    public static void Set(Content content, string file, string name, string json)
    {
        var path = Path.Combine(content.Folder, "tuning", file + ".json");
        var text = File.ReadAllBytes(path);
        var reader = new Utf8JsonReader(text);
        while (reader.Read())
        {
            // Names match at any depth, and the first one in the file is taken.
            if (reader.TokenType != JsonTokenType.PropertyName || !reader.ValueTextEquals(name))
                continue;
            reader.Read();
            var start = (int)reader.TokenStartIndex;
            // Moves to the closing bracket of a list or object and stays put on a plain value, so
            // BytesConsumed is the end of the value in both cases.
            reader.Skip();
            File.WriteAllBytes(
                path,
                [
                    .. text[..start],
                    .. Encoding.UTF8.GetBytes(json),
                    .. text[(int)reader.BytesConsumed..],
                ]
            );
            return;
        }
        throw new FormatException($"{path} has no \"{name}\".");
    }

    /// <summary>A list with some entries a line.</summary>
    public static string List<T>(IEnumerable<T> entries, int perLine = 1, string indent = "  ")
    {
        var lines = entries.Chunk(perLine).Select(line => $"\n{indent}  {string.Join(", ", line)}");
        return $"[{string.Join(',', lines)}\n{indent}]";
    }

    /// <summary>Numbers by level, some a line.</summary>
    public static string Map(
        IEnumerable<(int Level, int Number)> entries,
        int perLine,
        string indent
    )
    {
        var list = List(
            entries.Select(static entry => $"\"{entry.Level}\": {entry.Number}"),
            perLine,
            indent
        );
        // Swaps the list's square brackets for braces and keeps its line breaks.
        return $"{{{list[1..^1]}}}";
    }
}
