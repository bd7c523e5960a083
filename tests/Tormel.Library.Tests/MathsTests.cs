/*
 * Pins down the maths helpers for vectors, numbers, shapes, directions and curves, together with
 * the random generators. Cases lists a name, a result and the expected value for each operation,
 * and Gives compares them row by row; calls that must throw have a test of their own. Many rows
 * fix an answer that a caller might not guess, such as which limit wins or what an empty input
 * gives, so read them before changing a helper.
 */
using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Library.Maths;
using Xunit;
using Bezier = Tormel.Library.Maths.Bezier;
using MathExtensions = Tormel.Library.Maths.MathExtensions;

namespace Tormel.Library.Tests;

/// <summary>
/// Some rows need working out. Clamping 5 between 9 and 3 first raises it to 9 and then lowers it
/// to 3, so the upper limit wins. Slerp turns counter-clockwise by the angle between the vectors,
/// so a goal at -y is missed and +y reached. The tangent of three points goes on past the end: at t
/// = 2 it is 2 * -1 * 1 + 2 * 2 * 2 = 6. That of four points stops at t = 1: 3 * (6 - 2) = 12.
/// </summary>
public class MathsTests
{
    /// <summary>What each operation gives, beside what it should.</summary>
    public static TheoryData<string, object, object> Cases =>
        new()
        {
            // Vectors
            {
                "slerp",
                Near(new Vector2(1, 0).Slerp(new(0, 1), 0.5f)),
                Near(new(0.7071f, 0.7071f))
            },
            {
                "slerp turns one way only",
                Near(Vector2.UnitX.Slerp(-Vector2.UnitY, 1)),
                Near(new(0, 1))
            },
            {
                "truncated",
                new Vector2(2.7f, -2.7f).ToVector2IntTruncated(),
                new Vector2Int(2, -2)
            },
            {
                "halves to even",
                new Vector2(2.5f, -3.5f).ToVector2IntRounded(),
                new Vector2Int(2, -4)
            },
            { "floor", new Vector2(-0.5f, 0.5f).FloorToInt(), new Vector2Int(-1, 0) },
            { "ceiling", new Vector2(-0.5f, 0.5f).CeilToInt(), new Vector2Int(0, 1) },
            { "v.x to z", new Vector2(1, 2).ZY(3), new Vector3(3, 2, 1) },
            { "largest of three", new Vector3(1, 5, 2).MaxComponent(), 5f },
            { "smallest of three", new Vector3(1, 5, -2).MinComponent(), -2f },
            {
                "mixed-up ends: the upper wins",
                new Vector2(5, 5).Clamp(new(9, 0), new(3, 9)),
                new Vector2(3, 5)
            },
            {
                "reciprocal of zero",
                new Vector2(0, 2).Reciprocal(),
                new Vector2(float.PositiveInfinity, 0.5f)
            },
            {
                "quarter turn about x",
                new Vector3(1, 2, 3).PerpendicularClockwiseYZ(),
                new Vector3(1, 3, -2)
            },
            { "sign", new Vector3Int(-3, 0, 7).Sign(), new Vector3Int(-1, 0, 1) },
            {
                "slanting stays slanting",
                new Vector2Int(-4, 9).Normalized(),
                new Vector2Int(-1, 1)
            },
            { "to the side plane", new Vector2Int(2, 3).ToVector3YZ(1), new Vector3(1, 2, 3) },
            { "no points, no middle", Array.Empty<Vector3>().GetCenter(), Vector3.Zero },
            {
                "nearest of two equal ones",
                new Vector2Int[] { new(1, 0), new(-1, 0) }.GetClosestElementToPosition(
                    Vector2.Zero
                ),
                new Vector2Int(1, 0)
            },
            {
                "nearest of none",
                Array.Empty<Vector2>().GetClosestElementToPosition(new Vector2(3)),
                Vector2.Zero
            },
            {
                "nearest of none in space",
                Array.Empty<Vector3>().GetClosestElementToPosition(Vector3.One),
                Vector3.Zero
            },
            {
                "bounds",
                new Vector2[] { new(1, 5), new(-1, 2) }.GetBounds(),
                new Rect(-1, 2, 2, 3)
            },
            { "steps between cells", new Vector3Int(1, 2, 3).ManhattanDistance(new(3, 0, 3)), 4 },
            // Numbers
            { "decimals keep the sign", (-1.25f).GetDecimals(), -0.25f },
            { "rounded to even", 0.125f.Round(2), 0.12f },
            { "half a millisecond", 0.0625f.ToSeconds().TotalMilliseconds, 63.0 },
            { "the smallest has no opposite", int.MinValue.Abs(), int.MinValue },
            { "0 is a power of two", 0.IsPowerOfTwo(), true },
            { "odd below zero", (-3).IsOdd(), true },
            { "all of none", MathExtensions.GetNormalizedFactor(0, 0), 1f },
            { "beyond the end", MathExtensions.GetNormalizedFactor(7f, 5f), 1f },
            { "by nothing", MathExtensions.Divide(3, 0), 0f },
            { "lerp stays within", MathExtensions.Lerp(1.0, 3.0, 2), 3.0 },
            { "largest without others", (-5).Max(), 0 },
            { "smallest without others", 5f.Min(), 0f },
            { "largest", 2f.Max(1, 7, 3), 7f },
            { "whole numbers clamp to a float", 9.Clamp(0, 5), 5f },
            { "hardly zero", 1e-7f.IsApproximatelyZero(), false },
            { "two digits", 123456.RoundToSignificantDigits(2), 120000 },
            { "one digit", (-987m).RoundToSignificantDigits(1), -1000m },
            // Shapes
            { "right side", new RectInt(0, 0, 4, 2).GetRight(1), new Vector2(5, 1) },
            { "lower side", new RectInt(0, 0, 4, 2).GetDown(), new Vector2(2, 0) },
            {
                "cells of a width below zero",
                string.Join(
                    ' ',
                    new RectInt(3, 1, -2, 2).GetPositionsWithin().Select(cell => (cell.X, cell.Y))
                ),
                "(1, 1) (2, 1) (1, 2) (2, 2)"
            },
            {
                "cut to whole cells",
                new Bounds(new(0.5f), new(2.4f)).ToRectIntXYUnsafe(),
                new RectInt(0, 0, 2, 2)
            },
            {
                "crossing boxes don't count",
                new Bounds(default, new(1, 9, 1)).IntersectsBounds(new(default, new(9, 1, 9))),
                false
            },
            // Directions and curves
            {
                "a row of directions",
                new[] { CardinalDirection.Left, CardinalDirection.Up }
                    .AddDirection(CardinalDirection.Down)
                    .ToArray(),
                new[] { CardinalDirection.Up, CardinalDirection.Right }
            },
            {
                "three quarter turns",
                new Vector2(1, 2).RotateByDirection(CardinalDirection.Down),
                new Vector2(2, -1)
            },
            {
                "halfway is upright",
                new Vector2Int(1, -1).RoundToDirection(),
                CardinalDirection.Down
            },
            { "descending", OrdinalAlignment.Descending.GetAngle(), 315f },
            { "beyond the end of three points", Bezier.GetTangent(0, 1, 3, 2f), 6f },
            { "within the ends of four points", Bezier.GetTangent(0, 1, 2, 6, 2f), 12f },
        };

    /// <summary>
    /// The operations run while Cases builds its rows, not in this method, so one that throws takes
    /// the whole table with it. Rounding differs between rows: vectors and Round take halves to the
    /// even neighbour, so 2.5 gives 2 and 0.125 gives 0.12, while ToSeconds turns 62.5 milliseconds
    /// into 63. The two long boxes cross at the origin, but neither has a corner inside the other,
    /// and that doesn't count as an intersection.
    /// </summary>
    [Theory]
    [MemberData(nameof(Cases))]
    public void Gives(string operation, object result, object expected)
    {
        // The name only tells the rows apart in the test results.
        Assert.NotEmpty(operation);
        Assert.Equal(expected, result);
    }

    [Fact]
    public void WhatCantBeAnsweredIsAnError()
    {
        Assert.Throws<InvalidOperationException>(() => Array.Empty<Vector2>().MinComponents());
        // The double version throws without other numbers, while those for int and float in the
        // table give 0.
        Assert.Throws<InvalidOperationException>(() => 1.0.Max());
        // Limits in the wrong order are an error here, unlike for the vectors in the table.
        Assert.Throws<ArgumentException>(() => 1.0.Clamp(3, 2));
        Assert.Throws<ArgumentException>(() => 12m.RoundToSignificantDigits(0));
        // NaN and a number too large for a TimeSpan fail with different exceptions, so a caller
        // has to catch both.
        Assert.Throws<ArgumentException>(() => float.NaN.ToSeconds());
        Assert.Throws<OverflowException>(() => float.MaxValue.ToSeconds());
        Assert.Throws<ArithmeticException>(() => float.NaN.Sign());
        Assert.Throws<ArgumentOutOfRangeException>(() => ((OrdinalAlignment)2).GetAngle());
    }

    [Fact]
    public void ARectangleGrowsInPlace()
    {
        var rect = new RectInt(0, 0, 2, 2);

        // Gives its result by changing rect itself. The point (5, -1) moves the right side to 5
        // and the lower side to -1, and the upper side stays at 2, hence a height of 3. The width
        // is 5 and not 6, so the point ends up on the border and not in a cell of its own; (1, 1)
        // already lies inside.
        rect.Encapsulate([new(5, -1), new(1, 1)]);

        Assert.Equal(new RectInt(0, -1, 5, 3), rect);
    }

    [Fact]
    public void ASeedGivesItsRowWhoeverDraws()
    {
        var seeded = new SeedRandomGenerator(42);
        IRandomService service = new RandomService(42);
        // Takes a function instead of a service, so each draw asks for the current one.
        var forwarding = new CorvaneRandomServiceRandomGenerator(() => service);

        // Both start from the seed 42, so the generator and the service must draw the same numbers
        // in the same order.
        Assert.Equal(
            [seeded.NewInt(), seeded.NewInt()],
            new[] { forwarding.NewInt(), forwarding.NewInt() }
        );
        // The forwarding generator must follow this change without being made again, and its next
        // draw is the first one of seed 7.
        service = new RandomService(7);
        Assert.Equal(new RandomService(7).Int(3, 9), forwarding.NewInt(3, 9));
        // Fifty draws make it likely that a direction outside the enumeration would show up.
        Assert.All(Enumerable.Range(0, 50), _ => Assert.True(Enum.IsDefined(service.Direction())));
    }

    /// <summary>
    /// Rounds to three decimals so that small errors of sine and cosine don't matter. Adding 0
    /// turns a negative zero into a plain one, which would otherwise be written as "-0" and make
    /// equal vectors differ as text.
    /// </summary>
    static string Near(Vector2 v) => $"{Math.Round(v.X, 3) + 0} {Math.Round(v.Y, 3) + 0}";
}
