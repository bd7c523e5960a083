namespace Tormel.Game.Builder.Camps;

/// <summary>A level of a camp; amounts are whole numbers of any length.</summary>
public sealed record CampObjectLevelConfig
{
    /// <summary>Coins an hour.</summary>
    public string Reward { get; init; } = "0";

    /// <summary>Coins that the camp can hold.</summary>
    public string RewardCap { get; init; } = "10000";

    /// <summary>Cash for the next level.</summary>
    public string Cost { get; init; } = "0";
}
