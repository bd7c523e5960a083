using Tormel.Game.Blocks.Levels.Layouts;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>The challenge of one day.</summary>
public sealed class DailyChallengeLevelData(
    DailyChallengeDifficulty difficulty,
    TormelPrefabLevel level,
    int levelId
)
{
    public DailyChallengeDifficulty Difficulty { get; } = difficulty;
    public TormelPrefabLevel Level { get; } = level;

    /// <summary>Names the level in events.</summary>
    public int LevelId { get; } = levelId;
}
