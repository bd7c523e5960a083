/*
 * Checks the SVG reader from path text over whole drawings to curves measured by length. Expected
 * values follow from the reader's conventions: y is turned over, because SVG counts it downwards,
 * and positions are multiplied by the last argument. The curve test at the end needs no drawing
 * and builds its spline from four points.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Library.Levels.Svg;
using Xunit;

namespace Tormel.Tests.Levels;

public class SvgParserTests
{
    [Theory]
    [InlineData("M 0 0 L 10 0 L 10 10 Z", "0,0 5,0 5,-5", true)]
    [InlineData("M0,0 H5 H8 V3", "0,0 4,0 4,-1.5", false)]
    [InlineData("M2-4L6-4l 1 1", "1,2 3,2", false)]
    // It comes back to its start, and the start is what goes.
    [InlineData("M0 0 L4 0 L4 4 L0 0 Z", "2,0 2,-2 0,0", true)]
    public void Paths_become_points(string path, string points, bool isClosed)
    {
        var read = SvgParser.GeneratePath(path, 1, 0.5f);
        // Adding 0f turns a negative zero, left by turning y over, into a plain one that prints as
        // 0 and not -0. The invariant format keeps the decimal point on every machine.
        Assert.Equal(
            points,
            string.Join(
                ' ',
                read.Points.Select(p => FormattableString.Invariant($"{p.X + 0f},{p.Y + 0f}"))
            )
        );
        Assert.Equal(isClosed, read.IsClosed);
    }

    [Fact]
    public void Curves_are_cut_by_their_length()
    {
        var path = SvgParser.GeneratePath("M0 0 C0 5 10 5 10 0", 2, 1);
        Assert.InRange(path.Points.Count, 20, 30);
        // The curve rises to three quarters of its control points' height: 0.75 × 5 = 3.75,
        // negative because y is turned over.
        Assert.Equal(-3.75f, path.Points.Min(point => point.Y), 0.01f);
        // All in one place: no length, and no harm.
        Assert.Empty(SvgParser.GeneratePath("M1 1 C1 1 1 1 1 1", 2, 1).Points);
    }

    [Fact]
    public void A_drawing_gives_its_shapes_and_their_looks()
    {
        var data = SvgParser.Parse(
            """
            <svg xmlns="http://www.w3.org/2000/svg" width="100%" height="50">
              <clipPath><rect width="1" height="1"/></clipPath>
              <g><rect id="box" y="4" width="6" height="8" transform="rotate(-45 1 2)"
                 style="fill:#ff0000;stroke-width:2px"/></g>
              <circle cx="2" cy="3" r="4" fill="none" stroke="blue"/>
              <ellipse cx="2" cy="3" rx="4" ry="5" fill="rgba(255, 0, 0, 0.5)"/>
            </svg>
            """,
            1,
            0.5f
        );
        // The percent sign is dropped, so a width of 100% reads as 100.
        Assert.Equal((100, 50), (data.Width, data.Height));
        // Single also proves that the rectangle inside clipPath is not taken for a shape.
        var box = Assert.Single(data.Rects);
        // The position is scaled, 4 × 0.5 turned over to -2, while the size stays 6 by 8 as
        // written.
        Assert.Equal(
            ("box", new Vector2(0, -2), new Vector2(6, 8), -45f),
            (box.Id, box.Position, box.Size, box.Rotation)
        );
        // A stroke width alone, without a colour, is enough to have a stroke.
        Assert.Equal(
            (true, "FF0000FF", true, 2f),
            (box.HasFill, box.HTMLFillColor, box.HasStroke, box.StrokeWidth)
        );
        var circle = Assert.Single(data.Circles);
        Assert.Equal(
            (false, true, Color.Hex(0x0000FF)),
            (circle.HasFill, circle.HasStroke, circle.StrokeColor)
        );
        // Half opacity lands on a whole byte: 0.5 × 255 = 127.5 becomes 128.
        Assert.Equal(new Color(1, 0, 0, 128 / 255f), Assert.Single(data.Ellipses).FillColor);
    }

    [Fact]
    public void A_curve_can_be_walked_by_distance()
    {
        // The points lie unevenly on purpose. Halfway by parameter is x = 19 / 8 = 2.375, halfway
        // by distance is 5, so mixing up the two shows at once.
        var line = new SvgBSpline(default, new(1, 0, 0), new(2, 0, 0), new(10, 0, 0));
        Assert.Equal(10, line.Length, 0.001f);
        Assert.Equal(5, line.EvaluatePositionFromDistance(5).X, 0.01f);
        Assert.Equal(5, line.ProgressToDistance(line.DistanceToProgress(5)), 0.01f);
        // A distance past the end stops at the end of the curve.
        Assert.Equal(1, line.DistanceToProgress(11));
        Assert.Equal(new(10, 0, 0), line.GetBounds().Size);
    }
}
