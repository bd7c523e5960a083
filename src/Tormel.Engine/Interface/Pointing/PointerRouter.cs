using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Engine.Interface.Scrolling;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Pointing;

/// <summary>Tells elements what the pointer does to them.</summary>
sealed class PointerRouter(UserInterface ui, Pointer pointer, Keyboard keyboard)
{
    readonly PointerEvent now = new();
    readonly List<Behaviour> listening = [];
    Element? hit;
    object? hovered;
    Node? pressed;
    object? clickable;
    IDrag? dragged;
    bool ownsPress;
    bool mayDrag;

    /// <summary>What the last press met; nothing when it was the game behind the interface.</summary>
    (object? Target, Vector2 Place, double Time) last = (null, default, double.NegativeInfinity);

    /// <summary>The pointer is over the interface, or was pressed there and is still down.</summary>
    public bool IsOver => pointer.Held || pointer.Up ? ownsPress : hit != null;

    public void Step()
    {
        now.Position = pointer.Position;
        now.Delta = pointer.Delta;
        now.Wheel = pointer.Wheel;
        hit = ui.Find(pointer.Position);
        Hover();
        if (pointer.Wheel != 0)
            Wheel();
        if (pointer.Down)
            Press();
        else if (pointer.Held)
            Drag();
        if (pointer.Up)
            Release();
    }

    /// <summary>Upright lists come before those that run sideways, and what can't move lets others have it.</summary>
    void Wheel()
    {
        IPointerWheel? sideways = null;
        for (Node? node = hit; node != null; node = node.Parent)
            switch (node.Get<IPointerWheel>())
            {
                case null or ScrollView { Range: <= 0 }:
                    break;
                case ScrollView { IsHorizontal: true } list when !keyboard.Held(Key.Shift):
                    sideways ??= list;
                    break;
                case var other:
                    other.OnWheel(now);
                    return;
            }
        sideways?.OnWheel(now);
    }

    void Hover()
    {
        var target = (object?)Target<IPointerEnter>() ?? Target<IPointerExit>();
        if (target == hovered)
            return;
        var left = hovered;
        hovered = target;
        if (IsThere(left))
            (left as IPointerExit)?.OnPointerExit(now);
        (target as IPointerEnter)?.OnPointerEnter(now);
    }

    void Press()
    {
        now.Start = pointer.Position;
        dragged = null;
        clickable = Target<IPointerClick>();
        if (IsMeantForSomethingElse())
        {
            // It can still be dragged.
            (ownsPress, mayDrag, clickable, pressed) = (true, hit != null, null, null);
            return;
        }
        last = (clickable, pointer.Position, Host.Current.Clock.UnscaledTime);
        ownsPress = hit != null;
        mayDrag = ownsPress;
        pressed = OwnerOf<IPointerDown>() ?? OwnerOf<IPointerUp>();
        ui.Focus.PointerPressed(hit);
        if (pressed is not { } target)
            return;
        foreach (var behaviour in BehavioursOf(target))
            (behaviour as IPointerDown)?.OnPointerDown(now);
        (target as IPointerDown)?.OnPointerDown(now);
    }

    /// <summary>
    /// Many people click twice out of habit. What has come in place of the thing that they meant, be it a button or a block, isn't
    /// pressed by that.
    /// </summary>
    bool IsMeantForSomethingElse() =>
        last.Target != clickable
        && Host.Current.Clock.UnscaledTime - last.Time < Pointer.DoubleClickSeconds
        && Vector2.Distance(pointer.Position, last.Place) < Pointer.Steady;

    void Drag()
    {
        if (mayDrag && Vector2.Distance(now.Start, now.Position) > Pointer.Steady)
            BeginDrag();
        if (dragged != null && IsThere(dragged) && now.Delta != Vector2.Zero)
            dragged.OnDrag(now);
    }

    void BeginDrag()
    {
        mayDrag = false;
        last.Time = double.NegativeInfinity;
        dragged = FindDrag();
        if (dragged == null)
            return;
        if (dragged != clickable)
        {
            clickable = null;
            EndPress();
        }
        dragged.OnBeginDrag(now);
    }

    IDrag? FindDrag()
    {
        for (Node? node = ui.Find(now.Start); node != null; node = node.Parent)
            if (node.Get<IDrag>() is { } candidate && candidate.TakesDrag(now))
                return candidate;
        return null;
    }

    void Release()
    {
        var (wasDragged, wasClickable) = (dragged, clickable);
        dragged = null;
        clickable = null;
        mayDrag = false;
        EndPress();
        if (wasClickable != null && wasClickable == Target<IPointerClick>())
            ((IPointerClick)wasClickable).OnPointerClick(now);
        if (wasDragged != null && IsThere(wasDragged))
            wasDragged.OnEndDrag(now);
    }

    void EndPress()
    {
        var target = pressed;
        pressed = null;
        if (target is not { IsAlive: true })
            return;
        foreach (var behaviour in BehavioursOf(target))
            (behaviour as IPointerUp)?.OnPointerUp(now);
        (target as IPointerUp)?.OnPointerUp(now);
    }

    /// <summary>Those of this moment: what they do when they hear of a press may add and remove others.</summary>
    List<Behaviour> BehavioursOf(Node node)
    {
        listening.Clear();
        listening.AddRange(node.Behaviours);
        return listening;
    }

    /// <summary>The nearest node of which anything hears of an event; then all on that node do.</summary>
    Node? OwnerOf<T>()
        where T : class
    {
        for (Node? node = hit; node != null; node = node.Parent)
            if (node.Get<T>() != null)
                return node;
        return null;
    }

    T? Target<T>()
        where T : class => hit?.GetInParents<T>();

    static bool IsThere(object? handler) =>
        handler switch
        {
            Node node => node.IsAlive,
            Behaviour behaviour => behaviour.IsAlive,
            _ => false,
        };
}
