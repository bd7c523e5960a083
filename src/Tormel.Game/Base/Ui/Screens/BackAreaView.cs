namespace Tormel.Game.Base.Ui.Screens;

public enum DragAxis
{
    Horizontal,
    Vertical,
}

/// <summary>Lets the player drag a screen away, while the one before it follows.</summary>
public sealed class BackAreaView : Element, IDrag
{
    readonly ModalUiScreen screen;
    ModalUiScreen? previous;

    public ModalCategory ModalCategory { get; init; }
    public DragAxis DragAxis { get; init; }

    public BackAreaView(ModalUiScreen screen)
        : base("back area")
    {
        this.screen = screen;
        CatchesPointer = true;
        Fill();
    }

    /// <summary>A drag along the other axis belongs to a list.</summary>
    public bool TakesDrag(PointerEvent pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.Start);
        return screen.CanGoBack
            && (DragAxis == DragAxis.Horizontal ? way.X > way.Y : way.Y > way.X);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        var stack = Contexts.sharedInstance.app.GetEntityWithModalStack(ModalCategory);
        previous = stack?.modalStack.Value is [.., { hasView: true } below, _]
            ? below.view.Value as ModalUiScreen
            : null;
        if (previous != null)
            previous.Node.Active = true;
    }

    public void OnDrag(PointerEvent pointer)
    {
        // Closed meanwhile, it leaves the one before it alone, which is back in its place.
        if (!screen.CanGoBack)
            return;
        var share = Share(pointer);
        screen.Drag(share);
        previous?.Drag(share);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!screen.CanGoBack)
            return;
        var last = Along(pointer.Delta);
        if (last > 0 || (last == 0 && Share(pointer) >= 0.5f))
            screen.Close();
        else
            SnapBack();
    }

    void SnapBack()
    {
        screen.Resume();
        previous?.Suspend();
    }

    float Share(PointerEvent pointer)
    {
        var width = DragAxis == DragAxis.Horizontal ? Screen.ColumnWidth : Screen.ColumnHeight;
        return Math.Max(0, Along(pointer.Position - pointer.Start) / width);
    }

    /// <summary>To the right, or down.</summary>
    float Along(Vector2 way) => DragAxis == DragAxis.Horizontal ? way.X : -way.Y;
}
