namespace Tormel.Game.Blocks.Levels;

/// <summary>
/// What is open to the player. Only levels that were really won count, so neither looking at a later one opens anything nor
/// does playing an old one again close it.
/// </summary>
public static class Unlocks
{
    /// <summary>The highest level that the player has come to, as the player reads it: from 1.</summary>
    public static int HighestLevel =>
        Contexts.sharedInstance.gameState.hasHighestCompletedLevel
            ? LevelService.GetCompleteNormalLevelCount() + 1
            : 1;

    /// <param name="level">Counted from 1.</param>
    public static bool Reached(int level) => HighestLevel >= level;
}
