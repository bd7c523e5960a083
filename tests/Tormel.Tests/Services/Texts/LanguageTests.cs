using System.Globalization;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game.Services.Texts;
using Xunit;

namespace Tormel.Tests.Services.Texts;

public sealed class LanguageTests : IDisposable
{
    readonly MemoryStore store = new();
    Host host;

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
        Assert.Equal(["French", "German", "English"], LanguageUtil.GetImplementedLanguages());
        var service = LocalizationService.Instance;
        Assert.Equal("Play", service.Localization.MainMenuPlayButton);

        new LocalizationCheats().NextLang();
        Assert.Equal("Jouer", service.Localization.MainMenuPlayButton);
        Assert.Equal("French", store.GetString("Corvane.Localization.Language"));

        host = Start("German");
        Assert.Equal("Spielen", LocalizationService.Instance.Localization.MainMenuPlayButton);
    }

    [Fact]
    public void Two_tables_for_looking_through_the_interface_are_made_from_the_base()
    {
        var service = LocalizationService.Instance;
        new LocalizationCheats().KeysLang();
        Assert.Equal("Settings.Title", service.Localization.SettingsTitle);
        service.Language = TextAssets.DoubleLength;
        Assert.Equal("Settings Settings", service.Localization.SettingsTitle);
        new LocalizationCheats().PreviousLang();
        Assert.Equal("base", service.Language);
    }

    [Theory]
    [InlineData("de-AT", "German")]
    [InlineData("nb-NO", "Norwegian")]
    [InlineData("zh-TW", "ChineseTraditional")]
    [InlineData("hr", "SerboCroatian")]
    [InlineData("mt", "Unknown")]
    public void A_system_s_language_is_known_by_its_English_name(string culture, string name) =>
        Assert.Equal(name, LanguageUtil.NameOf(CultureInfo.GetCultureInfo(culture)));
}
