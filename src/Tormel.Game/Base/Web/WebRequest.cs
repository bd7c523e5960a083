namespace Tormel.Game.Base.Web;

/// <summary>A request to a server. <see cref="WebClient"/> sends it.</summary>
public sealed record WebRequest(string Url, string Method = "GET")
{
    /// <summary>Sent as text; nothing without one.</summary>
    public string? Body { get; init; }
    public IReadOnlyDictionary<string, string> Headers { get; init; } =
        new Dictionary<string, string>();

    /// <summary>Seconds until it is given up; 0 = never.</summary>
    public int Timeout { get; init; } = 30;
}
