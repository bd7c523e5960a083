/*
 * Pins down the results of the library's helpers for numbers, directions, points, boxes, splines,
 * lists and names, above all at their edges. The first two tests hold tables of pairs, the actual
 * value beside the expected one, and compare the two columns as sequences; the others call the
 * helpers step by step. A changed expectation here means changed behaviour for callers.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Library.Collections;
using Tormel.Library.Maths;
using Tormel.Library.Texts;
using Xunit;
using static Tormel.Library.Maths.CardinalDirection;
using BezierSpline = Tormel.Library.Maths.BezierSpline;
using MathExtensions = Tormel.Library.Maths.MathExtensions;

namespace Tormel.Library.Tests;

public class ArithmeticTests
{
    /// <summary>What a name promises beside what it gives: one line a promise.</summary>
    [Fact]
    public void Numbers()
    {
        // Upper ends are exclusive when cycling: 4 in the range 2 to 5 goes back to 2. Interval
        // sequences count steps from the start: 4, 7, 10 puts 10 at index 2, and 9 gives -1 as it
        // falls between steps. Alphabetical ids have no zero digit: 26 single letters and 676
        // pairs fill 0 to 701, so 702 is AAA. The powers of two are strictly greater or smaller,
        // so 4 leads to 8 and 8 to 4.
        var expected = new (object Is, object Should)[]
        {
            (10.IsInIntervalSequence(4, 9, 3), false),
            (10.GetIndexInIntervalSequence(4, 3), 2),
            (9.GetIndexInIntervalSequence(4, 3), -1),
            (4.GetIndexInIntervalSequence(4, 0), 0),
            (9.GetIndexInSequence(4, 3), 1),
            (string.Join("", Enumerable.Range(0, 7).Select(t => t.PingPong(3))), "0123210"),
            (4.IncrementAndCycle(2, 5), 2),
            (3.IncrementAndCycle(4), 0),
            (2.DecrementAndCycle(2, 5), 4),
            (0.DecrementAndCycle(4), 3),
            (0.ToAlphabeticalId(), "A"),
            (26.ToAlphabeticalId(), "AA"),
            (701.ToAlphabeticalId(), "ZZ"),
            (702.ToAlphabeticalId(), "AAA"),
            ((-5).ToAlphabeticalId(), ""),
            (0.NextPowerOfTwo(), 2),
            (4.NextPowerOfTwo(), 8),
            (5.NextPowerOfTwo(), 8),
            (2.PreviousPowerOfTwo(), 1),
            (5.PreviousPowerOfTwo(), 4),
            (8.PreviousPowerOfTwo(), 4),
            (MathExtensions.GetNormalizedFactor(0, 0), 1f),
            (MathExtensions.GetNormalizedFactor(7, 5), 1f),
            (MathExtensions.GetNormalizedFactor(-2, 5), 0f),
            (MathExtensions.GetNormalizedFactor(3f, 2f, 4f), 0.5f),
            (123456.0.RoundToSignificantDigits(2), 120000.0),
            ((-987.0).RoundToSignificantDigits(1), -1000.0),
            (7.4f.RoundToStep(2.5f), 7.5f),
            (1e-7f.IsApproximately(0), false),
            ((-0.5f).FromNormalizedRangeToBouncingSignedRange(), -1f),
            (0.5f.FromNormalizedRangeToBouncingSignedRange(), 1f),
            ((-1f).FromNormalizedRangeToBouncingSignedRange(), 0f),
        };
        Assert.Equal(expected.Select(e => e.Should), expected.Select(e => e.Is));
    }

    [Fact]
    public void Directions()
    {
        // Directions add up like their angles, counter-clockwise from Right at 0: Left 180 plus
        // Down 270 is 450, which is Up at 90. ToCardinalDirection lets any sideways part decide,
        // so (-3, 5) is Left, while RoundToDirection takes the longer part and gives a tie to the
        // vertical.
        var expected = new (object Is, object Should)[]
        {
            (Right.RotateCw(), Down),
            (Down.RotateCcw(), Right),
            (Up.RotateCw(5), Right),
            (Left.AddDirection(Down), Up),
            (Right.SubtractDirection(Up), Down),
            (default(Vector2Int).ToCardinalDirection(), Down),
            (new Vector2Int(1, 1).ToCardinalDirection(), Right),
            (new Vector2Int(-3, 5).ToCardinalDirection(), Left),
            (new Vector2(1, 1).RoundToDirection(), Up),
            (new Vector2(-2, 1).RoundToDirection(), Left),
            (new Vector2Int(1, 2).RotateByDirection(Down), new Vector2Int(2, -1)),
            (Down.GetAngle(), 270f),
            (Left.GetAlignment(), CardinalAlignment.Horizontal),
            (OrdinalDirection.BottomLeft.GetAngle(), 225f),
            (Left.Next(2), Right),
            (Down.Next(wrap: false), Down),
            (Right.Previous(), Down),
        };
        Assert.Equal(expected.Select(e => e.Should), expected.Select(e => e.Is));
        // Ordering by a direction puts the element furthest along it first.
        Assert.Equal(
            [new(2, 0), new(1, 0), new(0, 0)],
            new Vector2Int[] { new(0, 0), new(2, 0), new(1, 0) }.OrderByDirection(Right)
        );
        Assert.Throws<ArgumentOutOfRangeException>(() => ((CardinalDirection)4).GetAngle());
    }

    [Fact]
    public void Points_and_boxes()
    {
        // With the pivot in the middle, three places span two steps, so the row starts one step
        // before the origin.
        var row = Enumerable
            .Range(0, 3)
            .Select(i => Vector2.Zero.GetPositionWithPivotOffset(new(0.5f), new(1, 0), 3, i));
        Assert.Equal([new(-1, 0), new(0, 0), new(1, 0)], row);
        // A box of size 2 around its centre reaches 1 to each side, so the centre can't come
        // nearer than 1 to the lower limit.
        Assert.Equal(
            new Vector3(1),
            new Vector3(0.5f).ClampSizePivot(new(2), new(0.5f), Vector3.Zero, new(10))
        );
        Assert.True(Vector2.Distance(new(0, 1), Vector2.UnitX.Rotate(90)) < 1e-6f);
        Assert.Equal(new(3, 0), Vector2.Zero.MoveTowards(new(5, 0), 3));
        Assert.Equal(new(5, 0), Vector2.Zero.MoveTowards(new(5, 0), 9));
        Assert.Equal(
            new(4, 0),
            new Vector2(4, 7).FindClosestPointOnLine(new(1, 0), new(9, 0), out var along)
        );
        // The last result is the distance from the line's start, 4 - 1, and not a fraction of its
        // length.
        Assert.Equal(3, along);

        Assert.Equal(
            [new(0, 0), new(1, 0), new(0, 1), new(1, 1)],
            new Vector2Int(2, 2).EnumerateMatrixPositions()
        );
        Assert.Equal([new(1, 1), new(2, 1)], new RectInt(1, 1, 2, 1).GetPositionsWithin());
        // Starts from the middle of the side that faces the direction: (4, 1) and one further is
        // (5, 1).
        Assert.Equal(new(5, 1), new RectInt(0, 0, 4, 2).GetPositionInDirection(Right, 1));
        Assert.Equal(new(2, -1), new RectInt(0, 0, 4, 2).GetPositionInDirection(Down, 1));

        // The nearest point is the corner (2, 2), 3 and 4 away.
        Assert.Equal(5, new Rect(0, 0, 2, 2).DistanceTo(new(5, 6)));
        // Scaling keeps the centre (1, 2), so the corner moves as the size becomes 4 by 2.
        Assert.Equal(new(-1, 1, 4, 2), new Rect(0, 0, 2, 4).Scale(2, 0.5f));
        Assert.True(new Rect(0, 0, 2, 2).Intersects(new(1, 1, 2, 2), out var shared));
        Assert.Equal(new(1, 1, 1, 1), shared);
        // Boxes that only share an edge don't intersect.
        Assert.False(new Rect(0, 0, 1, 1).Intersects(new(1, 0, 1, 1), out _));
        // The lower corner is (0, -1, 0), so the origin lies at 0 across and halfway up; the axis
        // without size gives 0.5 instead of a division by zero.
        Assert.Equal(
            new Vector3(0, 0.5f, 0.5f),
            new Bounds(new(0.5f, 0, 0), new(1, 2, 0)).GetPivot()
        );
    }

    [Fact]
    public void A_spline_keeps_its_joints_smooth_and_knows_its_length()
    {
        var spline = new BezierSpline();
        spline.AddCurve();
        // Two curves share point 3, so half of the parameter range ends exactly there.
        Assert.Equal(spline.GetControlPoint(3), spline.GetLocalPoint(0.5f));
        Assert.Equal(new Vector3(6, 0, 0), spline.GetLocalPoint(1));

        spline.SetControlPointMode(3, BezierControlPointMode.Mirrored);
        var joint = spline.GetControlPoint(3);
        Assert.Equal(joint - spline.GetControlPoint(2), spline.GetControlPoint(4) - joint);
        spline.SetControlPoint(3, joint + Vector3.UnitY);
        // Only the joint was set, yet the point before it has to fit the joint's new place.
        Assert.Equal(new Vector3(2, 2, 0), spline.GetControlPoint(2));

        var half = spline.GetLocalPoint(spline.GetTForDistance(spline.SplineLength / 2));
        // Half the length need not fall on t = 0.5, so a range is checked.
        Assert.InRange(half.X, 2.5f, 3.5f);
        Assert.Equal(1, spline.GetTForDistance(100));
    }

    [Fact]
    public void Lists_and_names()
    {
        List<int> numbers = [1, 3, 5];
        // Inserts before the first element for which the function holds: 4 goes before 5, at index
        // 2. For 9 there is none, so it goes to the end.
        Assert.Equal(2, numbers.InsertByFunc(4, (added, other) => added < other));
        Assert.Equal(4, numbers.InsertByFunc(9, (added, other) => added < other));
        Assert.False(numbers.AddIfDoesNotContain(9));
        Assert.True(numbers.TryPop(out var first));
        // TryPop takes from the front of the list, not from its end.
        Assert.Equal((1, 4), (first, numbers.Count));

        // Each capital starts a word of its own, so abbreviations fall apart.
        Assert.Equal("u_r_l_path", "URLPath".CamelCaseToUnderscoreCase());
        Assert.Equal("big box", "Big Box".CamelCaseToUnderscoreCase());
        Assert.Equal("level_complete_popup", "Level Complete Popup".ToUnderscoreCase());
        Assert.Equal("<color=#FFEB04>x</color>", "x".Colorize(new(1, 0.92156863f, 0.015686275f)));
    }
}
