using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Tormel.Engine;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Base.Web;

namespace Tormel.Social;

/// <summary>
/// The one way to the social server. Each request carries a signature of its text. Writing, signing and reading happen
/// on another thread: neither a server that hangs nor a very long answer costs the game a frame.
/// </summary>
public sealed class SocialRequests : Singleton<SocialRequests>
{
    readonly WebClient web = new();

    /// <param name="timeout">Seconds; 0 = as long as it takes.</param>
    public async Task<GenericResponse<T>> Post<T>(string path, BaseData body, int timeout = 0)
    {
        var server = SocialServer.Current;
        if (server.Host.Length == 0 || !server.CanSign)
            return new(0, default, "There is no social server.") { NeverLeft = true };
        var stop = Host.Current.Scope.Token;
        var began = Stopwatch.GetTimestamp();
        var (answer, response) = await Task.Run(() => Send<T>(server, path, body, timeout, stop));
        Log.Info(
            $"social {path}: {(answer.Status > 0 ? answer.Status : answer.Error)}, "
                + $"{answer.Response?.Length ?? 0} characters "
                + $"in {Stopwatch.GetElapsedTime(began).TotalMilliseconds:F0} ms"
        );
        return response;
    }

    /// <summary>Whether the server answers at all.</summary>
    /// <param name="timeoutKey">The remote value with the seconds to wait.</param>
    public async Task<bool> IsServerHealthy(string timeoutKey)
    {
        var server = SocialServer.Current;
        if (server.Host.Length == 0)
            return false;
        var request = new WebRequest(server.Host + SocialPaths.HealthCheck)
        {
            Timeout = Timeout(timeoutKey, 5),
        };
        var stop = Host.Current.Scope.Token;
        var answer = await Task.Run(() => web.Send(request, stop));
        if (answer.Success)
            Log.Info("The social server is healthy");
        else
            Log.Error($"Server health check failed: {answer.Error}");
        return answer.Success;
    }

    /// <summary>Seconds from a remote value; it counts from the next request on.</summary>
    public static int Timeout(string key, int fallback) =>
        Math.Max(0, RemoteConfig.GetInstance().GetInt(key, fallback));

    /// <summary>What proves to the server that the text comes from the game.</summary>
    public static string Sign(string text, string secret) =>
        Convert.ToHexStringLower(
            HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(text))
        );

    public override void Dispose()
    {
        web.Dispose();
        base.Dispose();
    }

    async Task<(WebResponse, GenericResponse<T>)> Send<T>(
        SocialServer server,
        string path,
        BaseData data,
        int timeout,
        CancellationToken stop
    )
    {
        var body = JsonSerializer.Serialize(data, data.GetType(), SocialJson.Options);
        var answer = await web.Send(
            new WebRequest(server.Host + path, "POST")
            {
                Body = body,
                Timeout = timeout,
                Headers = new Dictionary<string, string>
                {
                    ["Content-Type"] = "application/json",
                    // The text isn't packed, yet this is what the server expects to read.
                    ["Content-Encoding"] = "gzip",
                    ["Authorization"] = Sign(body, server.Secret),
                    ["GameID"] = server.GameId,
                },
            },
            stop
        );
        return (answer, Read<T>(answer));
    }

    static GenericResponse<T> Read<T>(WebResponse answer)
    {
        if (answer.Response is not { } text)
            return new(0, default, answer.Error!) { NeverLeft = answer.NeverLeft };
        if (!answer.Success)
            return new(answer.Status, default) { Refusal = ReadRefusal(text) };
        try
        {
            var isRecord = text.Length > 0 && typeof(T) != typeof(NoRecord);
            return new(answer.Status, isRecord ? Parse<T>(text) : default);
        }
        catch (JsonException error)
        {
            return new(answer.Status, default, error.Message);
        }
    }

    static ServerError ReadRefusal(string text)
    {
        try
        {
            return (text.Length == 0 ? null : Parse<ServerError>(text))
                ?? new(0, "Error code is null");
        }
        catch (JsonException error)
        {
            return new(-1, $"Error parsing response, error: {error.Message}");
        }
    }

    static T? Parse<T>(string text) => JsonSerializer.Deserialize<T>(text, SocialJson.Options);
}
