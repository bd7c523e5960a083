using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Engine.Interface.Scrolling;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Pointing;

/// <summary>
/// The element that the keyboard works on. Tab and arrows move it, Enter and Space press. In a screen or popup that has
/// just come they begin at its main button; in one that is in front again they go on where they were.
/// </summary>
public sealed class Focus(UserInterface ui, Keyboard keyboard)
{
    const double SecondsToSee = 0.4;

    static readonly (Key Key, Vector2 Way)[] arrows =
    [
        (Key.Left, -Vector2.UnitX),
        (Key.Right, Vector2.UnitX),
        (Key.Up, Vector2.UnitY),
        (Key.Down, -Vector2.UnitY),
    ];

    readonly Reachable reachable = new(ui);
    readonly PointerEvent press = new();

    /// <summary>The screens and popups that have come to the front, the latest last.</summary>
    readonly List<Area> areas = [];
    readonly List<ScrollView> lists = [];
    bool usesKeys;
    bool isPlayedWithKeys;
    double chosenAt = double.NegativeInfinity;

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
        if (element != null && Front is { } area && area.Root.Holds(element))
            area.Last = element;
    }

    /// <summary>A screen or popup has come to the front: keys go on there.</summary>
    /// <param name="again">It was in front before and only covered for a while.</param>
    public void Enter(Element root, bool again = false)
    {
        var area = again ? areas.Find(area => area.Root == root) : null;
        areas.RemoveAll(area => area.Root == root);
        areas.Add(area ?? new(root));
        usesKeys |= isPlayedWithKeys;
        // What lies over it keeps the keys.
        if (Current == null || LayerOf(Current) <= LayerOf(root))
            Set(area?.Place, usesKeys);
    }

    static int LayerOf(Node element)
    {
        while (element.Parent is { } parent)
            element = parent;
        return (element as InterfaceRoot)?.Order ?? 0;
    }

    /// <summary>The player plays with keys: what opens next shows at once which button they would press.</summary>
    public void PlayWithKeys() => isPlayedWithKeys = true;

    /// <summary>Whoever still lets blocks go doesn't mean the button that has just come.</summary>
    bool IsPlayingOn => Host.Current.Clock.UnscaledTime - chosenAt < SecondsToSee;

    /// <summary>The keys belong to the game again.</summary>
    public void Leave()
    {
        usesKeys = false;
        Set(null);
    }

    internal void PointerPressed(Element? hit)
    {
        usesKeys = isPlayedWithKeys = false;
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
        areas.RemoveAll(static area => !area.Root.IsAlive);
        if (Current is { ActiveInHierarchy: false } or { IsAlive: false })
            Set(null);
        if (Current is IFocusable focusable && focusable.OnKeys(keyboard))
            return;
        if (keyboard.Repeated(Key.Tab))
            MoveTo(Current == null ? Beginning ?? Beside() : Beside());
        else if (keyboard.Pressed(Key.Enter) || keyboard.Pressed(Key.Space))
        {
            if (!IsPlayingOn)
                Press(Current ?? Beginning);
        }
        else if (!Scroll())
            foreach (var (key, way) in arrows)
                if (keyboard.Repeated(key))
                    MoveTo(Current == null ? Beginning : Next(Current, way));
        if (usesKeys && Current == null && (LastPlace ?? Beginning) is { } place)
        {
            Set(place, byKeys: true);
            if (isPlayedWithKeys)
                chosenAt = Host.Current.Clock.UnscaledTime;
            isPlayedWithKeys = false;
        }
    }

    /// <summary>From a popup that is closing no arrow leads to what appears behind it: there the keys mean something else.</summary>
    Element? Next(Element from, Vector2 way)
    {
        var next = reachable.Towards(from, way);
        return
            next == null
            || reachable.CanBePressed(from)
            || areas.FindLast(area => area.Root.Holds(from))?.Root.Holds(next) != false
            ? next
            : null;
    }

    Element? Beside() => reachable.Step(Current, keyboard.Held(Key.Shift) ? -1 : 1);

    Area? Front => areas.FindLast(static area => area.Root.ActiveInHierarchy);

    Element? Beginning => Front is { } area ? reachable.BeginningOf(area.Root) : null;

    /// <summary>Where the keys were before something covered it that has gone by now.</summary>
    Element? LastPlace => Front?.Place is { } place && reachable.CanBePressed(place) ? place : null;

    /// <summary>Presses an element as a player does, if a player could.</summary>
    public void Press(Element? element)
    {
        // A popup may have come over it meanwhile.
        if (element is not { ActiveInHierarchy: true } || !reachable.CanBePressed(element))
            return;
        press.Position = press.Start = element.ScreenRect.Center;
        element.Get<IPointerDown>()?.OnPointerDown(press);
        element.Get<IPointerUp>()?.OnPointerUp(press);
        element.Get<IPointerClick>()?.OnPointerClick(press);
    }

    /// <summary>Lists can be read to their ends although there may be nothing to press in them.</summary>
    bool Scroll()
    {
        var pages =
            keyboard.Repeated(Key.PageDown) ? 0.8f
            : keyboard.Repeated(Key.PageUp) ? -0.8f
            : keyboard.Pressed(Key.End) ? float.PositiveInfinity
            : keyboard.Pressed(Key.Home) ? float.NegativeInfinity
            : 0;
        if (pages == 0 || Front is not { } area)
            return false;
        area.Root.CollectInChildren(lists);
        var list = lists.Find(static list => !list.IsHorizontal && list.Range > 0);
        lists.Clear();
        list?.ScrollBy(pages * list.Size.Y);
        return list != null;
    }

    void MoveTo(Element? element)
    {
        if (element == null)
            return;
        usesKeys = true;
        Set(element, byKeys: true);
        for (var parent = element.Parent; parent != null; parent = parent.Parent)
            (parent as ScrollView)?.ShowAt(element);
    }

    sealed class Area(Element root)
    {
        public Element Root { get; } = root;
        public Element? Last { get; set; }
        public Element? Place => Last is { IsAlive: true, ActiveInHierarchy: true } ? Last : null;
    }
}
