using System.Text.RegularExpressions;
using Tormel.Game.Base.Names;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Texts;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Services.Texts;

/// <summary>Looks through all screens and popups for words that no translator has seen.</summary>
public sealed partial class SpokenTextTests
{
    /// <summary>Sheets of widgets carry samples; developers read English.</summary>
    static readonly string[] samples =
    [
        "kit/",
        "developer/",
        "covers/generic",
        "league/names",
        "popups/fail",
        "popups/more",
        "popups/offer",
        "popups/reward",
        "popups/sample",
        "screens/challenges",
        "screens/league",
        "screens/places",
    ];

    /// <summary>Letters of this size can just be read in a small window.</summary>
    const float Readable = 28;

    [Theory]
    [InlineData("English")]
    [InlineData("French")]
    [InlineData("German")]
    public void No_text_has_to_shrink_until_it_is_hard_to_read(string language)
    {
        var found = new List<string>();
        foreach (var preview in AllPreviews.List)
        {
            if (samples.Any(preview.Name.StartsWith))
                continue;
            using var host = GameHost.Start();
            LocalizationService.Instance.Language = language;
            preview.Open(host);
            host.Run(preview.Seconds);
            host.Interface.ForAll<UiLabel>(label =>
            {
                if (label.FittingSize < Math.Min(label.MaxSize, Readable) - 0.5f)
                    found.Add(
                        $"{preview.Name}: {label.Text} ({label.FittingSize:0} of {label.MaxSize:0})"
                    );
            });
        }
        Assert.Equal("", string.Join("\n", found));
    }

    [Fact]
    public void Every_word_on_the_screen_comes_from_the_text_table()
    {
        var found = new List<string>();
        foreach (var preview in AllPreviews.List)
        {
            if (samples.Any(preview.Name.StartsWith))
                continue;
            using var host = GameHost.Start();
            // In this language each text is its own key.
            LocalizationService.Instance.Language = TextAssets.Keys;
            preview.Open(host);
            host.Run(preview.Seconds);
            string[] keys = [.. Localization.Current.Keys, .. PlayerNames, .. DateNames];
            host.Interface.ForAll<UiLabel>(label =>
            {
                if (!IsKey(label.Text.Replace("Tormel ", ""), keys))
                    found.Add($"{preview.Name}: {label.Text}");
            });
        }
        Assert.Equal("", string.Join("\n", found));
    }

    /// <summary>"x50", "3d 23h" and "00:45h".</summary>
    [GeneratedRegex(@"^(x\d+|\d\d:\d\dh|(\d+[dhms][ \u00A0]?)+)$")]
    private static partial Regex Amount();

    /// <summary>People are called the same in all languages.</summary>
    static IEnumerable<string> PlayerNames =>
        ["Robin", .. NameGenerator.Female, .. NameGenerator.Male, .. NameGenerator.Handles];

    /// <summary>The system knows them in every language.</summary>
    static IEnumerable<string> DateNames =>
        [
            .. LocalizationService.Instance.Dates.MonthNames[..12],
            .. LocalizationService.Instance.Dates.AbbreviatedMonthNames[..12],
            .. LocalizationService.Instance.Dates.AbbreviatedDayNames,
        ];

    /// <summary>Numbers and the game's own name are the same in all languages.</summary>
    static bool IsKey(string text, string[] keys) =>
        text == "Tormel"
        || !text.Any(char.IsLetter)
        || Amount().IsMatch(text)
        || keys.Any(key => text.Contains(key, StringComparison.OrdinalIgnoreCase));
}
