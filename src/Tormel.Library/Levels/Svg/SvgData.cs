/*
 * Gathers a drawing's size and its shapes, one list per kind; the lists can be filled but not
 * replaced.
 */
namespace Tormel.Library.Levels.Svg;

/// <summary>The shapes of a drawing.</summary>
public sealed class SvgData
{
    public List<SvgPath> Paths { get; } = [];
    public List<SvgCircle> Circles { get; } = [];
    public List<SvgEllipse> Ellipses { get; } = [];
    public List<SvgRect> Rects { get; } = [];
    public float Width { get; set; }
    public float Height { get; set; }
}
