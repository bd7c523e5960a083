namespace Tormel.Engine.Input;

public enum Key
{
    Escape,
    Enter,
    Space,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    Shift,
    Control,
    F1,
    F2,
    F3,
    F11,
    F12,
    Plus,
    Minus,
}

/// <summary>Keys by what they mean to the game, and the text typed in this step.</summary>
public sealed class Keyboard
{
    const int StepsToFirstRepeat = 27;
    const int StepsBetweenRepeats = 4;

    readonly HashSet<Key> held = [];
    readonly HashSet<Key> pressed = [];
    readonly Queue<(Key Key, bool IsDown)> edges = new();
    string queuedText = "";
    Key latest;
    int stepsHeld;

    /// <summary>What was typed in this step, as text.</summary>
    public string Text { get; private set; } = "";

    /// <summary>It went down in this step. Holding it is still one press.</summary>
    public bool Pressed(Key key) => pressed.Contains(key);

    /// <summary>The same, and then again and again while it is held: for moving about and deleting.</summary>
    public bool Repeated(Key key) => Pressed(key) || (key == latest && Held(key) && RepeatsNow);

    bool RepeatsNow =>
        stepsHeld >= StepsToFirstRepeat
        && (stepsHeld - StepsToFirstRepeat) % StepsBetweenRepeats == 0;

    public bool Held(Key key) => held.Contains(key);

    public void Press(Key key) => edges.Enqueue((key, true));

    public void Release(Key key) => edges.Enqueue((key, false));

    public void Type(string text) => queuedText += text;

    internal void Step()
    {
        pressed.Clear();
        stepsHeld++;
        // A key that went down in this step is released in the next one at the earliest.
        while (edges.TryPeek(out var edge) && (edge.IsDown || !pressed.Contains(edge.Key)))
        {
            edges.Dequeue();
            if (!edge.IsDown)
                held.Remove(edge.Key);
            else if (held.Add(edge.Key))
            {
                pressed.Add(edge.Key);
                (latest, stepsHeld) = (edge.Key, 0);
            }
        }
        Text = queuedText;
        queuedText = "";
    }
}
