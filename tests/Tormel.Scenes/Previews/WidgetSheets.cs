using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Texts;

namespace Tormel.Scenes.Previews;

static class WidgetSheets
{
    public static IEnumerable<Preview> List => [new("widgets/texts", Texts)];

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
