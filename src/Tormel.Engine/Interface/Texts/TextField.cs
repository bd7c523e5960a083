/*
 * Holds one line of typed text with a caret, edits it from key input and draws it. OnKeys inserts
 * typed characters and runs the editing keys, while OnPointerDown only moves the caret. Edits by
 * the player that alter the text go through Replace, which sets text and caret together and then
 * raises Changed; the Text setter goes round it. Drawing, scrolling and finding the pressed letter
 * all take their distances from PlaceOf.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Input;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Texts;

/// <summary>One line of text that the player types.</summary>
public class TextField : Element, IFocusable, IPointerDown
{
    static readonly Key[] editing =
    [
        Key.Backspace,
        Key.Delete,
        Key.Left,
        Key.Right,
        Key.Home,
        Key.End,
    ];

    string text = "";
    /// <summary>
    /// Index into the string from 0 to text.Length, standing before the letter that begins there.
    /// </summary>
    int caret;

    public float MaxSize { get; init; } = 44;
    public FontWeight Weight { get; init; } = FontWeight.Bold;
    public float Padding { get; init; } = 36;

    /// <summary>Longer input is cut off.</summary>
    public int MaxLength { get; init; } = int.MaxValue;

    /// <summary>Shown while nothing is typed.</summary>
    public string Hint { get; init; } = "";

    public Color Color { get; set; } = Color.Black;
    public Color HintColor { get; set; } = Color.Hex(0x808080);
    public bool HasFocus { get; private set; }

    /// <summary>Every change that the player makes.</summary>
    public event Action<string>? Changed;

    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;
    public event Action<bool>? Focused;

    public TextField(Node? parent = null)
        : base("text field", parent)
    {
        CatchesPointer = true;
    }

    /// <summary>Setting it tells nobody.</summary>
    public string Text
    {
        get => text;
        set
        {
            text = Cut(value, MaxLength);
            // The old caret could lie beyond the new text, so it goes to the end.
            caret = text.Length;
            Redraw();
        }
    }

    public bool TakesFocus => IsEnabledInHierarchy;

    public void OnFocus(bool has, bool byKeys)
    {
        HasFocus = has;
        Redraw();
        Focused?.Invoke(has);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        // Letters are drawn from Padding - Shift, so undoing both gives the distance from the
        // text's start: a press at 160 in an unshifted field that begins at 100 with padding 36
        // gives 24.
        var x = pointer.Position.X - ScreenRect.MinX - Padding + Shift;
        var (best, nearest) = (0, float.PositiveInfinity);
        // The loop ends inside its body because the place behind the last letter must be compared
        // too; an empty text has only that one. On a tie the earlier place wins.
        for (var at = 0; ; at += LetterAt(at))
        {
            var away = Math.Abs(PlaceOf(at) - x);
            if (away < nearest)
                (best, nearest) = (at, away);
            if (at == text.Length)
                break;
        }
        caret = best;
        Redraw();
    }

    public bool OnKeys(Keyboard keyboard)
    {
        // Typed characters go in before the editing keys act, and Enter comes last, so Submitted
        // gets the text with all edits of this call.
        if (keyboard.Text.Length > 0)
            Insert(keyboard.Text);
        foreach (var key in editing)
            if (keyboard.Repeated(key))
                Edit(key);
        if (keyboard.Pressed(Key.Enter))
            Submitted?.Invoke(text);
        // False for these four keys even if the same call has changed the text.
        return !keyboard.Pressed(Key.Tab)
            && !keyboard.Pressed(Key.Escape)
            && !keyboard.Pressed(Key.Up)
            && !keyboard.Pressed(Key.Down);
    }

    protected override Vector2 Measure(float width) => new(400, MaxSize * 2);

    protected override void Draw(SKCanvas canvas)
    {
        var before = PlaceOf(caret);
        var shift = Shift;
        // Centres the capitals: with a height of 88 and capitals 30 high the baseline is at 59,
        // which leaves 29 above and below them.
        var baseline = (Size.Y + Fonts.CapHeight(Weight, MaxSize)) / 2;
        // The caret reaches from 3 left of its place to 1 right of it, so the clip is 4 wider than
        // the room on both sides.
        canvas.ClipRect(Shapes.Box(Padding - 4, 0, Room + 8, Size.Y));
        var isEmpty = text.Length == 0;
        var paint = Paints.Fill(isEmpty ? HintColor : Color);
        Letters.Draw(
            canvas,
            RightToLeft.Arrange(isEmpty ? Hint : text),
            Padding - shift,
            baseline,
            Weight,
            MaxSize,
            paint
        );
        if (!HasFocus)
            return;
        var line = Shapes.Box(
            Padding - shift + before - 3,
            baseline - MaxSize * 0.9f,
            4,
            MaxSize * 1.1f
        );
        canvas.FillBox(line, 2, Color);
    }

    /// <summary>
    /// With a width of 400 and padding 36 this is 328, so a caret at 350 shifts the text by 22.
    /// </summary>
    float Room => Size.X - 2 * Padding;

    /// <summary>Long input moves to the left so that the caret stays in sight.</summary>
    float Shift => Math.Max(0, PlaceOf(caret) - Room);

    void Edit(Key key)
    {
        // Backspace at the start and Delete at the end match no case, so Changed isn't raised.
        switch (key)
        {
            case Key.Backspace when caret > 0:
                Replace(Before, caret - Before, "");
                break;
            case Key.Delete when caret < text.Length:
                Replace(caret, Next - caret, "");
                break;
            case Key.Left:
                caret = Before;
                break;
            case Key.Right:
                caret = Next;
                break;
            case Key.Home:
                caret = 0;
                break;
            case Key.End:
                caret = text.Length;
                break;
        }
        Redraw();
    }

    /// <summary>Where the letter before the caret begins: an emoji is one letter, whatever it is made of.</summary>
    int Before
    {
        get
        {
            // Letters can only be measured forwards, so this walks from the start to the last one
            // that begins before the caret. In "ab" with the caret at 2 it stops at 1; with the
            // caret at 0 it stays at 0.
            var at = 0;
            while (at + LetterAt(at) < caret)
                at += LetterAt(at);
            return at;
        }
    }

    int Next => Math.Min(text.Length, caret + LetterAt(caret));

    int LetterAt(int at) => StringInfo.GetNextTextElementLength(text, at);

    /// <summary>How far from the left the caret stands at a place in the text.</summary>
    float PlaceOf(int at)
    {
        // The width is measured in the arranged text, since that is what Draw puts on the canvas,
        // up to the index that Arrange gives for this place.
        var (drawn, end) = RightToLeft.Arrange(text, at);
        return Letters.Measure(drawn.AsSpan(0, end), Weight, MaxSize);
    }

    void Insert(string typed)
    {
        var printable = string.Concat(typed.Where(static c => !char.IsControl(c)));
        // When nothing fits, the result is empty and Replace is skipped, so Changed stays silent.
        var fitting = Cut(printable, MaxLength - text.Length);
        if (fitting.Length > 0)
            Replace(caret, 0, fitting);
    }

    void Replace(int at, int length, string with)
    {
        text = text.Remove(at, length).Insert(at, with);
        caret = at + with.Length;
        Redraw();
        // Raised last, so that a listener finds text and caret already matching and may set Text
        // itself.
        Changed?.Invoke(text);
    }

    /// <summary>As many whole letters as have room.</summary>
    static string Cut(string value, int room)
    {
        var end = 0;
        while (end < value.Length)
        {
            // A letter that would cross the limit is left out whole: with room for 3, "ab" and an
            // emoji of two chars give "ab".
            var next = end + StringInfo.GetNextTextElementLength(value, end);
            if (next > room)
                break;
            end = next;
        }
        return value[..end];
    }
}
