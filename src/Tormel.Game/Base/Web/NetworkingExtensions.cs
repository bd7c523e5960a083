namespace Tormel.Game.Base.Web;

public static class NetworkingExtensions
{
    /// <summary>Tries again after an error. All errors come together when the last try fails too.</summary>
    /// <param name="wait">Seconds before each try, counted from 0; none without it.</param>
    public static async Task<T> RetryOnException<T>(
        this Scope scope,
        Func<Task<T>> run,
        int maxRetries,
        Func<int, double>? wait = null
    )
    {
        maxRetries = Math.Max(0, maxRetries);
        var errors = new List<Exception>();
        for (var tries = 0; tries <= maxRetries; tries++)
        {
            if (wait != null)
                await scope.Delay(wait(tries), unscaled: true);
            try
            {
                return await run();
            }
            catch (Exception error)
            {
                Log.Warn(
                    $"Exception of type {error.GetType().Name} caught while running the method. "
                        + $"Current try: {tries}. Will retry until: {maxRetries}"
                );
                errors.Add(error);
            }
        }
        errors.Add(new RetryException($"Error after {maxRetries + 1} tries."));
        throw new AggregateException(errors);
    }
}
