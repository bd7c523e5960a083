namespace Tormel.Game.Builder.Crates;

/// <summary>What the crate button may bring; heavier entries come more often.</summary>
public sealed record SpawnChestOption(IReadOnlyList<SpawnChestWeight> Weights)
{
    public int WeightSum { get; } = Weights.Sum(entry => entry.Weight);

    public string? GetRandomObjectId()
    {
        if (WeightSum < 1)
            return null;
        var place = RandomService.Game.Int(WeightSum);
        foreach (var entry in Weights)
            if ((place -= entry.Weight) < 0)
                return entry.ObjectId;
        return null;
    }
}
