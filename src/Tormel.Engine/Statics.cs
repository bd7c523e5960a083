namespace Tormel.Engine;

/// <summary>Everything static that belongs to one run of the game, so that the next run starts clean.</summary>
public static class Statics
{
    static readonly List<Action> resets = [];

    /// <summary>Call once, from a static constructor or initialiser, on any thread.</summary>
    public static void OnReset(Action reset)
    {
        lock (resets)
            resets.Add(reset);
    }

    /// <summary>Resets all of it, also when one part fails.</summary>
    public static void ResetAll()
    {
        var errors = new List<Exception>();
        Action[] all;
        lock (resets)
            all = [.. resets];
        foreach (var reset in all)
        {
            try
            {
                reset();
            }
            catch (Exception error)
            {
                errors.Add(error);
            }
        }
        if (errors.Count > 0)
            throw new AggregateException("Something static could not be reset.", errors);
    }
}
