using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Pointing;

/// <summary>The element that the keyboard works on. Tab and arrows move it, Enter and Space press.</summary>
public sealed class Focus(UserInterface ui, Keyboard keyboard)
{
    static readonly (Key Key, Vector2 Way)[] arrows =
    [
        (Key.Left, -Vector2.UnitX),
        (Key.Right, Vector2.UnitX),
        (Key.Up, Vector2.UnitY),
        (Key.Down, -Vector2.UnitY),
    ];

    readonly List<Element> reachable = [];
    readonly PointerEvent press = new();

    public Element? Current { get; private set; }

    public void Set(Element? element, bool byKeys = false)
    {
        if (element == Current)
            return;
        var before = Current;
        Current = element;
        if (before is { IsAlive: true })
            ((IFocusable)before).OnFocus(false, byKeys);
        (element as IFocusable)?.OnFocus(true, byKeys);
    }

    internal void PointerPressed(Element? hit)
    {
        for (var element = hit; element != null; element = element.Parent as Element)
            if (element is IFocusable { TakesFocus: true })
            {
                Set(element);
                return;
            }
        Set(null);
    }

    internal void Step()
    {
        if (Current is { ActiveInHierarchy: false } or { IsAlive: false })
            Set(null);
        if (Current is IFocusable focusable && focusable.OnKeys(keyboard))
            return;
        if (keyboard.Pressed(Key.Tab))
            Move(keyboard.Held(Key.Shift) ? -1 : 1);
        else if (Current == null)
            return;
        else if (keyboard.Pressed(Key.Enter) || keyboard.Pressed(Key.Space))
            Press(Current);
        else
            foreach (var (key, way) in arrows)
                if (keyboard.Pressed(key))
                    Move(way);
    }

    void Press(Element element)
    {
        press.Position = press.Start = element.ScreenRect.Center;
        element.Get<IPointerDown>()?.OnPointerDown(press);
        element.Get<IPointerUp>()?.OnPointerUp(press);
        element.Get<IPointerClick>()?.OnPointerClick(press);
    }

    void Move(int step)
    {
        CollectReachable();
        if (reachable.Count == 0)
            return;
        var at = Current == null ? -1 : reachable.IndexOf(Current);
        if (at < 0 && step < 0)
            at = 0;
        Set(reachable[(at + step + reachable.Count) % reachable.Count], byKeys: true);
    }

    /// <summary>To the nearest one in a direction; those to the side count as further away.</summary>
    void Move(Vector2 way)
    {
        CollectReachable();
        var from = Current!.ScreenRect.Center;
        Element? best = null;
        var shortest = float.PositiveInfinity;
        foreach (var element in reachable)
        {
            var path = element.ScreenRect.Center - from;
            var ahead = Vector2.Dot(path, way);
            var aside = MathF.Abs(Vector2.Dot(path, new(way.Y, way.X)));
            if (element == Current || ahead < 1 || ahead + 2 * aside >= shortest)
                continue;
            shortest = ahead + 2 * aside;
            best = element;
        }
        if (best != null)
            Set(best, byKeys: true);
    }

    void CollectReachable()
    {
        reachable.Clear();
        foreach (var root in ui.Roots)
            Collect(root);
    }

    void Collect(Node node)
    {
        if (node is not Element { Active: true, IsInteractive: true, Alpha: > 0 } element)
            return;
        if (element is IFocusable { TakesFocus: true } && CanBePressed(element))
            reachable.Add(element);
        foreach (var child in element.Children)
            Collect(child);
    }

    /// <summary>Not covered by anything; what a list has scrolled away can be reached if the list itself can.</summary>
    bool CanBePressed(Element element)
    {
        var point = element.ScreenRect.Center;
        var seen = element;
        for (
            var parent = element.Parent as Element;
            parent != null;
            parent = parent.Parent as Element
        )
            if (parent.Clips && !parent.ScreenRect.Contains(point))
                (seen, point) = (parent, parent.ScreenRect.Center);
        var hit = ui.Find(point);
        return seen.Holds(hit) || (seen != element && hit != null && hit.Holds(seen));
    }
}
