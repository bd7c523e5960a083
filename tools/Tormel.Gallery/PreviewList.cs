/*
 * Shows a scrolling column of names over the left edge of a host's window and reports the index of
 * a clicked one through the open callback. The list never changes after it is built: a new choice
 * means a new list, with the shown name marked in another colour. Offset lets the owner carry the
 * scroll position from one list to the next.
 */
using SkiaSharp;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Interface.Scrolling;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Maths;

namespace Tormel.Gallery;

/// <summary>The names of all previews along the left edge of the window; a click opens one.</summary>
sealed class PreviewList : Element
{
    const float ListWidth = 520;

    readonly ScrollView view;

    public PreviewList(Host host, IReadOnlyList<string> names, int shown, Action<int> open)
        : base("previews", host.Interface.AddRoot("gallery", 100_000, RootArea.Window))
    {
        // The anchors span the full height at the left edge, so SizeDelta gives the width and adds
        // nothing to the height.
        AnchorMin = new(0, 0);
        AnchorMax = new(0, 1);
        Pivot = new(0, 0.5f);
        SizeDelta = new(ListWidth, 0);
        CatchesPointer = true;
        var column = new Column { Spacing = 4 };
        for (var i = 0; i < names.Count; i++)
        {
            // The loop has one variable for all rounds. Without this copy each entry would open
            // names.Count, the value left after the last round.
            var place = i;
            _ = new Entry(names[i], i == shown, () => open(place), column);
        }
        view = new(column, this);
        view.Fill();
    }

    public float Offset
    {
        get => view.Offset;
        set => view.Offset = value;
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 0, Color.Hex(0x1C1644, 0.82f));

    sealed class Entry : Label, IPointerClick
    {
        readonly Action open;

        public Entry(string name, bool isShown, Action open, Element column)
            : base(name, column)
        {
            this.open = open;
            MaxSize = 32;
            Color = isShown ? Color.Hex(0xFFC531) : Color.White;
            SizeDelta = new(ListWidth - 40, 48);
            CatchesPointer = true;
        }

        public void OnPointerClick(PointerEvent pointer) => open();
    }
}
