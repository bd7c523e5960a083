namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>Which letters stand in a level, from its outermost block to the innermost.</summary>
public static class LetterDeal
{
    const string Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>Blocks at least that no word needs.</summary>
    const int Spare = 3;

    /// <summary>Takes the longest words off until all fit, and strews other letters between the rest.</summary>
    /// <param name="rarest">The others are among so many that the words need least.</param>
    public static string Deal(List<string> words, int blocks, int rarest, IRandomService random)
    {
        var others = Alphabet
            .OrderBy(letter => words.Sum(word => word.Count(other => other == letter)))
            .Take(Math.Clamp(rarest, 1, Alphabet.Length))
            .ToArray();
        while (words.Count > 0 && blocks < words.Sum(static word => word.Length) + Spare)
            words.RemoveAt(words.Count - 1);
        var letters = string.Concat(words);
        var run = blocks / Math.Max(1, blocks - letters.Length);
        var dealt = new char[blocks];
        var next = 0;
        for (var i = 0; i < blocks; i++)
        {
            var isOther = next == letters.Length || i % (run + 1) == run;
            dealt[i] = isOther ? random.Element(others) : letters[next++];
        }
        return new(dealt);
    }
}
