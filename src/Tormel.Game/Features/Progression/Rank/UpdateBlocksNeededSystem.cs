/*
 * Decides how many blocks fill the rank bar. Initialize reads the sets once; if there are none, it
 * writes the configured number, and the null sets keep the filter shut. Otherwise each started
 * level that passes the filter writes the number anew.
 */
namespace Tormel.Game.Features.Progression.Rank;

/// <summary>
/// Later levels have more blocks, so their ranks take more. Going back to small levels makes them no cheaper.
/// </summary>
sealed class UpdateBlocksNeededSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.StartLevel.Added()),
        IInitializeSystem
{
    BlocksNeededToLevelUpSets? sets;

    public void Initialize()
    {
        var config = Configs.TormelLevelUp;
        if (!config.EnableNormalLevelUp)
            return;
        sets = BlocksNeededToLevelUpSets.Read(config.BlocksNeededToLevelUpSets);
        if (sets == null)
            Need(config.NumberOfBlocksToLevelUp);
    }

    protected override bool Filter(GameEntity entity) =>
        entity.hasStartLevel
        && sets != null
        && LevelService.IsMainTrack
        && NormalLevelUpBarService.IsUnlocked;

    /// <summary>
    /// With thresholds 10 and 20, starting level 3 with a completed count of 15 looks up 15 and
    /// gets the set of 20.
    /// </summary>
    protected override void Execute(List<GameEntity> entities) =>
        Need(
            sets!.For(
                Math.Max(entities[^1].startLevel.Value, LevelService.GetCompleteNormalLevelCount())
            )
        );

    void Need(int blocks) =>
        contexts.game.ReplaceNormalLevelNumberOfBlocksNeededToLevelUp(Math.Max(blocks, 1));
}
