namespace Tormel.Engine;

/// <summary>Everything static that belongs to one run of the game, so that the next run starts clean.</summary>
public static class Statics
{
    static readonly List<Action> resets = [];

    /// <summary>Call once, from a static constructor or initialiser.</summary>
    public static void OnReset(Action reset) => resets.Add(reset);

    /// <summary>Resets all of it, also when one part fails.</summary>
    public static void ResetAll()
    {
        var errors = new List<Exception>();
        foreach (var reset in resets.ToArray())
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
