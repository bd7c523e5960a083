using System.Numerics;

namespace Tormel.Engine.Interface.Scrolling;

/// <summary>
/// Shows any number of records, each in a cell, somewhere in the content of a scroll view. Only the cells in sight exist;
/// one that leaves at one end is filled again at the other.
/// </summary>
public sealed class CellColumn<TRecord, TCell> : Element
    where TCell : Element
{
    readonly Func<TCell> make;
    readonly Action<TCell, TRecord> show;
    readonly Dictionary<int, TCell> shown = [];
    readonly List<int> gone = [];
    readonly Stack<TCell> spare = new();
    readonly List<float> tops = [];
    ScrollView? view;

    /// <summary>Cells side by side in a row.</summary>
    public int Columns { get; init; } = 1;
    public float CellHeight { get; init; } = 200;

    /// <summary>For cells of several heights; in a row of several cells the highest counts.</summary>
    public Func<TRecord, float>? HeightOf { get; init; }
    public Vector2 Spacing { get; init; }

    /// <summary>The cells in sight, by the place of their records.</summary>
    public IReadOnlyDictionary<int, TCell> Shown => shown;

    /// <summary>Setting it fills all cells anew, also when the list is the same.</summary>
    public IReadOnlyList<TRecord> Records
    {
        get;
        set
        {
            field = value;
            gone.Clear();
            gone.AddRange(shown.Keys);
            RecycleGone();
            FindTops();
            ContentChanged();
            ShowVisible();
        }
    } = [];

    /// <param name="make">Makes an empty cell.</param>
    /// <param name="show">Shows a record in a cell that may have shown another one.</param>
    public CellColumn(Func<TCell> make, Action<TCell, TRecord> show)
        : base("cells")
    {
        this.make = make;
        this.show = show;
    }

    float Step => CellHeight + Spacing.Y;

    int Rows => (Records.Count + Columns - 1) / Columns;

    /// <summary>The upper edge of a row, seen from that of the first; the one behind the last is where they end.</summary>
    float TopOf(int row) => HeightOf == null ? row * Step : tops[row];

    float HeightAt(int row) => TopOf(row + 1) - TopOf(row) - Spacing.Y;

    int RowAt(float height)
    {
        if (HeightOf == null)
            return (int)(height / Step);
        var found = tops.BinarySearch(height);
        return found >= 0 ? found : ~found - 1;
    }

    void FindTops()
    {
        tops.Clear();
        if (HeightOf == null)
            return;
        tops.Add(0);
        for (var row = 0; row < Rows; row++)
        {
            var height = 0f;
            for (var i = row * Columns; i < Math.Min(Records.Count, (row + 1) * Columns); i++)
                height = Math.Max(height, HeightOf(Records[i]));
            tops.Add(tops[row] + height + Spacing.Y);
        }
    }

    /// <summary>Brings a record into the middle of the view.</summary>
    public void ShowRecord(int index, float seconds = 0.35f) =>
        view?.ScrollTo(
            view.Offset
                + TopIn(view)
                + TopOf(index / Columns)
                - (view.Size.Y - HeightAt(index / Columns)) / 2,
            seconds
        );

    protected override Vector2 Measure(float width) =>
        new(0, Records.Count == 0 ? 0 : Math.Max(0, TopOf(Rows) - Spacing.Y));

    protected override void Resized()
    {
        if (view == null && (Parent as Element)?.GetInParents<ScrollView>() is { } found)
        {
            view = found;
            view.Scrolled += ShowVisible;
        }
        ShowVisible();
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        if (view != null)
            view.Scrolled -= ShowVisible;
    }

    void ShowVisible()
    {
        if (view == null)
            return;
        var top = -TopIn(view);
        var first = Math.Max(0, RowAt(top) * Columns);
        var end = Math.Min(Records.Count, Math.Max(0, RowAt(top + view.Size.Y) + 1) * Columns);
        gone.Clear();
        foreach (var index in shown.Keys)
            if (index < first || index >= end)
                gone.Add(index);
        RecycleGone();
        for (var index = first; index < end; index++)
            if (!shown.ContainsKey(index))
                Show(index);
    }

    /// <summary>How far its upper edge lies below the view's.</summary>
    float TopIn(ScrollView frame)
    {
        var corner = Vector2.Zero;
        for (Element element = this; element != frame; element = (Element)element.Parent!)
            corner = Vector2.Transform(corner, element.ToParent);
        return corner.Y;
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
        // Gaps are shared out so that all cells are equally wide.
        var inset = (Columns - 1) * Spacing.X / Columns;
        cell.AnchoredPosition = new(column * (Spacing.X - inset), -TopOf(row));
        cell.SizeDelta = new(-inset, HeightAt(row));
        cell.Active = true;
        show(cell, Records[index]);
    }

    void RecycleGone()
    {
        foreach (var index in gone)
        {
            shown.Remove(index, out var cell);
            cell!.Active = false;
            spare.Push(cell);
        }
    }
}
