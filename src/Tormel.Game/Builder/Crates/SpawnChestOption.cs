namespace Tormel.Game.Builder.Crates;

/// <summary>What a crate may hold; heavier entries come more often.</summary>
public sealed record SpawnChestOption(IReadOnlyList<SpawnChestWeight> Weights)
{
    public int WeightSum { get; } = Weights.Sum(entry => entry.Weight);
}
