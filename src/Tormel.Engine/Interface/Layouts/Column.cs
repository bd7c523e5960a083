/*
 * Stacks the seated children downwards. Measuring adds up their heights and takes the widest for
 * its own width; arranging asks for the heights again at the real width, shares out what is left
 * and seats each child.
 */
using System.Numerics;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Layouts;

/// <summary>Children from top to bottom.</summary>
public class Column(Node? parent = null) : Line("column", parent)
{
    protected override Vector2 MeasureChildren(float width)
    {
        var size = new Vector2(0, Gaps);
        foreach (var child in Seated)
        {
            var needs = child.Needs(width);
            size = new(Math.Max(size.X, needs.X), size.Y + needs.Y);
        }
        return size;
    }

    protected override void Arrange(Vector2 room)
    {
        var free = room.Y - Gaps - Seated.Sum(child => child.Needs(room.X).Y);
        var growth = Growth;
        // Free room may be negative: centred children then stick out equally at both ends.
        var y = growth > 0 ? 0 : free * Before(Along);
        foreach (var child in Seated)
        {
            var needs = child.Needs(room.X);
            var width = Across == Align.Stretch ? room.X : Math.Min(needs.X, room.X);
            var height = needs.Y;
            // With 90 free and Grow values of 1 and 2, the heights grow by 30 and 60.
            if (growth > 0 && free > 0)
                height += free * child.Grow / growth;
            var x = (room.X - width) * Before(Across);
            child.Seat(Padding.Left + x, Padding.Top + y, new(width, height));
            y += height + Spacing;
        }
    }
}
