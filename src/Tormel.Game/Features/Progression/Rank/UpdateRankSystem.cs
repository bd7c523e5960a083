using Tormel.Game.Features.Progression.Moves;

namespace Tormel.Game.Features.Progression.Rank;

/// <summary>
/// Fills the bar with the blocks that have left. A full bar is a rank; what is above it counts for the next one. At most
/// one rank is reached at once, the rest waits for the next block.
/// </summary>
sealed class UpdateRankSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.MovedOut.Added())
{
    protected override bool Filter(GameEntity entity) => NormalLevelUpBarService.IsLive;

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        var filling =
            game.currentUserLevelBarProgress.Value
            + entities.Count / (float)NormalLevelUpBarService.BlocksNeeded;
        var isFull = filling >= 1;
        game.ReplaceCurrentUserLevelBarProgress(isFull ? filling - 1 : filling);
        if (isFull)
            RankUp();
    }

    void RankUp()
    {
        var game = contexts.game;
        game.ReplaceUserLevelBar(game.userLevelBar.Value + 1);
        NormalLevelUpBarService.PrepareLevelUpReward();
        // The level doesn't end before the player has seen the new rank.
        game.Open<NormalLevelUpPopupView>().isLevelCompleteBlocker = true;
        Report(game.userLevelBar.Value);
        if (!LevelService.IsMainTrack)
            return;
        MovesOnRankUpService.AddExtraMovesOnRankUp();
        NormalLevelUpBarService.SaveStartMovesOnRankUp();
        RankSaves.RankUpsOnLevel[game.currentLevelMetaData.Level]++;
    }

    void Report(int rank)
    {
        var extra = MovesSaves.ExtraOnRank[rank - 1];
        Tracking.Instance.LevelUp(
            rank,
            contexts.game.currentLevelMetaData.Level,
            contexts.gameMode is { hasActiveMode: true, hasGameModeLoadedLevelId: true } mode
                ? mode.gameModeLoadedLevelId.Value
                : LevelService.CurrentLevel,
            RankSaves.MovesOnThisRank.Value,
            Configs.TormelLevelUp.NumberOfBlocksToLevelUp,
            extra,
            extra * Configs.Tormel.MainMovesRvMoveAmount
        );
    }
}
