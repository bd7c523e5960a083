namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>A game that is played level by level.</summary>
public interface ILevelBasedGame
{
    ILevelProvider LevelProvider { get; }
}
