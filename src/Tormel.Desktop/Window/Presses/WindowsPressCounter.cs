using System.Runtime.InteropServices;

namespace Tormel.Desktop.Window.Presses;

/// <summary>Windows remembers whether a button was pressed since it was last asked.</summary>
public sealed partial class WindowsPressCounter : IPressCounter
{
    const int LeftButton = 1;
    const int RightButton = 2;
    const int ButtonsAreSwapped = 23;

    readonly int button = GetSystemMetrics(ButtonsAreSwapped) == 0 ? LeftButton : RightButton;

    public int Take() => GetAsyncKeyState(button) & 1;

    public void Dispose() { }

    [LibraryImport("user32.dll")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32.dll")]
    private static partial int GetSystemMetrics(int index);
}
