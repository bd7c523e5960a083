using System.Globalization;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Themes;
using Tormel.Game.Features.Modes;

namespace Tormel.Desktop.Options;

/// <summary>All options of the executable: name, value, what it does, how it is read.</summary>
public static class OptionTable
{
    /// <summary>Here all modes are open.</summary>
    const int LevelForModes = 81;

    /// <summary>The saved game notes each level that was won.</summary>
    const int MaxLevel = 10_000;

    static readonly Option[] all =
    [
        new("--data", "DIR", "keeps the saved game in DIR", (o, v) => o.DataFolder = Folder(v)),
        new("--headless", "", "plays without a window, as fast as it can", (o, _) =>
            o.IsHeadless = true
        ),
        new("--bot", "N", "lets the game play itself until N levels are won, then quits", (o, v) =>
            o.BotLevels = Count(v)
        ),
        new("--seconds", "S", "quits after S seconds of play", (o, v) => o.Seconds = Seconds(v)),
        new(
            "--screenshot",
            "FILE",
            "writes the last picture to FILE (PNG) before it quits",
            (o, v) => o.ScreenshotFile = Picture(v)
        ),
        new("--screen", "NAME", "opens that screen or popup first", (o, v) =>
            o.ScreenName = ScreenNames.Find(v)
        ),
        new(
            "--level",
            "N",
            "begins at level N, as if all before it were won; only a saved game of --data keeps that",
            (o, v) => o.Level = Count(v, MaxLevel)
        ),
        new(
            "--mode",
            "NAME",
            $"begins a mode, such as pairs, with --level {LevelForModes} if you name no other",
            (o, v) => o.Mode = Mode(v)
        ),
        new("--size", "WxH", "size of the window, such as 1280x800", (o, v) => o.Size = Size(v)),
        new("--theme", "light|dark", "look of the game", (o, v) => o.Theme = Theme(v)),
        new("--developer", "", "lets F1 open the tools for developers", (o, _) =>
            o.IsDeveloper = true
        ),
        new("--help", "", "shows this list", (o, _) => o.ShowsHelp = true),
    ];

    public static string Usage =>
        "Options:\n"
        + string.Concat(all.Select(o => $"  {o.Name + " " + o.Value, -22} {o.Help}\n"));

    /// <exception cref="FormatException">One line that says what is wrong.</exception>
    public static LaunchOptions Parse(ReadOnlySpan<string> arguments)
    {
        var options = new LaunchOptions();
        for (var i = 0; i < arguments.Length; i++)
        {
            var name = arguments[i];
            var option = Array.Find(all, o => o.Name == name)
                ?? throw new FormatException($"There is no option \"{name}\".");
            var value = "";
            if (option.Value.Length > 0)
                value =
                    ++i < arguments.Length
                    && arguments[i].Trim().Length > 0
                    && !arguments[i].StartsWith("--", StringComparison.Ordinal)
                        ? arguments[i]
                        : throw new FormatException($"{name} needs a value: {option.Value}.");
            try
            {
                option.Apply(options, value);
            }
            catch (FormatException error)
            {
                throw new FormatException($"{name} {value}: {error.Message}");
            }
        }
        if (options is { IsHeadless: true, ScreenshotFile: not null })
            throw new FormatException("--screenshot needs a window: leave out --headless.");
        if (options is { Mode: not null, BotLevels: > 0 })
            throw new FormatException("--mode can't be played by the bot: leave out --bot.");
        if (options.Mode != null)
            options.Level ??= LevelForModes;
        return options;
    }

    static int Count(string text, int max = int.MaxValue) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var count)
        && count > 0
        && count <= max
            ? count
            : throw new FormatException($"a whole number from 1 to {max} is needed.");

    static double Seconds(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds)
        && double.IsFinite(seconds)
        && seconds > 0
            ? seconds
            : throw new FormatException("a number of seconds above 0 is needed.");

    static (int, int) Size(string text) =>
        text.Split('x') is [var width, var height]
        && int.TryParse(width, NumberStyles.None, CultureInfo.InvariantCulture, out var w)
        && int.TryParse(height, NumberStyles.None, CultureInfo.InvariantCulture, out var h)
        && w is >= 200 and <= 8192
        && h is >= 200 and <= 8192
            ? (w, h)
            : throw new FormatException("a size from 200x200 to 8192x8192 is needed.");

    static string Mode(string name) =>
        ModeStarts.All.ContainsKey(name)
            ? name
            : throw new FormatException($"the modes are {string.Join(", ", ModeStarts.All.Keys)}.");

    static string Theme(string text) =>
        text switch
        {
            "light" => ThemesService.DefaultThemeId,
            "dark" => "DarkSkin",
            _ => throw new FormatException("the themes are light and dark."),
        };

    static string Picture(string file)
    {
        if (Directory.Exists(file))
            throw new FormatException("a file is needed, and this is a folder.");
        Folder(Path.GetDirectoryName(Path.GetFullPath(file))!);
        return file;
    }

    static string Folder(string path)
    {
        try
        {
            return Directory.CreateDirectory(path).FullName;
        }
        catch (Exception error) when (DiskError.IsRefusal(error))
        {
            throw new FormatException("this folder can't be made.");
        }
    }

    sealed record Option(
        string Name,
        string Value,
        string Help,
        Action<LaunchOptions, string> Apply
    );
}
