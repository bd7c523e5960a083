using System.Globalization;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Objects;

/// <summary>What an object gives before it is used up.</summary>
public sealed record ResourceNodeLootObjectConfig
{
    public required string Id { get; init; }
    public IReadOnlyList<GuaranteedLootObjectConfig> GuaranteedLootObjects { get; init; } = [];
    public IReadOnlyList<ChanceLootObjectConfig> ChanceLootObjects { get; init; } = [];

    /// <summary>Cash that comes last.</summary>
    public int? HardCurrency { get; init; }

    /// <summary>Draws what one object holds, in the order in which it gives it: ids, and at last "HardCurrency:5".</summary>
    public string[] GetLoot()
    {
        List<string> loot = [];
        foreach (var always in GuaranteedLootObjects)
            Add(always);
        foreach (var chance in ChanceLootObjects)
            if (RandomService.Game.Bool(chance.ContainedObjectDropChance))
                Add(chance.GuaranteedLoot);
        if (HardCurrency is { } amount)
            loot.Add(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"{BrisquellCurrencyType.HardCurrency}:{amount}"
                )
            );
        return [.. loot];

        void Add(GuaranteedLootObjectConfig entry)
        {
            for (var i = 0; i < entry.ContainedObjectAmount; i++)
                loot.Add(entry.ContainedObjectId);
        }
    }
}
