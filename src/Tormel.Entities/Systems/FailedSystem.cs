namespace Tormel.Entities;

/// <summary>Errors of systems and listeners: they name the system they come from, and end the frame unless somebody takes them.</summary>
public static class FailedSystem
{
    const string Key = "System";

    /// <summary>
    /// Hears of an error in a running system or listener. True when it has seen to it: then only what failed is left out,
    /// and the other listeners, systems and clean-ups of the frame still have their turn.
    /// </summary>
    public static Func<Exception, bool>? Taker { get; set; }

    /// <summary>For use as an exception filter, which sees the innermost list first.</summary>
    internal static bool Note(Exception error, ISystem system)
    {
        var name = $"{system}";
        if (error.Data[Key] as string != name)
            error.Data[Key] = error.Data[Key] is string inner ? $"{name} > {inner}" : name;
        return false;
    }

    internal static bool IsTaken(Exception error, ISystem system)
    {
        Note(error, system);
        return Taker?.Invoke(error) == true;
    }
}
