using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Tormel.Tests;

/// <summary>What the game's code and content name, to find what nobody uses any more.</summary>
static partial class SourceWords
{
    static readonly Lazy<HashSet<string>> all = new(static () => Read());

    /// <param name="name">With its dots, or as content says it: <c>Sound.Coin</c>, <c>"GainAudio": "Coin"</c>.</param>
    public static bool Has(string name) => all.Value.Contains(name);

    public static string[] GameFiles { get; } = Files("src/Tormel.Game", "*.cs");

    static string[] Files(string folder, string kind, [CallerFilePath] string source = "") =>
        Directory.GetFiles(
            Path.Combine(Path.GetDirectoryName(source)!, "../..", folder),
            kind,
            SearchOption.AllDirectories
        );

    static HashSet<string> Read()
    {
        string[] files = [.. GameFiles, .. Files("content", "*.json")];
        return
        [
            .. files
                .Where(static file => !file.EndsWith("cues.json", StringComparison.Ordinal))
                .SelectMany(static file => Name().Matches(File.ReadAllText(file)))
                .Select(static found => found.Value),
        ];
    }

    [GeneratedRegex(@"""\w+"": ""\w+""|\w+(\.\w+)*")]
    private static partial Regex Name();
}
