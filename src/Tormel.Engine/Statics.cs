namespace Tormel.Engine;

/// <summary>Everything static that belongs to one run of the game, so that the next run starts clean.</summary>
public static class Statics
{
    static readonly List<Action> resets = [];

    /// <summary>Call once, from a static constructor or initialiser.</summary>
    public static void OnReset(Action reset) => resets.Add(reset);

    public static void ResetAll()
    {
        foreach (var reset in resets)
            reset();
    }
}
