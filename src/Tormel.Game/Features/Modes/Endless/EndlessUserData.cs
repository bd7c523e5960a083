using Tormel.Game.Blocks.Levels.Layouts;

namespace Tormel.Game.Features.Modes.Endless;

/// <summary>A run of the endless mode as it is saved.</summary>
public sealed class EndlessUserData
{
    public int ClearedBlocks { get; set; }
    public int ClearedLayers { get; set; }
    public float LevelWithProgress { get; set; }

    /// <summary>The top layer first, without empty ones.</summary>
    public LevelDataContainer[] Layers { get; set; } = [];
    public int LastGiftBoxLayer { get; set; }
}
