/*
 * Turns the text of an SVG file into a VectorSprite. The public Read wraps the private one, which
 * parses the XML, collects the gradients and then walks the elements. Gradients must come first,
 * because Brush looks them up while the shapes are made. On the way down ReadInto multiplies the
 * transforms, and each outline is moved into the icon's coordinates at once, so that the finished
 * shapes need no matrix. The lists belong to one reader, and each call makes a new one.
 */
using System.Globalization;
using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Tormel.Engine.Assets;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Pictures;

/// <summary>
/// Reads the part of SVG that our icons use: paths, circles, ellipses, rectangles, groups with transforms, gradients
/// from top to bottom. "currentColor" is the colour asked for; the class "cut" makes a hole.
/// </summary>
sealed class SvgReader
{
    static readonly char[] separators = [' ', ','];

    readonly List<VectorShape> shapes = [];
    readonly Dictionary<string, SKShader> gradients = [];

    /// <param name="file">Its path below `content/`, for the message about a mistake in it.</param>
    public static VectorSprite Read(string file, string svg)
    {
        // Each failure leaves as a ContentException, the only kind that SpriteBook.Load catches to
        // count the icon as missing.
        try
        {
            return Read(svg);
        }
        catch (XmlException error)
        {
            throw new ContentException(file, $"line {error.LineNumber} can't be read as SVG.");
        }
        catch (Exception error)
        {
            // An attribute that is missing, or a number that is none.
            throw new ContentException(file, $"this icon can't be drawn. {error.Message}");
        }
    }

    static VectorSprite Read(string svg)
    {
        var root = XDocument.Parse(svg).Root!;
        var box = Numbers(root.Attribute("viewBox")?.Value ?? "0 0 100 100");
        var reader = new SvgReader();
        reader.ReadGradients(root);
        reader.ReadInto(root, SKMatrix.Identity);
        // The sprite takes over the shapes and disposes of them together with itself.
        return new(new Vector2(box[2], box[3]), reader.shapes);
    }

    /// <summary>
    /// Searches at any depth, so gradients are found inside of other elements too. Offsets are read
    /// as plain numbers such as 0.5; a percent sign makes the parsing fail.
    /// </summary>
    void ReadGradients(XElement root)
    {
        foreach (
            var gradient in root.Descendants().Where(e => e.Name.LocalName == "linearGradient")
        )
        {
            var stops = gradient.Elements().ToArray();
            gradients[gradient.Attribute("id")!.Value] = SKShader.CreateLinearGradient(
                new(Number(gradient, "x1"), Number(gradient, "y1")),
                new(Number(gradient, "x2"), Number(gradient, "y2", 100)),
                [.. stops.Select(s => Color.Parse(s.Attribute("stop-color")!.Value).ToSkia())],
                null,
                [.. stops.Select(s => Number(s, "offset"))],
                SKShaderTileMode.Clamp
            );
        }
    }

    /// <summary>
    /// Only "g" is entered. Elements without an outline, such as gradients, are passed over
    /// together with what is in them.
    /// </summary>
    void ReadInto(XElement parent, SKMatrix place)
    {
        foreach (var element in parent.Elements())
        {
            // The element's own transform works on its points first, then those of the groups
            // around it.
            var own = place.PreConcat(Transform(element.Attribute("transform")?.Value));
            if (element.Name.LocalName == "g")
                ReadInto(element, own);
            else if (Outline(element) is { } outline)
                shapes.Add(Shape(element, outline, own));
        }
    }

    /// <summary>
    /// The place changes the outline only: LineWidth stays as written, even within a scaled group.
    /// Opacity is read from the element itself, while fill, stroke, stroke-width and class may come
    /// from a group.
    /// </summary>
    VectorShape Shape(XElement element, SKPath outline, SKMatrix place)
    {
        outline.Transform(place);
        return new(outline)
        {
            Fill = Brush(Inherited(element, "fill") ?? "currentColor", place),
            Line = Brush(Inherited(element, "stroke") ?? "none", place),
            LineWidth = float.Parse(
                Inherited(element, "stroke-width") ?? "1",
                CultureInfo.InvariantCulture
            ),
            Opacity = Number(element, "opacity", 1),
            IsCut = Inherited(element, "class") == "cut",
        };
    }

    /// <summary>
    /// A brush without a colour takes the asked one. Gradients get white because VectorShape.Mix
    /// applies the asked alpha only to brushes that have a colour. They also get the place, as the
    /// outline has already been moved by it. "url(#a)" is cut to "a"; an unknown id throws.
    /// </summary>
    VectorBrush? Brush(string value, SKMatrix place) =>
        value switch
        {
            "none" => null,
            "currentColor" => new(null, null),
            _ when value.StartsWith("url(#", StringComparison.Ordinal) => new(
                Color.White,
                gradients[value[5..^1]].WithLocalMatrix(place)
            ),
            _ => new(Color.Parse(value), null),
        };

    static SKPath? Outline(XElement element)
    {
        if (element.Name.LocalName == "path")
            return SKPath.ParseSvgPathData(element.Attribute("d")!.Value);
        using var path = new SKPathBuilder();
        switch (element.Name.LocalName)
        {
            case "circle":
                path.AddCircle(Number(element, "cx"), Number(element, "cy"), Number(element, "r"));
                return path.Detach();
            case "ellipse":
                var (x, y) = (Number(element, "cx"), Number(element, "cy"));
                var (rx, ry) = (Number(element, "rx"), Number(element, "ry"));
                path.AddOval(new(x - rx, y - ry, x + rx, y + ry));
                return path.Detach();
            case "rect":
                var box = Shapes.Box(
                    Number(element, "x"),
                    Number(element, "y"),
                    Number(element, "width"),
                    Number(element, "height")
                );
                path.AddRoundRect(box, Number(element, "rx"), Number(element, "rx"));
                return path.Detach();
            default:
                return null;
        }
    }

    /// <summary>Reads "rotate(45 50 50) translate(1 2)".</summary>
    static SKMatrix Transform(string? value)
    {
        var matrix = SKMatrix.Identity;
        foreach (var step in (value ?? "").Split(')', StringSplitOptions.RemoveEmptyEntries))
        {
            var open = step.IndexOf('(');
            var n = Numbers(step[(open + 1)..]);
            // Later steps work on the points first: "translate(10 0) scale(2)" takes x = 1 to 2
            // and then to 12. For a scale with one number, n[^1] is n[0] again, so both directions
            // get it.
            matrix = matrix.PreConcat(
                step[..open].Trim() switch
                {
                    "rotate" when n.Length == 3 => SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]),
                    "rotate" => SKMatrix.CreateRotationDegrees(n[0]),
                    "translate" => SKMatrix.CreateTranslation(n[0], n[1]),
                    "scale" => SKMatrix.CreateScale(n[0], n[^1]),
                    var name => throw new FormatException($"Icons can't use the transform {name}."),
                }
            );
        }
        return matrix;
    }

    /// <summary>
    /// Goes from the element outwards, so the nearest value wins over that of an outer group.
    /// </summary>
    static string? Inherited(XElement element, string name) =>
        element
            .AncestorsAndSelf()
            .Select(e => e.Attribute(name)?.Value)
            .FirstOrDefault(v => v != null);

    static float Number(XElement element, string name, float fallback = 0) =>
        element.Attribute(name) is { } value
            ? float.Parse(value.Value, CultureInfo.InvariantCulture)
            : fallback;

    /// <summary>
    /// "0 0,24  24" gives four numbers, as empty pieces are dropped. The invariant culture keeps
    /// the point as decimal sign on any system.
    /// </summary>
    static float[] Numbers(string values) =>
        [
            .. values
                .Split(separators, StringSplitOptions.RemoveEmptyEntries)
                .Select(v => float.Parse(v, CultureInfo.InvariantCulture)),
        ];
}
