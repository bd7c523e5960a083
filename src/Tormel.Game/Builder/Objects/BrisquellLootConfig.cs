namespace Tormel.Game.Builder.Objects;

/// <summary>What crates and other objects hold.</summary>
[Config("BrisquellLoot")]
public interface IBrisquellLootConfig
{
    IReadOnlyList<ResourceNodeLootObjectConfig> Loot { get; }
}
