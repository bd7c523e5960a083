using SkiaSharp;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Themes;
using Tormel.Game.Base.Ui;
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
        using var window = SKSurface.Create(new SKImageInfo(1280, 800));
        var root = Host.Interface.AddRoot("test", 100);
        root.Put(Kit.Card(Kit.Gap(300)));
        Assert.Equal(SKColors.White, Middle());
        ThemesService.Instance.Use("DarkSkin");
        Host.Step();
        Assert.Equal(new SKColor(0x34, 0x2B, 0x6B), Middle());

        SKColor Middle()
        {
            Host.Interface.Draw(window.Canvas, null);
            using var picture = window.Snapshot();
            using var bitmap = SKBitmap.FromImage(picture);
            return bitmap.GetPixel(640, 400);
        }
    }
}
