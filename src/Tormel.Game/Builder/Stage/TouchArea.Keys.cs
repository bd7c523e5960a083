using Tormel.Engine.Input;

namespace Tormel.Game.Builder.Stage;

// The board without a mouse: the arrows lead a ring from cell to cell, and beyond the last one to the buttons. Space or
// Enter taps what stands there, for as long as it is held. With Shift the arrows move it.
partial class TouchArea : IFocusable
{
    static readonly (Key Key, Vector2Int Way)[] arrows =
    [
        (Key.Left, new(-1, 0)),
        (Key.Right, new(1, 0)),
        (Key.Up, new(0, 1)),
        (Key.Down, new(0, -1)),
    ];

    readonly CellRing ring;
    bool isPressed;

    public bool TakesFocus => touch.IsOn;

    public void OnFocus(bool has, bool byKeys)
    {
        ring.IsShown = has && byKeys;
        if (!has)
            LetGo();
    }

    public bool OnKeys(Keyboard keyboard)
    {
        if (!touch.IsOn)
            return false;
        if (isPressed && !keyboard.Held(Key.Space) && !keyboard.Held(Key.Enter))
            LetGo();
        if (keyboard.Pressed(Key.Space) || keyboard.Pressed(Key.Enter))
        {
            ring.IsShown = isPressed = true;
            touch.Press(ring.Point);
            return true;
        }
        foreach (var (key, way) in arrows)
        {
            if (!keyboard.Repeated(key))
                continue;
            LetGo();
            if (!ring.IsShown)
                return ring.IsShown = true;
            if (!keyboard.Held(Key.Shift))
                return ring.Go(way);
            // Who moves a thing stays on the board, also where it goes no further.
            if (touch.Push(ring.Cell, way))
                ring.Go(way);
            return true;
        }
        return false;
    }

    void LetGo()
    {
        if (!isPressed)
            return;
        isPressed = false;
        touch.Release();
    }

    /// <summary>
    /// Whoever begins to use keys begins on the board, unless something lies over it. A thing that is dragged to the border
    /// takes the board along.
    /// </summary>
    sealed class Taking : Behaviour
    {
        protected override void OnUpdate()
        {
            var focus = Host.Current.Interface.Focus;
            var area = (TouchArea)Node;
            area.touch.ScrollAtBorder();
            if (
                focus.Current == null
                && area.TakesFocus
                && !ModalService.Instance.HasAnyModalUi
                && Array.Exists(arrows, static arrow => Host.Current.Keyboard.Pressed(arrow.Key))
            )
                focus.Set(area, byKeys: true);
        }
    }
}
