using SkiaSharp;
using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Stage;

/// <summary>How full a stack is: "2/3" at the foot of its tile. It jumps when the stack grows.</summary>
sealed class StackCounter : Element
{
    readonly UiLabel label = new("", new(30, FontWeight.Black, static (_, _) => ink));
    int stack;
    int most;

    static readonly Color ink = Color.Hex(0x2A2257);

    protected override float Bleed => 24;

    public StackCounter()
        : base("counter")
    {
        SizeDelta = new(112, 42);
        Anchor = Vector2.Zero;
        label.Align = TextAlign.Center;
        label.Fill();
        this.Put(label);
        Active = false;
    }

    /// <param name="foot">Where the thing stands.</param>
    public void Follow(BrisquellContext builder, BrisquellEntity thing, Vector2 foot, float cell)
    {
        var now =
            thing
                is {
                    isObscured: false,
                    hasIdleTimer: false,
                    hasStackSize: true,
                    hasLootData: false
                }
            && thing.stackSize.Value > 1
            && builder.configMap.MergeConfigs.TryGetValue(thing.objectId.Value, out var rule)
                ? (thing.stackSize.Value, rule.StackAmount)
                : (0, 0);
        Active = now.Item1 > 0;
        if (!Active)
        {
            stack = 0;
            return;
        }
        AnchoredPosition = foot - new Vector2(0, 0.29f * cell);
        if (now == (stack, most))
            return;
        (stack, most) = now;
        label.LocalizeTextKey = string.Create(
            System.Globalization.CultureInfo.InvariantCulture,
            $"{stack}/{most}"
        );
        Redraw();
        Timeline.In(Host.Current.Scope).Then(Tweens.PunchScale(this, new(0.3f, 0.3f, 0), 0.3f));
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Draw(canvas, box, 21, 4, 10, 0.35f);
        canvas.FillBox(box, 21, Color.White);
        var fill = box.Inset(5);
        canvas.FillBox(fill, 16, Color.Hex(0xEEEBFB));
        if (most > 0)
            canvas.FillBox(
                fill with
                {
                    Right = fill.Left + Math.Max(32, fill.Width * stack / most),
                },
                16,
                Color.Hex(0xFFE07A),
                Color.Hex(0xFFC531)
            );
    }
}
