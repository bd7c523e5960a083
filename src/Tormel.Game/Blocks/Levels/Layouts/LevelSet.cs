namespace Tormel.Game.Blocks.Levels.Layouts;

/// <summary>A level set as plain data.</summary>
public sealed record LevelSet(
    string Name,
    int LevelCount,
    string ResourcePrefix = PrefixedLevelSet.MainPrefix
);
