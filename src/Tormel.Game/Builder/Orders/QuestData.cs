using Tormel.Game.Builder.Camps;

namespace Tormel.Game.Builder.Orders;

/// <summary>A board's wonder and what leads to it.</summary>
public sealed record QuestData
{
    /// <summary>The object that is the wonder.</summary>
    public required string TargetId { get; init; }

    /// <summary>Without effect, as the next ones: the wonder is shown as the thing that it is.</summary>
    public AssetReference TargetSprite { get; init; } = AssetReference.None;
    public AssetReference CharacterSprite { get; init; } = AssetReference.None;

    /// <summary>Coins for finding the wonder, as a whole number of any length.</summary>
    public string Reward { get; init; } = "0";

    /// <summary>Objects that the wonder asks for.</summary>
    public IReadOnlyList<string> Order { get; init; } = [];
    public IReadOnlyList<CampObjectLevelConfig> CampLevels { get; init; } = [];
}
