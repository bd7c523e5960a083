using Tormel.Game.Blocks.Looks;
using Tormel.Game.Levels.Flow;

namespace Tormel.Game.SpecialBlocks.GoldenBlocks;

public static partial class GoldenBlockService
{
    /// <summary>Coins of one golden block.</summary>
    public static int CalculateCurrencyReward() =>
        RandomService.Game.Int(
            Configs.GoldenBlock.MinCoinsGoldenBlock,
            Configs.GoldenBlock.MaxCoinsGoldenBlock
        );

    public static ModelAsset GetGoldenBlockModel()
    {
        var game = Contexts.sharedInstance.game;
        return new(
            game.hasGoldenBlockCurrentModel
                ? game.goldenBlockCurrentModel.Value
                : Configs.GoldenBlock.GoldenBlockDefaultModel,
            Finish.Metal
        );
    }

    public static void TrackGoldenBlocksCollected(int count)
    {
        var game = Contexts.sharedInstance.game;
        Tracking.Instance.Track(
            "golden_blocks_collected",
            ("blocks_count", count),
            ("progression", game.hasCurrentLevelMetaData ? game.currentLevelMetaData.Level : 0),
            ("level_id", LevelService.CurrentLevel)
        );
    }
}
