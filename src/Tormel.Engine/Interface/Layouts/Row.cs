using System.Numerics;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Layouts;

/// <summary>Children from left to right. Where it is too narrow for them, texts give way and pictures don't.</summary>
public class Row(Node? parent = null) : Line("row", parent)
{
    readonly List<float> widths = [];

    protected override Vector2 MeasureChildren(float width)
    {
        FindWidths(width);
        var height = 0f;
        for (var i = 0; i < Seated.Count; i++)
            height = Math.Max(height, Seated[i].Needs(widths[i]).Y);
        return new(Gaps + widths.Sum(), height);
    }

    protected override void Arrange(Vector2 room)
    {
        FindWidths(room.X);
        var x = (room.X - Gaps - widths.Sum()) * Before(Along);
        for (var i = 0; i < Seated.Count; i++)
        {
            var height = Across == Align.Stretch ? room.Y : Seated[i].Needs(widths[i]).Y;
            var y = (room.Y - height) * Before(Across);
            Seated[i].Seat(Padding.Left + x, Padding.Top + y, new(widths[i], height));
            x += widths[i] + Spacing;
        }
    }

    void FindWidths(float room)
    {
        widths.Clear();
        foreach (var child in Seated)
            widths.Add(child.Needs().X);
        var free = room - Gaps - widths.Sum();
        if (float.IsPositiveInfinity(free))
            return;
        var growth = Growth;
        var soft = free < 0 ? Seated.Select((child, i) => child.GivesWay ? widths[i] : 0).Sum() : 0;
        for (var i = 0; i < widths.Count; i++)
            if (free > 0 && growth > 0)
                widths[i] += free * Seated[i].Grow / growth;
            else if (free < 0 && soft > 0 && Seated[i].GivesWay)
                widths[i] = Math.Max(0, widths[i] * (1 + free / soft));
    }
}
