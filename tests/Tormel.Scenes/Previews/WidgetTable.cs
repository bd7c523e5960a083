/*
 * Lays out widgets as a table with a column for each state and a row for each widget. The
 * constructor writes the captions, each AddStates call appends a row, and Show puts finished
 * tables on screen and scales them to the window.
 */
using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Interface.Texts;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Attention;
using Tormel.Game.Base.Ui.Texts;

namespace Tormel.Scenes.Previews;

/// <summary>Widgets below each other, each in all states that it can be in.</summary>
sealed class WidgetTable : Grid
{
    static readonly PointerEvent pointer = new();

    /// <summary>
    /// Captions and rows both loop over this array, so its order is the order of the columns and a
    /// new entry widens the table by itself. A part that lacks the interface for a state is left as
    /// it is at rest.
    /// </summary>
    static readonly (string Name, Action<Element> Enter)[] states =
    [
        ("At rest", _ => { }),
        ("Hover", part => (part as IPointerEnter)?.OnPointerEnter(pointer)),
        ("Pressed", Press),
        ("Focus", part => (part as IFocusable)?.OnFocus(has: true, byKeys: true)),
        ("Off", part => part.IsEnabled = false),
    ];

    public WidgetTable()
        : base(states.Length)
    {
        Spacing = 32;
        RowSpacing = 30;
        foreach (var (name, _) in states)
            this.Put(Kit.Text(name, UiLabelStyle.Caption, TextAlign.Center));
    }

    /// <summary>Shows sheets side by side, as large as the window allows.</summary>
    public static void Show(Host host, params ReadOnlySpan<Element> sheets)
    {
        var all = Kit.Row(sheets);
        all.Spacing = 90;
        all.Across = Align.Start;
        host.Interface.AddRoot("sheet", 0, RootArea.Window).Put(all);
        // Repeated on each update because the window can change size. The smaller ratio keeps the
        // proportions: 1600 × 1000 of room for sheets of 2000 × 1000 gives 0.8. Small sheets are
        // enlarged.
        host.Updated += () =>
        {
            var room = host.Screen.Area.Size - new Vector2(80);
            all.LocalScale = new(Math.Min(room.X / all.Size.X, room.Y / all.Size.Y));
        };
    }

    public void AddStates(Func<Element> make)
    {
        // Takes a factory because each column needs its own instance, which then stays in its
        // state.
        foreach (var (_, enter) in states)
        {
            var part = make();
            enter(part);
            this.Put(Kit.Column(part));
        }
    }

    /// <summary>
    /// No release follows, so the part keeps its pressed look.
    /// </summary>
    static void Press(Element part)
    {
        (part as IPointerDown)?.OnPointerDown(pointer);
        part.Get<OnPressedAnim>()?.OnPointerDown(pointer);
    }
}
