using System.Text.Json.Serialization;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Saving;

/// <summary>What is left of a level in progress.</summary>
public sealed class LevelStateSave
{
    readonly Func<BlockData[]>? blocks;

    public LevelStateSave() { }

    /// <param name="blocks">Asked when they are written.</param>
    internal LevelStateSave(Func<BlockData[]> blocks) => this.blocks = blocks;

    /// <summary>The main-track level that it belongs to. When it is saved, its key says so.</summary>
    [JsonIgnore]
    public int Level { get; set; }
    public BlockData[] RemainingBlocks
    {
        get => field ??= blocks?.Invoke() ?? [];
        set;
    }

    /// <summary>-1 when the level has no limit.</summary>
    public int MovesRemaining { get; set; } = -1;
}
