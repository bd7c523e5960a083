using System.Runtime.CompilerServices;
using Xunit;

namespace Tormel.Tests.World;

/// <summary>A table of `tests/Data/` that the game must agree with, row by row and in its order.</summary>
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
        var same = wanted.Zip(found).TakeWhile(rows => rows.First == rows.Second).Count();
        if (same < Math.Max(wanted.Length, found.Length))
            Assert.Fail(
                $"""
                tests/Data/{file} has {wanted.ElementAtOrDefault(same) ?? "no more rows"}
                and the game has {found.ElementAtOrDefault(same) ?? "no more"}
                If the change is wanted, run WRITE_TABLES=1 ./test --filter TableTests once, and read what it changed.
                """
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
