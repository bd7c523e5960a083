/*
 * Runs an HTTP and WebSocket server on a free loopback port for the tests. Start begins the loop
 * in Listen, which hands each connection to Serve on the thread pool. Serve records the request,
 * then either turns it into a ChatGuest and listens to it, or asks Answer for a Reply and lets
 * Send write it, whole or cut short. Tests read Requests and Guests while server threads add to
 * them, hence the concurrent queues.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;

namespace Tormel.Tests.Social;

/// <summary>A social server on this machine, with real connections. What it answers, faults included, a test decides.</summary>
sealed class SocialBackend : IDisposable
{
    readonly HttpListener listener = new();

    public SocialBackend()
    {
        var port = FreePort();
        Http = $"http://127.0.0.1:{port}";
        Chat = $"ws://127.0.0.1:{port}";
        // Start builds its prefix from Http, so the address has to be set first.
        Start();
    }

    public string Http { get; }
    public string Chat { get; }

    /// <summary>Called on other threads than the game's.</summary>
    public Func<Request, Reply> Answer { get; set; } = static _ => new("{}");

    /// <summary>
    /// Holds chat handshakes too, with an empty body. A request is added before its answer is made,
    /// so a test that has the answer also finds the request.
    /// </summary>
    public ConcurrentQueue<Request> Requests { get; } = new();

    /// <summary>Players in the chat, the newest last.</summary>
    public ConcurrentQueue<ChatGuest> Guests { get; } = new();

    /// <param name="Line">Path and query.</param>
    public sealed record Request(
        string Line,
        string Body,
        IReadOnlyDictionary<string, string> Headers
    )
    {
        /// <summary>
        /// Parsed anew at each use. The empty body of a handshake makes it throw.
        /// </summary>
        public JsonElement Json => JsonDocument.Parse(Body).RootElement;
    }

    /// <param name="CutAfter">So many bytes go out before the connection breaks; nothing = all.</param>
    public sealed record Reply(string Body, int Status = 200, int? CutAfter = null)
    {
        public TimeSpan Wait { get; init; }

        /// <summary>The connection breaks instead of an answer.</summary>
        public static Reply HangUp => new("{}", CutAfter: 1);
    }

    /// <summary>Nobody can connect until <see cref="Start"/>.</summary>
    public void Stop()
    {
        // Dropped guests stay in the queue. Dispose comes here again after a test's own Stop, so
        // Drop has to bear a second call.
        foreach (var guest in Guests)
            guest.Drop();
        listener.Stop();
    }

    public void Start()
    {
        // A second loop would compete with the first for connections.
        if (listener.IsListening)
            return;
        listener.Prefixes.Clear();
        listener.Prefixes.Add($"{Http}/");
        listener.Start();
        // Runs here up to its first await, so the server already waits for a connection when Start
        // returns.
        _ = Listen();
    }

    public void Dispose()
    {
        Stop();
        listener.Close();
    }

    static int FreePort()
    {
        // Port 0 lets the system choose a free one. The probe gives it up on return, so that the
        // listener can take it.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    async Task Listen()
    {
        while (listener.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await listener.GetContextAsync().ConfigureAwait(false);
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                // Stopping or closing the listener ends the pending wait with one of these, which
                // is the regular way out of the loop.
                return;
            }
            // Not awaited, so an answer with a long Wait does not hold up other requests.
            _ = Task.Run(() => Serve(context));
        }
    }

    async Task Serve(HttpListenerContext context)
    {
        try
        {
            using var reader = new StreamReader(context.Request.InputStream, Encoding.UTF8);
            var headers = context.Request.Headers;
            var request = new Request(
                context.Request.RawUrl!,
                context.Request.IsWebSocketRequest ? "" : await reader.ReadToEndAsync(),
                headers.AllKeys.ToDictionary(
                    name => name!,
                    name => headers[name]!,
                    StringComparer.OrdinalIgnoreCase
                )
            );
            Requests.Enqueue(request);
            if (context.Request.IsWebSocketRequest)
            {
                var guest = new ChatGuest((await context.AcceptWebSocketAsync(null)).WebSocket);
                Guests.Enqueue(guest);
                // Keeps this task busy while the guest listens. A chat connection never reaches
                // Answer.
                await guest.Listen();
                return;
            }
            var reply = Answer(request);
            await Task.Delay(reply.Wait);
            await Send(context.Response, reply);
        }
        catch (Exception error)
            when (error
                    is HttpListenerException
                        or ObjectDisposedException
                        or IOException
                        or SocketException
            )
        {
            // The game has hung up, or the test is over.
        }
    }

    static async Task Send(HttpListenerResponse response, Reply reply)
    {
        var bytes = Encoding.UTF8.GetBytes(reply.Body);
        response.StatusCode = reply.Status;
        // Promises the full length in bytes even if fewer follow, so the client can tell that the
        // body is short: HangUp promises 2 and sends 1.
        response.ContentLength64 = bytes.Length;
        await response.OutputStream.WriteAsync(
            bytes.AsMemory(0, Math.Min(bytes.Length, reply.CutAfter ?? bytes.Length))
        );
        // Close finishes the answer, Abort breaks the connection. A CutAfter beyond the body's
        // length sends all of it and still breaks off.
        if (reply.CutAfter == null)
            response.Close();
        else
            response.Abort();
    }
}
