using System.Globalization;

namespace Tormel.Game.Builder.Formats;

/// <summary>Amounts and times as the builder writes them: short enough for a small plate.</summary>
public static class ConversionUtils
{
    const int Minute = 60;
    const int Hour = 3600;
    const int Day = 86400;

    static readonly string[] suffixes = ["", "K", "M", "B", "T"];

    /// <summary>1550 is "1.5K": always rounded down, so that nobody counts on coins that aren't there.</summary>
    public static string ToAA(BigInteger value, int maxFractionalDigits = 1)
    {
        var power = 0;
        for (var rest = BigInteger.Abs(value); rest >= 1000; rest /= 1000)
            power++;
        if (value.Sign < 0)
            power = 0;
        var digits = BigInteger.Pow(10, maxFractionalDigits);
        var mantissa = value * digits / BigInteger.Pow(1000, power);
        var number = (decimal)(mantissa / digits) + (decimal)(mantissa % digits) / (decimal)digits;
        return number.ToString(
                "0." + new string('#', maxFractionalDigits),
                LocalizationService.Instance.Numbers
            ) + SuffixOf(power);
    }

    public static string ToAA(double value, int maxFractionalDigits = 1)
    {
        if (value >= 1000)
            return ToAA(new BigInteger(value), maxFractionalDigits);
        var digits = Math.Pow(10, maxFractionalDigits);
        return (Math.Floor(value * digits) / digits).ToString(
            "0." + new string('#', maxFractionalDigits),
            LocalizationService.Instance.Numbers
        );
    }

    /// <summary>Of a chance or a share, without its sign: 0.005 is "0.5".</summary>
    public static string ToPercent(float share) =>
        (share * 100).ToString("0.#", LocalizationService.Instance.Numbers);

    /// <summary>"01:15"; whole hours are left out.</summary>
    public static string ToShortTimer(int seconds) =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{seconds / Minute % 60:D2}:{seconds % 60:D2}"
        );

    /// <summary>"45s", "02m 05s", "01h 02m 05s"; from a day on without seconds.</summary>
    public static string ToLongTimer(int seconds)
    {
        var parts = string.Create(
            CultureInfo.InvariantCulture,
            $"{seconds / Day:D2}d {seconds / Hour % 24:D2}h {seconds / Minute % 60:D2}m {seconds % 60:D2}s"
        );
        return seconds switch
        {
            >= Day => parts[..^3],
            >= Hour => parts[^11..],
            >= Minute => parts[^7..],
            _ => parts[^3..],
        };
    }

    public static string ToSecondsTimer(int seconds) =>
        string.Create(CultureInfo.InvariantCulture, $"{seconds}s");

    /// <summary>Only the parts that aren't zero: "1h 1s", "1d 1m".</summary>
    public static string ToPrettyLongTimer(int seconds)
    {
        List<string> parts = [];
        Add(seconds / Day, 0);
        Add(seconds / Hour % 24, 1);
        Add(seconds / Minute % 60, 2);
        if (seconds < Day)
            Add(seconds % 60, 3);
        return parts.Count > 0 ? string.Join(' ', parts) : "0" + TimeText.Letters[3];

        void Add(int amount, int unit)
        {
            if (amount > 0)
                parts.Add(amount.ToString(CultureInfo.InvariantCulture) + TimeText.Letters[unit]);
        }
    }

    /// <summary>After a thousand million million the alphabet goes on: aa, ab ... az, ba.</summary>
    static string SuffixOf(int power)
    {
        if (power < suffixes.Length)
            return suffixes[power];
        var letter = power - suffixes.Length;
        return $"{(char)('a' + letter / 26)}{(char)('a' + letter % 26)}";
    }
}
