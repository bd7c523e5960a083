using Tormel.Game.Builder.Input;

namespace Tormel.Game.Builder.Stage;

/// <summary>Takes every press that isn't on a button, over the whole window.</summary>
sealed partial class TouchArea
    : Element,
        IPointerDown,
        IPointerUp,
        IPointerClick,
        IDrag,
        IPointerWheel
{
    readonly BoardTouch touch;
    bool isDragged;

    public TouchArea(BoardTouch touch, CellRing ring)
        : base("touch")
    {
        (this.touch, this.ring) = (touch, ring);
        CatchesPointer = true;
        Fill();
        Add(new Taking());
    }

    protected override bool Contains(Vector2 point) => true;

    public void OnPointerDown(PointerEvent pointer)
    {
        isDragged = false;
        touch.Press(pointer.Position);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!isDragged)
            touch.Release();
    }

    /// <summary>The press is over by now. Whoever takes clicks, too, keeps it when it turns into a drag.</summary>
    public void OnPointerClick(PointerEvent pointer) { }

    public void OnBeginDrag(PointerEvent pointer)
    {
        isDragged = true;
        touch.BeginDrag();
    }

    public void OnDrag(PointerEvent pointer) => touch.Drag(pointer.Position, pointer.Delta);

    public void OnEndDrag(PointerEvent pointer) => touch.EndDrag();

    public void OnWheel(PointerEvent pointer) => touch.Wheel(pointer.Wheel);
}
