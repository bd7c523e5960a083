namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>The words of `content/words/`, by their length. Players spell in their own language where it has a list.</summary>
public sealed class LetterBlocksWordData
{
    readonly List<string>[] words;

    /// <summary>As written in a list: words between blanks, and lines that begin with "#" for people.</summary>
    public LetterBlocksWordData(string list)
    {
        var all = list.Split('\n', StringSplitOptions.TrimEntries)
            .Where(static line => !line.StartsWith('#'))
            .SelectMany(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Select(static word => word.ToUpperInvariant())
            .Distinct()
            .ToLookup(static word => word.Length);
        words =
        [
            .. Enumerable
                .Range(0, all.Select(static length => length.Key).DefaultIfEmpty().Max() + 1)
                .Select(length => all[length].ToList()),
        ];
    }

    public static LetterBlocksWordData Load(string language)
    {
        var content = Host.Current.Content;
        return new(
            content.ReadText(
                content.Exists(PathOf(language)) ? PathOf(language) : PathOf(LanguageUtil.English)
            )
        );
    }

    public IReadOnlyList<string> OfLength(int length) =>
        length >= 0 && length < words.Length ? words[length] : [];

    /// <summary>Different ones, the shortest first. There are fewer when the list has no more.</summary>
    public List<string> Draw(IEnumerable<WordConfiguration> wanted, IRandomService random)
    {
        var drawn = new List<string>();
        foreach (var (length, count) in wanted)
        {
            var left = OfLength(length).Except(drawn).ToList();
            if (left.Count < count)
                Log.Error(
                    $"Not Enough words with {length} characters. Please update the word list"
                );
            for (var i = 0; i < count && left.Count > 0; i++)
            {
                var word = random.Element(left);
                left.Remove(word);
                drawn.Add(word);
            }
        }
        return [.. drawn.OrderBy(static word => word.Length)];
    }

    static string PathOf(string language) => $"words/{language}.txt";
}
