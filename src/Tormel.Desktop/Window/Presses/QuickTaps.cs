namespace Tormel.Desktop.Window.Presses;

/// <summary>Finds the taps that began and ended between two looks at the window.</summary>
public sealed class QuickTaps(IPressCounter? counter) : IDisposable
{
    int unexplained;
    bool isOld;

    /// <summary>Call before the window looks, so that it can explain every press that is counted here.</summary>
    public void Count()
    {
        isOld = unexplained > 0;
        unexplained += counter?.Take() ?? 0;
    }

    /// <summary>Answers whether a tap was missed.</summary>
    /// <param name="sawButton">The window saw the button go down, up, or held.</param>
    public bool Find(bool sawButton)
    {
        if (sawButton)
            unexplained = 0;
        // The window may hear of a press a moment after the counter.
        if (unexplained == 0 || !isOld)
            return false;
        unexplained = 0;
        return true;
    }

    public void Dispose() => counter?.Dispose();
}
