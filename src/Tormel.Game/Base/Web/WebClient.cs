/*
 * Sends a WebRequest through one HttpClient and turns the outcome into a WebResponse. Send builds
 * the message, then waits for the answer and its text under one common time limit. An answer with
 * an error status and the exceptions listed in the catch both become a response without success.
 * Callers tell the two apart by Status, which stays 0 when an exception came.
 */
using System.Text;

namespace Tormel.Game.Base.Web;

/// <summary>
/// Sends requests. Whatever goes wrong stands in the response: nothing is thrown. Only the response comes back to the
/// game's thread.
/// </summary>
public sealed class WebClient(HttpMessageHandler? handler = null) : IDisposable
{
    /// <summary>
    /// 32 MiB. HttpClient fails a longer body with an HttpRequestException, which Send reports like
    /// any other error.
    /// </summary>
    const int LongestAnswer = 32 * 1024 * 1024;

    /// <summary>Made with the first request: most players never send one, and it takes its time.</summary>
    readonly Lazy<HttpClient> client = new(() =>
        new(handler ?? new HttpClientHandler())
        {
            Timeout = System.Threading.Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = LongestAnswer,
        }
    );

    public async Task<WebResponse> Send(WebRequest request, CancellationToken stop = default)
    {
        // Ends the request when the caller stops it or its time is up, whichever comes first. The
        // client's own timeout is off, so this is the only clock.
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(stop);
        if (request.Timeout > 0)
            limit.CancelAfter(TimeSpan.FromSeconds(request.Timeout));
        try
        {
            using var message = Message(request);
            using var answer = await client
                .Value.SendAsync(message, limit.Token)
                .ConfigureAwait(false);
            var text = await answer.Content.ReadAsStringAsync(limit.Token).ConfigureAwait(false);
            // An error status keeps its text and headers: a 404 gives no success, an Error such as
            // "404 Not Found", and Status 404.
            return new(
                answer.IsSuccessStatusCode,
                answer.IsSuccessStatusCode
                    ? null
                    : $"{(int)answer.StatusCode} {answer.ReasonPhrase}",
                text,
                Headers(answer)
            )
            {
                Status = (int)answer.StatusCode,
            };
        }
        catch (Exception error)
            when (error
                    is HttpRequestException
                        or OperationCanceledException
                        or IOException
                        or UriFormatException
                        or InvalidOperationException
                        or FormatException
                        or NotSupportedException
            )
        {
            return new(false, error.Message, null, new Dictionary<string, string>())
            {
                NeverLeft = FoundNobody(error),
            };
        }
    }

    public void Dispose()
    {
        // Asking for Value unchecked would make a client only to dispose of it.
        if (client.IsValueCreated)
            client.Value.Dispose();
    }

    /// <summary>
    /// These errors come while the connection is being set up. A timeout is an
    /// OperationCanceledException and gives false, since the server may have the request by then.
    /// </summary>
    static bool FoundNobody(Exception error) =>
        error
            is HttpRequestException
            {
                HttpRequestError: HttpRequestError.ConnectionError
                    or HttpRequestError.NameResolutionError
                    or HttpRequestError.SecureConnectionError
                    or HttpRequestError.ProxyTunnelError,
            };

    static HttpRequestMessage Message(WebRequest request)
    {
        var message = new HttpRequestMessage(new(request.Method), request.Url);
        if (request.Body != null)
            message.Content = new StringContent(request.Body, Encoding.UTF8);
        foreach (var (name, value) in request.Headers)
        {
            if (message.Headers.TryAddWithoutValidation(name, value))
                continue;
            // Headers of the body, such as Content-Type, are refused above and belong to the
            // content. StringContent has set its own Content-Type, so the old value goes first.
            // Without a body such a header is dropped.
            message.Content?.Headers.Remove(name);
            message.Content?.Headers.TryAddWithoutValidation(name, value);
        }
        return message;
    }

    /// <summary>
    /// HttpClient keeps the headers of the body apart, so both sets are joined here. Names are
    /// found in upper or lower case.
    /// </summary>
    static Dictionary<string, string> Headers(HttpResponseMessage answer) =>
        answer
            .Headers.Concat(answer.Content.Headers)
            .ToDictionary(
                header => header.Key,
                header => string.Join(", ", header.Value),
                StringComparer.OrdinalIgnoreCase
            );
}
