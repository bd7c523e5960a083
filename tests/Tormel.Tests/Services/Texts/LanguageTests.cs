/*
 * Checks which language the game picks and how it writes numbers, places, dates and capitals in
 * it. Each test has a host whose system language is given to Start, and
 * LocalizationService.Instance then speaks for the host started last. The store is shared by the
 * hosts of one test, so a choice made in the first is still there for the second.
 */
using System.Globalization;
using Tormel.Engine;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui;
using Xunit;

namespace Tormel.Tests.Services.Texts;

public sealed class LanguageTests : IDisposable
{
    readonly MemoryStore store = new();
    Host host;

    /// <summary>
    /// Tests that need another language start a second host, which takes this one's place.
    /// </summary>
    public LanguageTests() => host = Start("English");

    public void Dispose() => host.Dispose();

    Host Start(string language) =>
        new(
            new()
            {
                Store = store,
                ContentFolder = GameHost.Content,
                Language = language,
            }
        );

    [Fact]
    public void After_English_comes_French_and_the_start_follows_the_system()
    {
        // The order matters to the cheats, which step through it: English is last, so the next one
        // wraps around to French.
        Assert.Equal(["French", "German", "English"], LanguageUtil.GetImplementedLanguages());
        var service = LocalizationService.Instance;
        Assert.Equal("Play", service.Localization.MainMenuPlayButton);

        new LocalizationCheats().NextLang();
        Assert.Equal("Jouer", service.Localization.MainMenuPlayButton);
        Assert.Equal("French", store.GetString("Corvane.Localization.Language"));

        // The store still holds French from the cheat, yet the system's German decides.
        host = Start("German");
        Assert.Equal("Spielen", LocalizationService.Instance.Localization.MainMenuPlayButton);
    }

    [Fact]
    public void Two_tables_for_looking_through_the_interface_are_made_from_the_base()
    {
        var service = LocalizationService.Instance;
        new LocalizationCheats().KeysLang();
        // In the table of keys each text is its own key.
        Assert.Equal("Settings.Title", service.Localization.SettingsTitle);
        // Each text is written twice, which shows where a longer language would run out of room.
        service.Language = TextAssets.DoubleLength;
        Assert.Equal("Settings Settings", service.Localization.SettingsTitle);
        // Going back from a made table leads to the base, whose texts are English.
        new LocalizationCheats().PreviousLang();
        Assert.Equal("base", service.Language);
    }

    /// <summary>
    /// The cases 11 and 112 catch an ending chosen by the last digit alone, as "11st" would be.
    /// French groups digits with a no-break space.
    /// </summary>
    [Theory]
    [InlineData("English", "1,240", "1st 2nd 3rd 4th 11th 21st 112th")]
    [InlineData("German", "1.240", "1. 2. 3. 4. 11. 21. 112.")]
    [InlineData("French", "1\u00A0240", "1er 2e 3e 4e 11e 21e 112e")]
    public void Numbers_and_places_are_written_as_each_language_does(
        string language,
        string coins,
        string places
    )
    {
        host = Start(language);
        int[] numbers = [1, 2, 3, 4, 11, 21, 112];
        Assert.Equal(coins, Kit.Grouped(1240));
        // The separator has to be in the font too, or a gap would show as a missing letter.
        Assert.True(Fonts.Get(FontWeight.Black, 40).ContainsGlyphs(coins));
        Assert.Equal(places, string.Join(' ', numbers.Select(PlaceText.Of)));
    }

    /// <summary>
    /// Only the first of the month is special in French: "1er" but "21".
    /// </summary>
    [Theory]
    [InlineData("English", "1 July", "21 July")]
    [InlineData("German", "1. Juli", "21. Juli")]
    [InlineData("French", "1er juillet", "21 juillet")]
    public void Days_are_written_as_each_language_does(string language, string first, string later)
    {
        host = Start(language);
        var month = LocalizationService.Instance.Dates.GetMonthName(7);
        string Day(int day) =>
            Localization.Current.CalendarDay(DayText.Of(new(2026, 7, day)), month);
        Assert.Equal((first, later), (Day(1), Day(21)));
    }

    /// <summary>
    /// There is no Turkish table, so the texts fall back to English and the culture has to follow.
    /// Turkish rules would turn the "i" of "Continue" into a dotted capital.
    /// </summary>
    [Theory]
    [InlineData("German", "Januar")]
    [InlineData("Turkish", "January")]
    public void Months_and_capitals_are_those_of_the_texts_that_the_player_reads(
        string language,
        string month
    )
    {
        host = Start(language);
        var service = LocalizationService.Instance;
        Assert.Equal(month, service.Dates.GetMonthName(1));
        Assert.Equal("CONTINUE", "Continue".ToUpper(service.Culture));
    }

    /// <summary>
    /// The region is dropped from "de-AT" but decides the script for "zh-TW". Norwegian and
    /// Croatian go by broader names, and a language outside the list is "Unknown".
    /// </summary>
    [Theory]
    [InlineData("de-AT", "German")]
    [InlineData("nb-NO", "Norwegian")]
    [InlineData("zh-TW", "ChineseTraditional")]
    [InlineData("hr", "SerboCroatian")]
    [InlineData("mt", "Unknown")]
    public void A_system_s_language_is_known_by_its_English_name(string culture, string name) =>
        Assert.Equal(name, LanguageUtil.NameOf(CultureInfo.GetCultureInfo(culture)));
}
