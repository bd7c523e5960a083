namespace Tormel.Game.Base.Ui.Screens;

/// <summary>What stays above or below a list while that is scrolled.</summary>
sealed class Strip : Column
{
    /// <param name="edge">1 = it hangs from the upper edge, 0 = it stands on the lower one.</param>
    public Strip(float edge)
    {
        AnchorMin = new(0, edge);
        AnchorMax = new(1, edge);
        Pivot = new(0.5f, edge);
        Across = Align.Stretch;
        Spacing = 20;
        CatchesPointer = true;
    }

    public void Show(params ReadOnlySpan<Element> parts)
    {
        foreach (var old in Children.ToArray())
            old.Destroy();
        Padding = parts.Length > 0 ? new(32, 24) : default;
        this.Put(parts);
    }
}
