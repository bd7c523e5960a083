namespace Tormel.Library.Interface;

/// <summary>Four lengths along the edges of a rectangle.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top);

/// <param name="Uv">Place on the sprite.</param>
/// <param name="Uv2">Place on the whole image, from (0, 0) at the lower left to (1, 1): one gradient lies over all parts.</param>
public readonly record struct SlicedVertex(Vector2 Position, Color Color, Vector2 Uv, Vector2 Uv2);

/// <summary>
/// The mesh of a stretched image whose corners keep their size, for a gradient that doesn't care where it was cut.
/// </summary>
public sealed class ImageSlicedGradient
{
    readonly Vector2[] lines = new Vector2[4];
    readonly Vector2[] uvs = new Vector2[4];
    readonly Vector2[] shares = new Vector2[4];

    public List<SlicedVertex> Vertices { get; } = [];
    public List<int> Triangles { get; } = [];

    /// <summary>False leaves the middle open.</summary>
    public bool FillCenter { get; set; } = true;

    public Color Color { get; set; } = Color.White;

    /// <param name="size">Of the image as it is drawn.</param>
    /// <param name="ownSize">Of the image before its edges were moved to whole pixels.</param>
    /// <param name="border">Of the sprite, in the image's units.</param>
    /// <param name="padding">Empty edges of the sprite.</param>
    /// <param name="outer">The sprite on its texture: lower left and upper right corner.</param>
    /// <param name="inner">The same without its border.</param>
    public void GenerateSlicedSprite(
        Vector2 corner,
        Vector2 size,
        Vector2 ownSize,
        Border border,
        Border padding,
        (Vector2 Low, Vector2 High) outer,
        (Vector2 Low, Vector2 High) inner
    )
    {
        border = GetAdjustedBorders(border, size, ownSize);
        lines[0] = new(padding.Left, padding.Bottom);
        lines[1] = new(border.Left, border.Bottom);
        lines[2] = size - new Vector2(border.Right, border.Top);
        lines[3] = size - new Vector2(padding.Right, padding.Top);
        (uvs[0], uvs[1], uvs[2], uvs[3]) = (outer.Low, inner.Low, inner.High, outer.High);
        for (var i = 0; i < 4; i++)
            shares[i] = (lines[i] - lines[0]) / (lines[3] - lines[0]);
        Vertices.Clear();
        Triangles.Clear();
        for (var x = 0; x < 3; x++)
        for (var y = 0; y < 3; y++)
            if (FillCenter || x != 1 || y != 1)
                AddQuad(corner, x, y);
    }

    /// <summary>Borders that are longer than the image meet in its middle.</summary>
    public static Border GetAdjustedBorders(Border border, Vector2 size, Vector2 ownSize)
    {
        var (left, right) = Fit(border.Left, border.Right, size.X, ownSize.X);
        var (bottom, top) = Fit(border.Bottom, border.Top, size.Y, ownSize.Y);
        return new(left, bottom, right, top);
    }

    static (float, float) Fit(float first, float second, float size, float ownSize)
    {
        var scale = ownSize != 0 ? size / ownSize : 1;
        var both = (first + second) * scale;
        if (both > size && both != 0)
            scale *= size / both;
        return (first * scale, second * scale);
    }

    void AddQuad(Vector2 corner, int x, int y)
    {
        var first = Vertices.Count;
        Add(x, y);
        Add(x, y + 1);
        Add(x + 1, y + 1);
        Add(x + 1, y);
        Triangles.AddRange([first, first + 1, first + 2, first + 2, first + 3, first]);

        void Add(int column, int row) =>
            Vertices.Add(
                new(
                    corner + Pick(lines, column, row),
                    Color,
                    Pick(uvs, column, row),
                    Pick(shares, column, row)
                )
            );
    }

    static Vector2 Pick(Vector2[] values, int column, int row) =>
        new(values[column].X, values[row].Y);
}
