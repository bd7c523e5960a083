namespace Tormel.Game.Builder.Objects;

/// <summary>What an object gives before it is used up.</summary>
public sealed record ResourceNodeLootObjectConfig
{
    public required string Id { get; init; }
    public IReadOnlyList<GuaranteedLootObjectConfig> GuaranteedLootObjects { get; init; } = [];
    public IReadOnlyList<ChanceLootObjectConfig> ChanceLootObjects { get; init; } = [];

    /// <summary>Cash that comes last.</summary>
    public int? HardCurrency { get; init; }
}
