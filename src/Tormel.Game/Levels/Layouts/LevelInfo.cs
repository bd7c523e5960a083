namespace Tormel.Game.Levels.Layouts;

public record struct LevelInfo(int LevelCount);
