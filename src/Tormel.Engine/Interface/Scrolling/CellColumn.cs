using System.Numerics;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Scrolling;

/// <summary>
/// Content of a scroll view with any number of cells of one height. Only those in sight exist; a cell that leaves at one
/// end is shown again at the other.
/// </summary>
public sealed class CellColumn<TCell> : Element, IScrolled
    where TCell : Element
{
    readonly Func<TCell> make;
    readonly Action<TCell, int> show;
    readonly Dictionary<int, TCell> shown = [];
    readonly List<int> gone = [];
    readonly Stack<TCell> spare = new();

    /// <summary>Cells side by side in a row.</summary>
    public int Columns { get; init; } = 1;
    public float CellHeight { get; init; } = 200;
    public Vector2 Spacing { get; init; }
    public float Margin { get; init; }
    public float TopPadding { get; init; }
    public float BottomPadding { get; init; }

    public int Count { get; private set; }

    /// <summary>The cells in sight, by their index.</summary>
    public IReadOnlyDictionary<int, TCell> Shown => shown;

    /// <param name="make">Makes an empty cell.</param>
    /// <param name="show">Fills a cell for an index; it may have shown another one before.</param>
    public CellColumn(Func<TCell> make, Action<TCell, int> show)
        : base("cells")
    {
        this.make = make;
        this.show = show;
    }

    float Step => CellHeight + Spacing.Y;

    /// <summary>Shows a list of this length from now on, with every cell filled anew.</summary>
    public void Refresh(int count)
    {
        foreach (var index in shown.Keys.ToArray())
            Recycle(index);
        Count = count;
        ContentChanged();
        ShowVisible();
    }

    /// <summary>Offset of a cell's upper edge, for scrolling to cells that don't exist yet.</summary>
    public float OffsetOf(int index) => TopPadding + index / Columns * Step;

    protected override Vector2 Measure(float width)
    {
        var rows = (Count + Columns - 1) / Columns;
        return new(0, TopPadding + BottomPadding + Math.Max(0, rows * Step - Spacing.Y));
    }

    public void OnScrolled() => ShowVisible();

    void ShowVisible()
    {
        if (Parent is not ScrollView view)
            return;
        var first = Math.Max(0, (int)((view.Offset - TopPadding) / Step) * Columns);
        var bottom = view.Offset + view.Size.Y - TopPadding;
        var end = Math.Min(Count, Math.Max(0, (int)(bottom / Step) + 1) * Columns);
        gone.Clear();
        foreach (var index in shown.Keys)
            if (index < first || index >= end)
                gone.Add(index);
        foreach (var index in gone)
            Recycle(index);
        for (var index = first; index < end; index++)
            if (!shown.ContainsKey(index))
                Show(index);
    }

    void Show(int index)
    {
        var cell = spare.Count > 0 ? spare.Pop() : make();
        shown[index] = cell;
        cell.SetParent(this, keepWorld: false);
        var (row, column) = (index / Columns, index % Columns);
        cell.Pivot = Vector2.UnitY;
        cell.AnchorMin = new(column / (float)Columns, 1);
        cell.AnchorMax = new((column + 1) / (float)Columns, 1);
        // Margins and gaps are shared out so that all cells are equally wide.
        var inset = (2 * Margin + (Columns - 1) * Spacing.X) / Columns;
        var shift = Margin + column * (Spacing.X - inset);
        cell.AnchoredPosition = new(shift, -TopPadding - row * Step);
        cell.SizeDelta = new(-inset, CellHeight);
        cell.Active = true;
        show(cell, index);
    }

    void Recycle(int index)
    {
        shown.Remove(index, out var cell);
        cell!.Active = false;
        spare.Push(cell);
    }
}
