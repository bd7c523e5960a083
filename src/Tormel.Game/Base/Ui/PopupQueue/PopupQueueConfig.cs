namespace Tormel.Game.Base.Ui.PopupQueue;

/// <summary>
/// Popups that wait for each other. It is off: it would also hold back a popup that another one opens.
/// </summary>
[Config("PopupQueue")]
public interface IPopupQueueConfig
{
    bool Enabled { get; }

    /// <summary>Every popup waits while one is open, listed or not.</summary>
    bool ForceEnqueueWhenAnotherPopupIsOpen { get; }

    /// <summary>Names of popups; the first goes before the others.</summary>
    string[] Queue { get; }
}
