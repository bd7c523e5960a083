/*
 * Checks the web helpers: reading and writing queries, turning an answer or a failure into a
 * response, and repeating a failed task. Answer takes the place of the network, so the status and
 * the exceptions are chosen by the test. The repeating runs in the host's scope and moves on as
 * the host is run.
 */
using System.Net;
using Tormel.Game.Base.Web;
using Xunit;
using WebClient = Tormel.Game.Base.Web.WebClient;

namespace Tormel.Tests.App.Web;

public class WebTests
{
    [Fact]
    public void Queries_are_read_and_written_without_damage()
    {
        // "c" has no equals sign and "d=1=2" has two, so both are dropped. The later "a" replaces
        // the first, and %20 becomes a space that is escaped again on the way back.
        var values = HttpUtility.ParseQueryString("a=1&b=%20x&c&d=1=2&a=3");
        Assert.Equal(new Dictionary<string, string> { ["a"] = "3", ["b"] = " x" }, values);
        Assert.Equal("a=3&b=%20x", HttpUtility.ToString(values));
        Assert.Empty(HttpUtility.ParseQueryString(new Uri("http://host/path")));
    }

    [Theory]
    [InlineData(HttpStatusCode.OK, true, null)]
    [InlineData(HttpStatusCode.InternalServerError, false, "500 broken")]
    public async Task The_response_says_whether_it_went_well(
        HttpStatusCode status,
        bool success,
        string? error
    )
    {
        using var client = new WebClient(
            new Answer(() =>
                new(status) { Content = new StringContent("body"), ReasonPhrase = "broken" }
            )
        );
        var response = await client.Send(new("http://host/"));
        Assert.Equal(
            (success, error, "body"),
            (response.Success, response.Error, response.Response)
        );
    }

    [Fact]
    public async Task Without_a_connection_the_response_says_so()
    {
        using var client = new WebClient(
            new Answer(() => throw new HttpRequestException("no net"))
        );
        // Failures of the connection or the address come back as a response, not as an exception,
        // so callers have to look at Success or Error.
        Assert.Equal("no net", (await client.Send(new("http://host/"))).Error);
        Assert.False((await client.Send(new("no address"))).Success);
        using var real = new WebClient();
        // Uri takes "localhost" as the scheme of this address. The client without a stub is used,
        // so that its own refusal is what gets turned into a response.
        Assert.False((await real.Send(new("localhost:8080/without-http"))).Success);
    }

    [Theory]
    [InlineData(5, 2, 3, true)]
    [InlineData(1, 9, 2, false)]
    [InlineData(-3, 9, 1, false)]
    public void A_failed_try_is_repeated_a_few_times(
        int retries,
        int failures,
        int tries,
        bool ends
    )
    {
        using var host = GameHost.Start();
        var tried = 0;
        // The function throws before it returns a task, so this kind of failure must be caught as
        // well. With 5 retries and 2 failures the third try succeeds; 1 retry allows two tries,
        // and a negative number still allows one.
        var result = host.Scope.RetryOnException(
            () => ++tried > failures ? Task.FromResult("ok") : throw new IOException("no"),
            retries,
            wait: n => n
        );
        // The run has to be longer than all the waits between tries together, which grow with n.
        host.Run(20);
        Assert.Equal(tries, tried);
        Assert.Equal(ends, result.IsCompletedSuccessfully);
        // The summary stands last among the inner exceptions.
        if (!ends)
            Assert.Equal(
                $"Error after {tries} tries.",
                result.Exception!.Flatten().InnerExceptions[^1].Message
            );
    }

    sealed class Answer(Func<HttpResponseMessage> answer) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(
            HttpRequestMessage request,
            CancellationToken cancellationToken
        ) => Task.FromResult(answer());
    }
}
