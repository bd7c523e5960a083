namespace Tormel.Engine.Interface.Pointing;

// An element or a behaviour of it hears of the pointer by these. The nearest one upwards from what was hit is told.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>The button went up again, wherever the pointer is by then, or the press turned into a drag.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Pressed and released on the same element.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}

public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent pointer);
}

public interface IPointerExit
{
    void OnPointerExit(PointerEvent pointer);
}

public interface IDrag
{
    /// <summary>Whether it wants a drag that begins in this direction; otherwise the next one upwards is asked.</summary>
    bool TakesDrag(PointerEvent pointer) => true;

    void OnBeginDrag(PointerEvent pointer) { }

    void OnDrag(PointerEvent pointer);

    void OnEndDrag(PointerEvent pointer) { }
}

public interface IPointerWheel
{
    void OnWheel(PointerEvent pointer);
}
