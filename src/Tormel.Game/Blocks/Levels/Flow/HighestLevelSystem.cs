namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>Keeps the highest layout that the player has reached on the main track.</summary>
sealed class HighestLevelSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.CurrentLevel.Added())
{
    protected override bool Filter(GameEntity entity) => entity.hasCurrentLevel;

    protected override void Execute(List<GameEntity> entities)
    {
        if (!LevelService.IsMainTrack)
            return;
        contexts.game.ReplaceHighestLevel(
            Within(LevelService.CurrentLevel, LevelService.CompletedLevels)
        );
        Tracking.Instance.SetFirebaseUserProperty(
            "highest_level",
            $"{LevelService.CompletedLevels + 1}"
        );
    }

    /// <summary>
    /// Never past the last layout, and never back behind what was reached. Where layouts return, they don't tell how far
    /// the player is.
    /// </summary>
    static int Within(int level, int completed)
    {
        var last = LevelService.LevelCount - 1;
        if (completed > last)
            return last;
        var low = Math.Min(LevelService.HighestLevel, completed);
        return level < low ? low : Math.Min(level, last);
    }
}
