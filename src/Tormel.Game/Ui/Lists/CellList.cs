namespace Tormel.Game.Ui.Lists;

/// <summary>A list that shows records of any number. Cells are few and used again, so each is filled whole.</summary>
public sealed class CellList<TRecord, TCell> : ScrollView
    where TCell : Element
{
    readonly CellColumn<TCell> cells;
    IReadOnlyList<TRecord> records = [];

    /// <param name="make">Makes an empty cell.</param>
    /// <param name="show">Shows a record in a cell that may have shown another one.</param>
    public CellList(
        Func<TCell> make,
        Action<TCell, TRecord> show,
        float cellHeight,
        int columns = 1,
        float spacing = 34
    )
        : base(new Element())
    {
        cells = new(make, (cell, index) => show(cell, records[index]))
        {
            CellHeight = cellHeight,
            Columns = columns,
            Spacing = new(spacing, spacing),
            Margin = 32,
            TopPadding = 38,
            BottomPadding = 60,
        };
        Content.Destroy();
        Content = cells;
    }

    public IReadOnlyList<TRecord> Records
    {
        get => records;
        set
        {
            records = value;
            cells.Refresh(value.Count);
        }
    }

    public void ShowRecord(int index, float seconds = 0.35f) =>
        ScrollTo(cells.OffsetOf(index) - Size.Y / 3, seconds);
}
