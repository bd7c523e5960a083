/*
 * Gives German a font of its own in a copy of the tuning and recognises the font by the width of a
 * title. The files must be ready before the fixture starts its host, so the public constructor
 * makes the folder first and hands it to the private one.
 */
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui;
using Xunit;

namespace Tormel.Tests.Ui;

public sealed class LanguageFontTests : UiFixture
{
    static readonly string fonts = Path.Combine(System.AppContext.BaseDirectory, "fonts");
    static readonly string own = Path.Combine(fonts, "Hairline-Black.ttf");

    readonly TempFolder folder;

    public LanguageFontTests()
        : this(WithFont("German", "Hairline")) { }

    LanguageFontTests(TempFolder folder)
        : base(folder.Path) => this.folder = folder;

    public override void Dispose()
    {
        // The host goes first, as it was started on this folder. The font lies among the shared
        // fonts beside the tests and would stay there for others if it weren't deleted.
        base.Dispose();
        folder.Dispose();
        File.Delete(own);
    }

    static TempFolder WithFont(string language, string font)
    {
        // A thin face is copied under the new name, so text set in it comes out narrower than in
        // the usual font.
        File.Copy(Path.Combine(fonts, "Roboto-Thin.ttf"), own, overwrite: true);
        var folder = GameHost.CopyTuning();
        folder.Replace(
            "tuning/theme.json",
            "\"FontOverwrites\": []",
            $$"""
            "FontOverwrites": [{"Language": "{{language}}", "Font": "{{font}}"}]
            """
        );
        return folder;
    }

    [Fact]
    public void A_language_can_have_a_font_of_its_own()
    {
        var name = Kit.CardTitle("Mika");
        Host.Interface.AddRoot("test", 0).Put(name);
        var width = name.Size.X;
        // German must be narrower than at the start. French has no entry and must bring back the
        // first width exactly, which the last check confirms.
        foreach (var (language, isOwn) in new[] { ("German", true), ("French", false) })
        {
            LocalizationService.Instance.Language = language;
            Host.Step();
            Assert.Equal(isOwn, name.Size.X < width);
        }
        Assert.Equal(width, name.Size.X);
    }
}
