using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>A designed level.</summary>
public sealed class TormelPrefabLevel
{
    readonly string? path;

    public TormelPrefabLevel() { }

    /// <summary>One of `content/levels/`, which is read when somebody asks for its blocks.</summary>
    public TormelPrefabLevel(string path) => this.path = path;

    public BlockData[] Blocks
    {
        get => field ??= path == null ? [] : Read(path);
        set;
    }

    /// <summary>The level's own blocks, not a copy: read them only.</summary>
    public LevelDataContainer GetLevelData() => new(Blocks);

    static BlockData[] Read(string path) =>
        LevelLibrary.Load(path)?.Blocks
        ?? throw new ContentException(LevelLibrary.FileOf(path), "this file is missing.");
}
