namespace Tormel.Tests.World;

/// <summary>Reads a table of `tests/Data/` and compares its rows with those of the game.</summary>
static class Table
{
    public static IEnumerable<string> RowsOf(string file, string context) =>
        File.ReadLines(Path.Combine(System.AppContext.BaseDirectory, "Data", file))
            .Skip(1)
            .Where(row => row.StartsWith(context + "\t", StringComparison.Ordinal));

    public static string Row(params IEnumerable<object?> cells) => string.Join('\t', cells);
}
