namespace Tormel.Game.Base.Ui.Views;

/// <summary>A canvas as the parent of views. It shows no entity itself.</summary>
public sealed class CanvasView : StageView
{
    /// <summary>Puts a canvas on a layer of the interface.</summary>
    public static CanvasView On(CanvasLayer layer, RootArea area)
    {
        var root = Host.Current.Interface.AddRoot($"{layer} canvas", (int)layer, area);
        return root.Add(new CanvasView());
    }

    /// <summary>The part of the interface that a layer is.</summary>
    public static InterfaceRoot RootOf(CanvasLayer layer) =>
        Host.Current.Interface.Roots.First(root => root.Order == (int)layer);
}
