using System.Net;

namespace Tormel.Tests.Services.Device;

/// <summary>Answers each request with the next of its lines: a status, or nothing for no connection.</summary>
sealed class ScriptedServer(params HttpStatusCode?[] answers) : HttpMessageHandler
{
    readonly Queue<HttpStatusCode?> left = new(answers);

    public Dictionary<string, string> Headers { get; init; } = [];

    protected override Task<HttpResponseMessage> SendAsync(
        HttpRequestMessage request,
        CancellationToken cancellationToken
    )
    {
        if (!left.TryDequeue(out var status) || status is not { } code)
            throw new HttpRequestException("no connection");
        var answer = new HttpResponseMessage(code);
        foreach (var (name, value) in Headers)
            answer.Headers.Add(name, value);
        return Task.FromResult(answer);
    }
}
