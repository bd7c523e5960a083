namespace Tormel.Engine.Storage;

/// <summary>What the system means by an error, which .NET tells by its number alone.</summary>
public static class DiskError
{
    const int Locked = 11;
    const int LockedOnMac = 35;
    const int LockedOnWindows = unchecked((int)0x80070020);
    const int Full = 28;
    const int FullOnWindows = unchecked((int)0x80070070);

    /// <summary>Another program has the file open for itself alone.</summary>
    public static bool IsInUse(IOException error) =>
        error.HResult is Locked or LockedOnMac or LockedOnWindows;

    /// <summary>The disk, or the part of it that the system allows.</summary>
    public static bool IsFull(Exception error) =>
        error.HResult is Full or FullOnWindows || IsTooLong(error);

    /// <summary>The system refuses to read, write or delete a file, for whatever reason.</summary>
    public static bool IsRefusal(Exception error) =>
        error is IOException or UnauthorizedAccessException || IsTooLong(error);

    /// <summary>.NET has no better name for a file that reaches the length which the system allows.</summary>
    static bool IsTooLong(Exception error) => error is ArgumentOutOfRangeException;
}
