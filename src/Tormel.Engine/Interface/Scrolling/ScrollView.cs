using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Scrolling;

/// <summary>
/// A window on something larger. It follows the finger, runs on when let go and springs back at its ends; the wheel
/// moves it too. A drag across its direction goes to whatever it lies in.
/// </summary>
public class ScrollView : Element, IDrag, IPointerDown, IPointerUp, IPointerWheel
{
    /// <summary>Pixels for a notch of the wheel.</summary>
    const float WheelStep = 180;

    /// <summary>Width of a soft end in pixels.</summary>
    const float SoftEnd = 70;

    /// <summary>What is only a little too long isn't worth scrolling.</summary>
    const float LeastRange = 40;

    readonly Momentum momentum;
    Vector2 seenSize;

    public bool IsHorizontal { get; }

    /// <summary>What is scrolled, as a rule a row or column. It is as wide (or high) as the view.</summary>
    public Element Content
    {
        get;
        set
        {
            field = value;
            value.SetParent(this, keepWorld: false);
            value.Pivot = new(0, 1);
            value.AnchorMin = IsHorizontal ? Vector2.Zero : Vector2.UnitY;
            value.AnchorMax = IsHorizontal ? Vector2.UnitY : Vector2.One;
            Apply();
        }
    }

    /// <summary>How far it has been scrolled to the right or down.</summary>
    public float Offset
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Apply();
        }
    }

    /// <summary>The largest offset at rest.</summary>
    public float Range
    {
        get
        {
            var range = Length(Content.Size) - Length(Size);
            return range < LeastRange ? 0 : range;
        }
    }

    /// <summary>Pixels a second.</summary>
    public float Velocity => momentum.Velocity;

    /// <summary>What goes on beyond an end fades away there, so that it doesn't look cut off.</summary>
    public bool HasSoftEnds { get; init; }

    /// <summary>Where it should come to rest when it would otherwise stop at an offset.</summary>
    public Func<float, float>? Snap { get; set; }

    /// <summary>Another part of the content is in sight now.</summary>
    public event Action? Scrolled;

    /// <param name="hasBar">False where something else shows how far it has been scrolled.</param>
    public ScrollView(
        Element content,
        Node? parent = null,
        bool isHorizontal = false,
        bool hasBar = true
    )
        : base("scroll", parent)
    {
        IsHorizontal = isHorizontal;
        CatchesPointer = true;
        Clips = true;
        momentum = Add(new Momentum(this));
        Content = content;
        if (hasBar)
            _ = new ScrollBar(this, isHorizontal);
    }

    /// <summary>Brings a part of the content into sight.</summary>
    public virtual void ShowAt(Element part, float seconds = 0.35f) =>
        ScrollTo(OffsetOf(part), seconds);

    public void ScrollTo(float offset, float seconds = 0.35f) =>
        momentum.GlideTo(Math.Clamp(offset, 0, Range), seconds);

    public bool TakesDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.Start);
        return Range > 0 && (IsHorizontal ? way.X > way.Y : way.Y > way.X);
    }

    public void OnPointerDown(PointerEvent pointer) => momentum.Stop();

    /// <summary>A press that was no drag may have stopped it where it can't stay.</summary>
    public virtual void OnPointerUp(PointerEvent pointer) => momentum.LetGo();

    public void OnDrag(PointerEvent pointer)
    {
        var step = IsHorizontal ? -pointer.Delta.X : pointer.Delta.Y;
        // Beyond its ends it gives way by half only.
        momentum.Push(Offset < 0 || Offset > Range ? step / 2 : step);
    }

    public virtual void OnEndDrag(PointerEvent pointer) => momentum.LetGo();

    public virtual void OnWheel(PointerEvent pointer) => ScrollBy(-pointer.Wheel * WheelStep);

    /// <summary>Counts from where it is going, so that steps in quick turn add up.</summary>
    public void ScrollBy(float way) => ScrollTo(momentum.Goal + way, 0.2f);

    /// <summary>The offset that puts a part of the content into the middle, as far as the ends allow.</summary>
    public float OffsetOf(Element part)
    {
        var content = Content.ScreenRect;
        var middle = part.ScreenRect.Center;
        var scale = Length(content.Size) / Math.Max(1, Length(Content.Size));
        var at = IsHorizontal ? middle.X - content.MinX : content.MaxY - middle.Y;
        return Math.Clamp(at / scale - Length(Size) / 2, 0, Range);
    }

    internal float Length(Vector2 size) => IsHorizontal ? size.X : size.Y;

    protected override void Resized()
    {
        momentum.LetGo();
        Scrolled?.Invoke();
    }

    protected internal override void ChildResized(Element child)
    {
        if (child != Content || seenSize == child.Size)
            return;
        seenSize = child.Size;
        momentum.LetGo();
        Scrolled?.Invoke();
    }

    protected override void PaintInside(SKCanvas canvas)
    {
        var (begins, ends) = (Offset < 1, Offset > Range - 1);
        if (!HasSoftEnds || begins && ends)
        {
            base.PaintInside(canvas);
            return;
        }
        var area = SKRect.Create(Size.X, Size.Y);
        var soft = SoftEnd / Length(Size);
        using var shade = SKShader.CreateLinearGradient(
            SKPoint.Empty,
            IsHorizontal ? new(Size.X, 0) : new(0, Size.Y),
            [
                begins ? SKColors.Black : SKColors.Transparent,
                SKColors.Black,
                SKColors.Black,
                ends ? SKColors.Black : SKColors.Transparent,
            ],
            [0, soft, 1 - soft, 1],
            SKShaderTileMode.Clamp
        );
        using var mask = new SKPaint { Shader = shade, BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer(area, null);
        base.PaintInside(canvas);
        canvas.DrawRect(area, mask);
        canvas.Restore();
    }

    void Apply()
    {
        Content.AnchoredPosition = IsHorizontal ? new(-Offset, 0) : new(0, Offset);
        Scrolled?.Invoke();
    }
}
