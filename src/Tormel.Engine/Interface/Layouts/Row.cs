/*
 * Seats children side by side. Measuring and arranging both start with FindWidths, which fills the
 * shared list of widths in the order of Seated. Heights are asked for only after that, because a
 * child's height may depend on the width it gets.
 */
using System.Numerics;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Layouts;

/// <summary>Children from left to right. Where it is too narrow for them, texts give way and pictures don't.</summary>
public class Row(Node? parent = null) : Line("row", parent)
{
    readonly List<float> widths = [];

    /// <summary>
    /// The row can give up as much as its children together; with a width of its own, or with
    /// nothing to give inside, the base decides.
    /// </summary>
    internal override float Slack
    {
        get
        {
            var inner = OwnsWidth || !GivesWay ? 0 : Seated.Sum(static child => child.Slack);
            return inner > 0 ? inner : base.Slack;
        }
    }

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
            // A text with too many lines gets smaller.
            if (Seated[i] is Label)
                height = Math.Min(height, room.Y);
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
        // Sharing out endless room would make widths infinite or NaN.
        if (float.IsPositiveInfinity(free))
            return;
        var growth = Growth;
        var slack = free < 0 ? Seated.Sum(static child => child.Slack) : 0;
        // Widths 150 and 100 in a room of 200 leave free = -50; with Slack 100 and 0 the first
        // shrinks to 100. The limit of -1 keeps a child from losing more than its slack.
        for (var i = 0; i < widths.Count; i++)
            if (free > 0 && growth > 0)
                widths[i] += free * Seated[i].Grow / growth;
            else if (slack > 0)
                widths[i] += Math.Max(free / slack, -1) * Seated[i].Slack;
    }
}
