using Tormel.Engine.Input;

namespace Tormel.Engine.Interface.Pointing;

/// <summary>An element that the keyboard can reach.</summary>
public interface IFocusable
{
    /// <summary>Whether it would do something now.</summary>
    bool TakesFocus { get; }

    /// <summary>The main thing to press where it stands: keys begin there.</summary>
    bool IsFirstChoice => false;

    /// <summary>It got or lost the focus. <paramref name="byKeys"/>: show it, the player has no pointer on it.</summary>
    void OnFocus(bool has, bool byKeys);

    /// <summary>Called in every step while it has the focus. True = the keys of this step are used up.</summary>
    bool OnKeys(Keyboard keyboard) => false;
}
