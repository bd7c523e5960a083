using System.Numerics;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Pointing;

/// <summary>Finds what the keyboard can get to: all that could be pressed now.</summary>
sealed class Reachable(UserInterface ui)
{
    readonly List<Element> found = [];

    /// <summary>The element that lies so many steps behind or before another one; the list has no end and begins at the top.</summary>
    public Element? Step(Element? from, int step)
    {
        CollectAll();
        if (found.Count == 0)
            return null;
        if (from == null && step > 0)
            return found.MaxBy(static element => element.ScreenRect.Center.Y);
        var at = from == null ? -1 : found.IndexOf(from);
        if (at < 0 && step < 0)
            at = 0;
        return found[(at + step + found.Count) % found.Count];
    }

    /// <summary>The nearest one in a direction; those to the side count as further away.</summary>
    public Element? Towards(Element from, Vector2 way)
    {
        CollectAll();
        var start = from.ScreenRect.Center;
        Element? best = null;
        var shortest = float.PositiveInfinity;
        foreach (var element in found)
        {
            var path = element.ScreenRect.Center - start;
            var ahead = Vector2.Dot(path, way);
            var aside = MathF.Abs(Vector2.Dot(path, new(way.Y, way.X)));
            if (element == from || ahead < 1 || ahead + 2 * aside >= shortest)
                continue;
            shortest = ahead + 2 * aside;
            best = element;
        }
        return best;
    }

    /// <summary>
    /// Where keys begin in a screen or popup: at its main button, else where its list was opened. Null while the main button
    /// is still on its way.
    /// </summary>
    public Element? BeginningOf(Element area)
    {
        if (FindFirstChoice(area) is { } choice)
            return CanBePressed(choice) ? choice : null;
        found.Clear();
        Collect(area);
        return found.Find(static element => SeenOf(element) == element) ?? found.FirstOrDefault();
    }

    /// <summary>Not covered by anything; what a list has scrolled away can be reached if the list itself can.</summary>
    public bool CanBePressed(Element element)
    {
        var seen = SeenOf(element);
        var hit = ui.Find(seen.ScreenRect.Center);
        return seen.Holds(hit) || (seen != element && hit != null && hit.Holds(seen));
    }

    /// <summary>The element itself, or the list that has scrolled it away.</summary>
    static Element SeenOf(Element element)
    {
        var seen = element;
        var point = element.ScreenRect.Center;
        for (
            var parent = element.Parent as Element;
            parent != null;
            parent = parent.Parent as Element
        )
            if (parent.Clips && !parent.ScreenRect.Contains(point))
                (seen, point) = (parent, parent.ScreenRect.Center);
        return seen;
    }

    static Element? FindFirstChoice(Element element)
    {
        if (!element.Active)
            return null;
        if (element is IFocusable { IsFirstChoice: true, TakesFocus: true })
            return element;
        for (var i = 0; i < element.Children.Count; i++)
            if (element.Children[i] is Element child && FindFirstChoice(child) is { } choice)
                return choice;
        return null;
    }

    void CollectAll()
    {
        found.Clear();
        for (var i = 0; i < ui.Roots.Count; i++)
            Collect(ui.Roots[i]);
    }

    void Collect(Node node)
    {
        if (node is not Element { Active: true, IsInteractive: true, Alpha: > 0 } element)
            return;
        if (element is IFocusable { TakesFocus: true } && CanBePressed(element))
            found.Add(element);
        for (var i = 0; i < element.Children.Count; i++)
            Collect(element.Children[i]);
    }
}
