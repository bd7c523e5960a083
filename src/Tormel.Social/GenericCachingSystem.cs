using Tormel.Engine;

namespace Tormel.Social;

/// <summary>
/// Keeps an answer for a while. Who asks while a request is under way gets the answer of that one.
/// </summary>
/// <param name="dataRequestAction">Asks the server, and calls one of its two callbacks.</param>
/// <param name="cachingIntervalSeconds">How long an answer stays fresh.</param>
public class GenericCachingSystem<T>(
    Action<Action<T>, Action<string>> dataRequestAction,
    int cachingIntervalSeconds
)
    where T : class
{
    readonly List<Action<T>> waitingResponses = [];
    T? cachedData;
    double lastCachingTime;
    bool requestInProgress;

    static double Now => Host.Current.Clock.UnscaledTime;

    /// <param name="initValues">Counts as an answer that has just come.</param>
    public GenericCachingSystem(
        Action<Action<T>, Action<string>> dataRequestAction,
        int cachingIntervalSeconds,
        T initValues
    )
        : this(dataRequestAction, cachingIntervalSeconds) => Keep(initValues);

    /// <param name="onError">Only who caused a failed request hears of it; the others wait for the next one.</param>
    public void GetData(Action<T> response, Action<string>? onError)
    {
        if (cachedData != null && Now - lastCachingTime <= cachingIntervalSeconds)
        {
            response(cachedData);
            return;
        }
        waitingResponses.Add(response);
        if (requestInProgress)
            return;
        requestInProgress = true;
        dataRequestAction(Answer, error =>
        {
            requestInProgress = false;
            onError?.Invoke(error);
        });
    }

    public void ClearCache()
    {
        cachedData = null;
        requestInProgress = false;
        waitingResponses.Clear();
    }

    void Keep(T data) => (cachedData, lastCachingTime) = (data, Now);

    void Answer(T data)
    {
        Keep(data);
        requestInProgress = false;
        var waiting = waitingResponses.ToArray();
        waitingResponses.Clear();
        foreach (var response in waiting)
            Listeners.Shield(response, data);
    }
}
