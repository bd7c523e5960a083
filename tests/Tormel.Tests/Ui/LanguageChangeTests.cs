/*
 * Shows labels that get their texts in different ways, switches from English to French and checks
 * that one step of the host renews them all. The texts come from a key, a Source function, a
 * finished sentence, a counted number and a bound value.
 */
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Labels;
using Tormel.Game.Base.Ui.Texts;
using Xunit;

namespace Tormel.Tests.Ui;

public sealed class LanguageChangeTests : UiFixture
{
    [Fact]
    public void Every_label_on_the_screen_changes_its_language_in_the_same_step()
    {
        var title = Kit.Title(Localization.KeySettingsTitle);
        var level = Kit.Title("");
        level.Source = () => Localization.Current.GameMenuLevel("7");
        // This label is given a finished sentence, not a key or a function, and must still follow
        // the language.
        var count = Kit.Title(Localization.Current.LevelCategoriesWon("3"));
        var coins = new CountingLabel(1240, UiLabelStyle.Number);
        // The value is 0 before and after the switch, so the label must renew its text although
        // what it is bound to hasn't changed.
        var price = new BoundLabel<int>(
            static () => 0,
            static price => price > 0 ? $"{price}" : Localization.KeyBuilderStoreFree,
            UiLabelStyle.Small
        );
        Host.Interface.AddRoot("screen", 0).Put(title, level, count, coins, price);
        Host.Step();
        Assert.Equal(("Settings", "1,240", "Free"), (title.Text, coins.Text, price.Text));

        LocalizationService.Instance.Language = "French";
        Host.Step();
        Assert.Equal(("Réglages", "Niveau 7"), (title.Text, level.Text));
        // French puts a no-break space before the colon and between thousands, so an ordinary
        // space would fail here and below.
        Assert.Equal("Niveaux réussis\u00A0: 3", count.Text);
        Assert.Equal(("1\u00A0240", "Gratuit"), (coins.Text, price.Text));
    }
}
