using System.Globalization;
using SkiaSharp;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Stage;

/// <summary>How full a stack is: "2/3" at the foot of its tile, or how long a special crate waits. It jumps when the stack grows.</summary>
sealed class StackCounter : Element
{
    readonly UiLabel label = new("", new(30, FontWeight.Black, static (_, _) => ink));
    (int Now, int Full) shown;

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
    public void Follow(Contexts contexts, BrisquellEntity thing, Vector2 foot, float cell)
    {
        var now = StackOf(contexts.brisquell, thing);
        var isTime = now.Full == 0 && CrateTimer.TryGet(contexts, thing, out now.Now, out now.Full);
        if (thing.isObscured)
            now = default;
        Active = now.Full > 0;
        if (!Active)
        {
            shown = default;
            return;
        }
        AnchoredPosition = foot - new Vector2(0, 0.29f * cell);
        if (now == shown)
            return;
        var hasGrown = now.Now > shown.Now;
        shown = now;
        label.LocalizeTextKey = isTime
            ? ConversionUtils.ToShortTimer(now.Now)
            : string.Create(CultureInfo.InvariantCulture, $"{now.Now}/{now.Full}");
        Redraw();
        if (hasGrown)
            Timeline.In(Host.Current.Scope).Then(Tweens.PunchScale(this, new(0.3f, 0.3f, 0), 0.3f));
    }

    static (int Now, int Full) StackOf(BrisquellContext builder, BrisquellEntity thing) =>
        thing is { hasLootData: false, hasStackSize: true, hasDupe: false }
        && (thing.hasIdleTimer ? HasPartner(builder, thing) : thing.stackSize.Value > 1)
        && builder.configMap.MergeConfigs.TryGetValue(thing.objectId.Value, out var rule)
            ? (thing.stackSize.Value, rule.StackAmount)
            : default;

    /// <summary>Houses say that two are enough as soon as there are two.</summary>
    static bool HasPartner(BrisquellContext builder, BrisquellEntity house) =>
        house.hasBoardPosition
        && GridService.TryGetFurthestEntityWithObjectId(
            builder,
            house.objectId.Value,
            house.boardPosition.Value,
            out _
        );

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Draw(canvas, box, 21, 4, 10, 0.35f);
        canvas.FillBox(box, 21, Color.White);
        var fill = box.Inset(5);
        canvas.FillBox(fill, 16, Color.Hex(0xEEEBFB));
        if (shown.Full > 0)
            canvas.FillBox(
                fill with
                {
                    Right =
                        fill.Left
                        + Math.Max(32, fill.Width * Math.Min(1, shown.Now / (float)shown.Full)),
                },
                16,
                Color.Hex(0xFFE07A),
                Color.Hex(0xFFC531)
            );
    }
}
