using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Levels.Layouts;

/// <summary>A designed level.</summary>
public sealed class TormelPrefabLevel
{
    public BlockData[] Blocks { get; set; } = [];

    /// <summary>The level's own blocks, not a copy: read them only.</summary>
    public LevelDataContainer GetLevelData() => new(Blocks);
}
