/*
 * Checks that texts and colours follow a change of language or theme while they are on the screen.
 * The theme tests draw the interface into a picture in memory and read the pixel in its middle, so
 * what they look at has to cover that point. Each change is followed by one step of the host
 * before the result is read.
 */
using SkiaSharp;
using Tormel.Engine.Interface;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Themes;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Bars;
using Tormel.Game.Base.Ui.Look;
using Xunit;

namespace Tormel.Tests.Ui;

public class LookTests : UiFixture
{
    [Fact]
    public void Another_language_changes_texts_that_have_a_key_and_no_others()
    {
        var root = Host.Interface.AddRoot("test", 100);
        var text = Kit.Copy(Localization.KeyReachabilityTitle);
        var name = Kit.Copy("Mika");
        root.Put(text, name);
        // The English text is kept as a string, because the label itself will have changed by the
        // time of the comparison.
        var english = text.Text;
        LocalizationService.Instance.Language = "French";
        Contexts.app.ReplaceLocalization(LocalizationService.Instance.Localization);
        Host.Step();
        Assert.NotEqual(english, text.Text);
        Assert.Equal("Mika", name.Text);
    }

    [Fact]
    public void Another_theme_changes_all_that_is_shown()
    {
        var root = Host.Interface.AddRoot("test", 100);
        root.Put(Kit.Card(Kit.Gap(300)));
        Assert.Equal(SKColors.White, Middle());
        ThemesService.Instance.Use("DarkSkin");
        Host.Step();
        Assert.Equal(new SKColor(0x34, 0x2B, 0x6B), Middle());
    }

    [Fact]
    public void A_bar_wears_the_theme_of_what_it_stands_on()
    {
        // The bar's tones are looked up in the theme of its ground, and this ground answers with
        // the day theme whatever is in use. The full bar lies in the middle, where the pixel is
        // read.
        var ground = new Day();
        var bar = new Bar(1) { From = Tones.UnderTextStart, To = Tones.UnderTextEnd };
        ground.Put(bar.Sized(600, 100).At(new(0.5f)));
        Host.Interface.AddRoot("test", 100).Put(ground);
        // The colour is taken from the picture, not written down, so the test holds whatever the
        // day theme's tones are.
        var byDay = Middle();
        ThemesService.Instance.Use("DarkSkin");
        Host.Step();
        Assert.Equal(byDay, Middle());
    }

    /// <summary>
    /// Draws at 1280 by 800 and returns the pixel at 640, 400. The result is a plain value, so all
    /// the surfaces can be disposed of on return.
    /// </summary>
    SKColor Middle()
    {
        using var window = SKSurface.Create(new SKImageInfo(1280, 800));
        Host.Interface.Draw(window.Canvas, null);
        using var picture = window.Snapshot();
        using var bitmap = SKBitmap.FromImage(picture);
        return bitmap.GetPixel(640, 400);
    }

    sealed class Day : Element, IGround
    {
        /// <summary>
        /// Fixed to the day theme, so it doesn't follow ThemesService.Use.
        /// </summary>
        public IThemeConfig Theme => ThemesService.Day;

        public Day()
            : base("day") => Fill();
    }
}
