/*
 * Prints one measurement as a line of a table, marked with an exclamation mark when the value lies
 * outside its inclusive bounds.
 */
using System.Globalization;

namespace Tormel.Balance;

/// <summary>Something that was measured, and between which values it should lie.</summary>
sealed record Finding(
    string What,
    double Is,
    double Least,
    double Most,
    string Unit = "",
    string Where = ""
)
{
    public override string ToString() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{(Is >= Least && Is <= Most ? "  " : "! ")}{What, -62}{Is, 7:0.##}{Unit, -2} wanted {Range, -11} {Where}"
        );

    /// <summary>
    /// Bounds of 0 and 0 print as "0", 0 and 40 as "up to 40", 15 and 25 as "15 to 25".
    /// </summary>
    string Range =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{(Least <= 0 ? Most == 0 ? "" : "up to "
                : Most >= int.MaxValue ? "from "
                : $"{Least} to ")}{(Most >= int.MaxValue ? Least : Most)}"
        );
}
