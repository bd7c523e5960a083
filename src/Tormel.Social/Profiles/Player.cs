using Tormel.Social.Teams;

namespace Tormel.Social.Profiles;

/// <summary>What other players see of somebody.</summary>
public sealed record Player
{
    public string PlayerName { get; init; } = "";
    public string Country { get; init; } = "";

    /// <summary>By which the server knows the player; empty before it was asked.</summary>
    public string SocialId { get; init; } = "";
    public string ProfilePicture { get; init; } = "";

    /// <summary>Free text that belongs to the profile.</summary>
    public string Content { get; init; } = "";
    public int Status { get; init; }
    public int Badge { get; init; }
    public int ServerId { get; init; }

    /// <summary>Nothing for who is in none.</summary>
    public TeamResponse? Team { get; init; }
}
