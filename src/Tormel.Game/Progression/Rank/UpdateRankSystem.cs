using Tormel.Game.Progression.Moves;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Progression.Rank;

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
        var needed = game.hasNormalLevelNumberOfBlocksNeededToLevelUp
            ? game.normalLevelNumberOfBlocksNeededToLevelUp.Value
            : Configs.TormelLevelUp.NumberOfBlocksToLevelUp;
        var filling =
            game.currentUserLevelBarProgress.Value + entities.Count / (float)Math.Max(needed, 1);
        if (filling >= 1)
        {
            filling -= 1;
            RankUp();
        }
        game.ReplaceCurrentUserLevelBarProgress(filling);
    }

    void RankUp()
    {
        var game = contexts.game;
        game.ReplaceUserLevelBar(game.userLevelBar.Value + 1);
        NormalLevelUpBarService.PrepareLevelUpReward();
        // The level doesn't end before the player has seen the new rank.
        game.CreateGamePopup(NormalLevelUpPopupView.Asset).isLevelCompleteBlocker = true;
        Tell();
        if (!LevelService.IsMainTrack)
            return;
        game.ReplaceAmountOfMovesOnStartRank(MovesLeft);
        RankSaves.RankUpsOnLevel[game.currentLevelMetaData.Level]++;
    }

    int MovesLeft =>
        contexts.game.hasChallengeRemainingMoves ? contexts.game.challengeRemainingMoves.Value : 0;

    void Tell()
    {
        var game = contexts.game;
        var rank = game.userLevelBar.Value;
        var extra = MovesSaves.ExtraOnRank[rank - 1];
        var start = game.hasAmountOfMovesOnStartRank ? game.amountOfMovesOnStartRank.Value : 0;
        Tracking.Instance.Track(
            "rank_complete",
            ("progression", game.levelType.Value),
            ("rank", rank),
            ("level", game.currentLevelMetaData.Level),
            ("level_id", LevelService.CurrentLevel),
            ("rank_moves", start - MovesLeft),
            ("rank_moves_goal", Configs.TormelLevelUp.NumberOfBlocksToLevelUp),
            ("extra_moves_request", extra),
            ("extra_moves", extra * Configs.Tormel.MainMovesRvMoveAmount)
        );
    }
}
