/*
 * Lays children out in cells of equal size. Measuring and arranging both rely on CellSize, which
 * divides the width among the columns and takes the height from Aspect or from the children. A
 * child's index in Seated alone decides its row and column.
 */
using System.Numerics;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Layouts;

/// <summary>Cells of one size, row after row.</summary>
public class Grid(int columns, Node? parent = null) : Group("grid", parent)
{
    public int Columns
    {
        get;
        set => SetContent(ref field, Math.Max(1, value));
    } = Math.Max(1, columns);

    /// <summary>Room between two rows; <see cref="Group.Spacing"/> stands between columns.</summary>
    public float RowSpacing
    {
        get;
        set => SetContent(ref field, value);
    }

    /// <summary>Height of a cell as a share of its width; 0 = as high as the highest child.</summary>
    public float Aspect
    {
        get;
        set => SetContent(ref field, value);
    }

    /// <summary>
    /// Rounds up: 7 children in 3 columns give (7 + 2) / 3 = 3 rows, and no children give 0.
    /// </summary>
    int Rows => (Seated.Count + Columns - 1) / Columns;

    protected override Vector2 MeasureChildren(float width)
    {
        // Endless room can't be divided, so each column becomes as wide as the widest child.
        if (float.IsPositiveInfinity(width))
            width = Columns * (Widest() + Spacing) - Spacing;
        var height = Rows * (CellSize(width).Y + RowSpacing) - RowSpacing;
        // Without rows the height would be -RowSpacing, hence the lower limit.
        return new(width, Math.Max(0, height));
    }

    protected override void Arrange(Vector2 room)
    {
        var cell = CellSize(room.X);
        for (var i = 0; i < Seated.Count; i++)
        {
            var (row, column) = (i / Columns, i % Columns);
            var x = Padding.Left + column * (cell.X + Spacing);
            Seated[i].Seat(x, Padding.Top + row * (cell.Y + RowSpacing), cell);
        }
    }

    Vector2 CellSize(float room)
    {
        var width = (room - (Columns - 1) * Spacing) / Columns;
        if (Aspect > 0)
            return new(width, width * Aspect);
        var height = 0f;
        foreach (var child in Seated)
            height = Math.Max(height, child.Needs(width).Y);
        return new(width, height);
    }

    float Widest() => Seated.Count == 0 ? 0 : Seated.Max(static child => child.Needs().X);
}
