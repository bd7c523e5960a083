/*
 * Holds what SvgParser reads: each kind of shape adds its geometry to the looks they share, which
 * ReadShapeData fills in last, so until then a new shape has neither fill nor stroke.
 */
namespace Tormel.Library.Levels.Svg;

/// <summary>How a drawn shape looks, whatever its form.</summary>
public abstract class SvgShape
{
    public string Id { get; set; } = "";
    public bool HasFill { get; set; }
    public Color FillColor { get; set; }
    /// <summary>
    /// True only for a StrokeWidth above 0.
    /// </summary>
    public bool HasStroke { get; set; }
    public float StrokeWidth { get; set; }
    public Color StrokeColor { get; set; }

    /// <summary>The fill as "RRGGBBAA".</summary>
    public string HTMLFillColor { get; set; } = "";
}

public sealed class SvgPath : SvgShape
{
    public List<Vector2> Points { get; } = [];
    public bool IsClosed { get; set; }
}

public sealed class SvgRect : SvgShape
{
    /// <summary>
    /// The drawn corner with y negated, then scaled; Size is neither.
    /// </summary>
    public Vector2 Position { get; set; }
    public Vector2 Size { get; set; }

    /// <summary>In degrees.</summary>
    public float Rotation { get; set; }
}

public sealed class SvgCircle : SvgShape
{
    public Vector2 Position { get; set; }
    public float Radius { get; set; }
}

public sealed class SvgEllipse : SvgShape
{
    public Vector2 Position { get; set; }
    public float RadiusX { get; set; }
    public float RadiusY { get; set; }
}
