/*
 * Turns SVG text into an SvgData with the drawing's size and one list each for paths, rectangles,
 * circles and ellipses. Parse walks the elements at any depth, lets a reader for each kind take
 * the geometry, then passes the shape through ReadShapeData, which adds what all kinds share. A
 * malformed size or radius ends the whole parse with a FormatException, while an unreadable stroke
 * width only leaves the shape without a stroke.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Tormel.Library.Levels.Svg;

/// <summary>Reads flat shapes out of SVG drawings, with y pointing up.</summary>
public static partial class SvgParser
{
    /// <param name="pointsPerUnit">How finely curves are cut into points.</param>
    /// <param name="scaling">Applies to places and paths; sizes and radii stay as drawn.</param>
    public static SvgData Parse(string svg, float pointsPerUnit, float scaling)
    {
        var root = XDocument.Parse(svg).Root!;
        // Both are required, and apart from a percentage they must be bare numbers: "20" is read,
        // "20px" throws.
        var data = new SvgData
        {
            Width = ReadLength(Required(root, "width")),
            Height = ReadLength(Required(root, "height")),
        };
        // LocalName leaves out the XML namespace, so elements match with or without one. The
        // drawing's order is kept within a kind, but not between kinds.
        foreach (var element in root.Descendants())
            switch (element.Name.LocalName)
            {
                case "path":
                    var path = GeneratePath(Required(element, "d"), pointsPerUnit, scaling);
                    data.Paths.Add(ReadShapeData(path, element));
                    break;
                // A rectangle directly inside a clipPath bounds what is shown and isn't drawn
                // itself.
                case "rect" when element.Parent?.Name.LocalName != "clipPath":
                    data.Rects.Add(ReadShapeData(ReadRect(element, scaling), element));
                    break;
                case "circle":
                    data.Circles.Add(ReadShapeData(ReadCircle(element, scaling), element));
                    break;
                case "ellipse":
                    data.Ellipses.Add(ReadShapeData(ReadEllipse(element, scaling), element));
                    break;
            }
        return data;
    }

    /// <summary>Fills in name, fill and stroke.</summary>
    public static T ReadShapeData<T>(T shape, XElement element)
        where T : SvgShape
    {
        // A style attribute replaces the separate ones altogether: what it leaves out becomes an
        // empty string and isn't looked up elsewhere. "fill:#ff0000;stroke-width:2px" gives
        // "#ff0000", "" and "2".
        var (fill, stroke, width) = element.Attribute("style")?.Value is { } style
            ? (
                FillStyle().Match(style).Value,
                StrokeStyle().Match(style).Value,
                WidthStyle().Match(style).Value
            )
            : ReadLooks(element);
        shape.Id = element.Attribute("id")?.Value ?? "";
        shape.HasFill = SvgColors.TryParse(fill, out var fillColor);
        shape.FillColor = fillColor;
        shape.HTMLFillColor = SvgColors.ToHex(fillColor);
        // The width alone decides, and text that is no number counts as 0, so ReadLooks has to
        // answer "0" where there is no stroke.
        shape.HasStroke = TryParseFloat(width, out var strokeWidth) && strokeWidth > 0;
        shape.StrokeWidth = strokeWidth;
        _ = SvgColors.TryParse(stroke, out var strokeColor);
        shape.StrokeColor = strokeColor;
        return shape;
    }

    /// <summary>
    /// The invariant culture keeps "0.5" the same number on machines that write a decimal comma.
    /// </summary>
    public static float ParseFloat(string text) =>
        float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static bool TryParseFloat(string text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    static (string Fill, string Stroke, string Width) ReadLooks(XElement element)
    {
        var stroke = element.Attribute("stroke")?.Value ?? "";
        var hasStroke = stroke.Length > 0 && !stroke.Contains("none", StringComparison.Ordinal);
        // SVG strokes are 1 wide by default: stroke "#000" without a width gives "1", while "none"
        // or no stroke at all gives "0".
        var width = element.Attribute("stroke-width")?.Value ?? (hasStroke ? "1" : "0");
        return (element.Attribute("fill")?.Value ?? "", stroke, width);
    }

    static SvgRect ReadRect(XElement element, float scaling)
    {
        // Only the first rotate angle is used: "rotate(-30 5 5)" gives -30, and a transform
        // without one gives 0.
        var transform = element.Attribute("transform")?.Value ?? "";
        return new()
        {
            Position = Place(ReadCorner(element, "x"), ReadCorner(element, "y"), scaling),
            Size = new(ReadNumber(element, "width"), ReadNumber(element, "height")),
            Rotation = Turn().Match(transform) is { Success: true } turn
                ? ParseFloat(turn.Value)
                : 0,
        };
    }

    static SvgCircle ReadCircle(XElement element, float scaling) =>
        new()
        {
            Position = Place(ReadNumber(element, "cx"), ReadNumber(element, "cy"), scaling),
            Radius = ReadNumber(element, "r"),
        };

    static SvgEllipse ReadEllipse(XElement element, float scaling) =>
        new()
        {
            Position = Place(ReadNumber(element, "cx"), ReadNumber(element, "cy"), scaling),
            RadiusX = ReadNumber(element, "rx"),
            RadiusY = ReadNumber(element, "ry"),
        };

    /// <summary>
    /// SVG counts y downwards, hence the minus: (10, 20) at scaling 0.5 becomes (5, -10).
    /// </summary>
    static Vector2 Place(float x, float y, float scaling) => new Vector2(x, -y) * scaling;

    /// <summary>A rectangle without a place starts at 0.</summary>
    static float ReadCorner(XElement element, string name) =>
        ParseFloat(element.Attribute(name)?.Value ?? "0");

    static float ReadNumber(XElement element, string name) => ParseFloat(Required(element, name));

    /// <summary>A share of an unknown page counts as 100.</summary>
    static float ReadLength(string text) => text.Contains('%') ? 100 : ParseFloat(text);

    static string Required(XElement element, string name) =>
        element.Attribute(name)?.Value
        ?? throw new FormatException($"<{element.Name.LocalName}> lacks \"{name}\".");

    [GeneratedRegex("(?<=fill:)[^;]*")]
    private static partial Regex FillStyle();

    [GeneratedRegex("(?<=stroke:)[^;]*")]
    private static partial Regex StrokeStyle();

    /// <summary>
    /// Stops at the first p, x or semicolon, which drops the unit of "2px".
    /// </summary>
    [GeneratedRegex("(?<=stroke-width:)[^px;]*")]
    private static partial Regex WidthStyle();

    [GeneratedRegex(@"(?<=rotate\()[-+]?[0-9]*\.?[0-9]+")]
    private static partial Regex Turn();
}
