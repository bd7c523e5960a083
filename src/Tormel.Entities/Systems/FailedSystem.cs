namespace Tormel.Entities;

/// <summary>Writes on an error that passes which system it comes from, without catching it.</summary>
static class FailedSystem
{
    const string Key = "System";

    /// <summary>For use as an exception filter, which sees the innermost list first.</summary>
    public static bool Note(Exception error, ISystem system)
    {
        error.Data[Key] = error.Data[Key] is string inner ? $"{system} > {inner}" : $"{system}";
        return false;
    }
}
