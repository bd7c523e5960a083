/*
 * Shows the engine's basic widgets on bare interface roots, without a UiStage or any game state.
 * Texts stacks labels that each try another way of sizing or breaking, and Icons lays out a
 * picture and a name for each SVG file in the content folder.
 */
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Maths;

namespace Tormel.Scenes.Previews;

static class WidgetSheets
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [new("widgets/texts", Texts), new("widgets/icons", Icons)];

    static void Icons(Host host)
    {
        var root = host.Interface.AddRoot("sheet", 0, RootArea.Window);
        // The panel is added before the grid so that it lies behind it; drawn later, its Clear
        // would wipe out the icons.
        var sheet = new Panel(root);
        sheet.Fill();
        var grid = new Grid(16, root) { Spacing = 20, RowSpacing = 20 };
        foreach (var file in host.Content.List("icons", "*.svg"))
        {
            // Cuts off folder and extension: "icons/drill.svg" becomes "drill", the name by which
            // Picture finds the icon.
            var name = file["icons/".Length..^".svg".Length];
            var cell = new Column(grid) { Spacing = 8 };
            _ = new Picture(name, cell) { SizeDelta = new(110, 110), Color = Color.Hex(0x6C4CF1) };
            _ = new Label(name, cell) { MaxSize = 26, Color = Color.Hex(0x665F8F) };
        }
    }

    sealed class Panel(InterfaceRoot root) : Element("paper", root)
    {
        /// <summary>
        /// Clear paints the whole clip area, not just the panel's own rectangle.
        /// </summary>
        protected override void Draw(SkiaSharp.SKCanvas canvas) =>
            canvas.Clear(new(0xFF, 0xFF, 0xFF));
    }

    static void Texts(Host host)
    {
        var root = host.Interface.AddRoot("sheet", 0);
        var column = new Column(root) { Spacing = 24 };
        _ = new Label("Brilliant!", column) { MaxSize = 124, Weight = FontWeight.Black };
        _ = new Label("Level 24 complete", column) { MaxSize = 44 };
        _ = new Label("A <color=#FFC531>coloured</color> word, <size=60%>small</size> ones", column)
        {
            MaxSize = 60,
        };
        // MaxSize is only an upper limit: the fixed box of 300 by 70 is too narrow for this text
        // at 60, so it has to shrink.
        _ = new Label("Squeezed into a narrow box", column)
        {
            MaxSize = 60,
            SizeDelta = new(300, 70),
        };
        _ = new Label(
            "Longer texts break into lines and stay in the middle of their rectangle, whatever their length is.",
            column
        )
        {
            Wraps = true,
            Width = 600,
        };
    }
}
