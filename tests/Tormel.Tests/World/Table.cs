using System.Runtime.CompilerServices;
using Xunit;

namespace Tormel.Tests.World;

/// <summary>
/// A table of `tests/Data/` that the game must agree with. After a wanted change, run these tests once with
/// WRITE_TABLES=1 and read the difference.
/// </summary>
static class Table
{
    public static void Check(string file, string context, IEnumerable<string> rows)
    {
        var found = rows.ToArray();
        if (Environment.GetEnvironmentVariable("WRITE_TABLES") == "1")
            Write(file, context, found);
        Assert.Equal(
            Lines(Path.Combine(System.AppContext.BaseDirectory, "Data", file))
                .Where(row => IsOf(context, row)),
            found
        );
    }

    public static string Row(params IEnumerable<object?> cells) => string.Join('\t', cells);

    static string[] Lines(string path) => File.ReadAllLines(path);

    static bool IsOf(string context, string row) =>
        row.StartsWith(context + "\t", StringComparison.Ordinal);

    static void Write(
        string file,
        string context,
        string[] rows,
        [CallerFilePath] string source = ""
    )
    {
        var path = Path.Combine(Path.GetDirectoryName(source)!, "../../Data", file);
        var lines = Lines(path).ToList();
        var place = lines.FindIndex(row => IsOf(context, row));
        lines.RemoveAll(row => IsOf(context, row));
        lines.InsertRange(place < 0 ? lines.Count : place, rows);
        File.WriteAllLines(path, lines);
    }
}
