namespace Tormel.Social.Profiles;

/// <summary>A row of a board: who it is, and the score.</summary>
public sealed record BoardPlayer
{
    public string PlayerName { get; init; } = "";
    public string Country { get; init; } = "";
    public string SocialId { get; init; } = "";
    public string ProfilePicture { get; init; } = "";
    public int Status { get; init; }
    public int Badge { get; init; }
    public int Score { get; init; }
    public int ServerId { get; init; }

    /// <summary>The same score under the newest name and picture.</summary>
    public BoardPlayer FillBaseData(Player player) =>
        this with
        {
            PlayerName = player.PlayerName,
            Country = player.Country,
            SocialId = player.SocialId,
            ProfilePicture = player.ProfilePicture,
            Status = player.Status,
            Badge = player.Badge,
            ServerId = player.ServerId,
        };
}
