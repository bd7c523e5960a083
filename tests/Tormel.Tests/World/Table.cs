/*
 * Compares rows with a tab-separated file, or rewrites that file when WRITE_TABLES is 1. Check is
 * the way in for the table tests, which build their rows with Row; the first cell of each row
 * names its context, and one file holds the rows of several.
 */
using System.Runtime.CompilerServices;
using Xunit;

namespace Tormel.Tests.World;

/// <summary>
/// A table of `tests/Data/`: the game must have all of its rows, and in their order. What is new between them needs no row.
/// </summary>
static class Table
{
    public static void Check(string file, string context, IEnumerable<string> rows)
    {
        var found = rows.ToArray();
        if (Environment.GetEnvironmentVariable("WRITE_TABLES") == "1")
        {
            Write(file, context, found);
            return;
        }
        var wanted = Lines(Path.Combine(System.AppContext.BaseDirectory, "Data", file))
            .Where(row => IsOf(context, row))
            .ToArray();
        var next = 0;
        foreach (var row in wanted)
        {
            // The search starts after the last match, which is what enforces the order. With A and
            // C wanted, A, B, C passes; with C, A the search for C starts behind A, fails, and
            // reports that the game has it earlier.
            var place = Array.IndexOf(found, row, next);
            if (place < 0)
                Assert.Fail(
                    $"""
                    tests/Data/{file} has {row}
                    and the game {(found.Contains(row) ? "has it earlier" : "no longer has it")}.
                    If the change is wanted, run WRITE_TABLES=1 ./test --filter TableTests once, and read what it changed.
                    """
                );
            next = place + 1;
        }
    }

    public static string Row(params IEnumerable<object?> cells) => string.Join('\t', cells);

    static string[] Lines(string path) => File.ReadAllLines(path);

    /// <summary>
    /// The tab ends the name, so Game doesn't also take the rows of GameMode.
    /// </summary>
    static bool IsOf(string context, string row) =>
        row.StartsWith(context + "\t", StringComparison.Ordinal);

    /// <summary>
    /// The compiler fills in the path of this source file, so the table among the sources is
    /// written and not the copy that Check reads beside the built tests.
    /// </summary>
    static void Write(
        string file,
        string context,
        string[] rows,
        [CallerFilePath] string source = ""
    )
    {
        var path = Path.Combine(Path.GetDirectoryName(source)!, "../../Data", file);
        var lines = Lines(path).ToList();
        // Found before the old rows go, so the new ones take their place. A context without rows
        // is added at the end.
        var place = lines.FindIndex(row => IsOf(context, row));
        lines.RemoveAll(row => IsOf(context, row));
        lines.InsertRange(place < 0 ? lines.Count : place, rows);
        File.WriteAllLines(path, lines);
    }
}
