namespace Tormel.Game.Ui.Views;

/// <summary>
/// One canvas in three layers: a background and a foreground over the whole window, and the content in the column.
/// </summary>
sealed class SafeCanvasView
{
    public CanvasLayerView UnsafeBackground { get; }
    public CanvasLayerView Content { get; }
    public CanvasLayerView UnsafeForeground { get; }

    public SafeCanvasView(string name, int order)
    {
        UnsafeBackground = Layer($"{name} background", order, RootArea.Window);
        Content = Layer(name, order + 1, RootArea.Column);
        UnsafeForeground = Layer($"{name} foreground", order + 2, RootArea.Window);
    }

    public void Destroy()
    {
        UnsafeBackground.Node.Destroy();
        Content.Node.Destroy();
        UnsafeForeground.Node.Destroy();
    }

    static CanvasLayerView Layer(string name, int order, RootArea area) =>
        Host.Current.Interface.AddRoot(name, order, area).Add(new CanvasLayerView());
}

/// <summary>Carries views and shows nothing itself.</summary>
sealed class CanvasLayerView : StageView;
