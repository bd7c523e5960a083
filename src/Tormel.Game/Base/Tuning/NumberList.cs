using System.Globalization;

namespace Tormel.Game.Base.Tuning;

/// <summary>Whole numbers that stand in one text of the tuning.</summary>
static class NumberList
{
    /// <summary>All of them, or null if one is none: half a list would mean what nobody has thought of.</summary>
    public static int[]? Read(string[] pieces)
    {
        var numbers = new int[pieces.Length];
        for (var i = 0; i < pieces.Length; i++)
            if (!int.TryParse(pieces[i], CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        return numbers;
    }
}
