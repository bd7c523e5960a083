namespace Tormel.Game.Blocks.Levels.Layouts;

public record struct LevelInfo(int LevelCount);
