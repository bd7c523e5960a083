using Tormel.Game.Levels.Flow;

namespace Tormel.Game.Progression.Lives;

/// <summary>Lives on the main track, where they are switched on.</summary>
public static partial class LivesOnMainTrackService
{
    static ILivesOnMainTrackConfig Config => Configs.LivesOnMainTrack;

    public static string LifeCategoryId => Config.LifeCategoryId;

    public static bool IsActive => Config.Enabled && LevelService.IsMainTrack;

    public static bool IncludeLivesToCoinMultipliers => Config.IncludeLivesToCoinMultipliers;

    /// <summary>The popup of a golden block also offers lives.</summary>
    public static bool ShouldShowMultiplierWithLives =>
        IsActive && Config.RewardLifeWithGoldenBlocks;

    public static int CalculateTotalGoldenBlockLifeReward(int multiplier) =>
        Math.Max(1, Math.Min(multiplier * Config.GoldenBlockLifeRewardAmount, Config.MaxLives));
}
