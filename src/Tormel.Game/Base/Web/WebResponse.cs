namespace Tormel.Game.Base.Web;

/// <summary>What came back.</summary>
/// <param name="Success">False when there was no answer, or an answer that reports an error.</param>
/// <param name="Response">The text of the answer; nothing without one.</param>
public sealed record WebResponse(
    bool Success,
    string? Error,
    string? Response,
    IReadOnlyDictionary<string, string> ResponseHeaders
)
{
    /// <summary>Such as 200 or 404; 0 without an answer.</summary>
    public int Status { get; init; }

    /// <summary>There was no connection, so the server knows nothing of the request.</summary>
    public bool NeverLeft { get; init; }
}
