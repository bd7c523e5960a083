namespace Tormel.Social.Honors;

/// <summary>An honour, and who unlocked it.</summary>
public sealed record Honor
{
    public int Id { get; init; }
    public string Name { get; init; } = "";
    public string Description { get; init; } = "";
    public string SocialId { get; init; } = "";
    public string PlayerName { get; init; } = "";

    /// <summary>As the server counts it.</summary>
    public long UnlockedAt { get; init; }
}

public sealed class HonorWallRequest : SocialBaseData;

public sealed class HonorWallGrantRequest(int id) : SocialBaseData
{
    public int Id { get; } = id;
}
