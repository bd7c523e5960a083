namespace Tormel.Engine.Storage;

/// <summary>What the system means by an error, which .NET tells by its number alone.</summary>
static class DiskError
{
    const int Locked = 11;
    const int LockedOnMac = 35;
    const int LockedOnWindows = unchecked((int)0x80070020);
    const int Full = 28;
    const int FullOnWindows = unchecked((int)0x80070070);

    /// <summary>Another program has the file open for itself alone.</summary>
    public static bool IsInUse(IOException error) =>
        error.HResult is Locked or LockedOnMac or LockedOnWindows;

    public static bool IsFull(IOException error) => error.HResult is Full or FullOnWindows;
}
