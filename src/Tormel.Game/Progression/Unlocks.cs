namespace Tormel.Game.Progression;

/// <summary>What is open to the player. Only the way forward counts: playing an old level again closes nothing.</summary>
public static class Unlocks
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>The highest level ever reached, as the player reads it: from 1.</summary>
    public static int HighestLevel
    {
        get
        {
            var now = Game.hasCompletedLevels ? Game.completedLevels.Value : 0;
            var ever = Game.hasLevelCategoriesHighestLevel
                ? Game.levelCategoriesHighestLevel.Value
                : 0;
            return Math.Max(now, ever) + 1;
        }
    }

    /// <param name="level">Counted from 1.</param>
    public static bool Reached(int level) => HighestLevel >= level;
}
