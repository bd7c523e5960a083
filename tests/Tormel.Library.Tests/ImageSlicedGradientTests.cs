/*
 * Checks the mesh of a sliced image whose gradient runs once over the whole image instead of anew
 * in each part. Cut builds an image at (5, 5) with fixed texture borders; the tests then read
 * positions, Uv for the texture and Uv2 for the gradient.
 */
using System.Numerics;
using Tormel.Library.Interface;
using Xunit;

namespace Tormel.Library.Tests;

public sealed class ImageSlicedGradientTests
{
    static ImageSlicedGradient Cut(Vector2 size, Border border, bool fillCenter = true)
    {
        var image = new ImageSlicedGradient { FillCenter = fillCenter };
        image.GenerateSlicedSprite(
            new(5, 5),
            size,
            size,
            border,
            default,
            (Vector2.Zero, Vector2.One),
            (new(0.25f), new(0.75f))
        );
        return image;
    }

    [Theory]
    [InlineData(true, 9)]
    [InlineData(false, 8)]
    public void One_gradient_lies_over_all_parts(bool fillCenter, int parts)
    {
        var image = Cut(new(100, 50), new(10, 10, 20, 10), fillCenter);
        // Each part has four vertices and two triangles of three indices.
        Assert.Equal((parts * 4, parts * 6), (image.Vertices.Count, image.Triangles.Count));
        Assert.Equal(
            (new(5, 5), Vector2.Zero),
            (image.Vertices[0].Position, image.Vertices[0].Uv2)
        );
        // The third vertex of a part is its far corner, here and at index 2.
        var last = image.Vertices[^2];
        Assert.Equal((new(105, 55), Vector2.One), (last.Position, last.Uv2));
        // The first part ends where the border does, on the image and on the texture.
        var inner = image.Vertices[2];
        // The border of 10 is 0.1 of the width 100 and 0.2 of the height 50.
        Assert.Equal((new(0.1f, 0.2f), new(0.25f)), (inner.Uv2, inner.Uv));
    }

    /// <summary>
    /// Across, 20 + 40 is twice the width 30, so both are halved; 5 + 5 fits into 50 and stays.
    /// </summary>
    [Fact]
    public void Borders_longer_than_the_image_meet_in_proportion() =>
        Assert.Equal(
            new Border(10, 5, 20, 5),
            ImageSlicedGradient.GetAdjustedBorders(new(20, 5, 40, 5), new(30, 50), new(30, 50))
        );
}
