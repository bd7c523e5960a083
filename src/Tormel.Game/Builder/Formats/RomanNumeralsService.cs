/*
 * Writes whole numbers as Roman numerals by taking off the largest worth that still fits.
 */
using System.Text;

namespace Tormel.Game.Builder.Formats;

public static class RomanNumeralsService
{
    /// <summary>
    /// Must stay sorted from large to small, pairs like IV included: without that entry 4 would
    /// become IIII.
    /// </summary>
    static readonly (long Value, string Numeral)[] numerals =
    [
        (1000, "M"),
        (900, "CM"),
        (500, "D"),
        (400, "CD"),
        (100, "C"),
        (90, "XC"),
        (50, "L"),
        (40, "XL"),
        (10, "X"),
        (9, "IX"),
        (5, "V"),
        (4, "IV"),
        (1, "I"),
    ];

    /// <summary>
    /// 1994 gives MCMXCIV; zero and less give an empty text.
    /// </summary>
    public static string ToRoman(long value)
    {
        var text = new StringBuilder();
        foreach (var (worth, numeral) in numerals)
            for (; value >= worth; value -= worth)
                text.Append(numeral);
        return text.ToString();
    }
}
