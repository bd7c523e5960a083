using Tormel.Game.App.Saves;

namespace Tormel.Game.Progression.Rank;

/// <summary>Blocks that leave fill a bar, and a full bar is a rank.</summary>
sealed class UserLevelBarFeature : Feature
{
    public UserLevelBarFeature(Contexts contexts)
    {
        var game = contexts.game;
        Add(new ResetProgressOnStartSystem(contexts));
        Add(new UpdateBlocksNeededSystem(contexts));
        Add(
            new SavedComponentSystem<GameEntity, float>(
                game,
                GameMatcher.CurrentUserLevelBarProgress,
                RankSaves.Filling,
                static entity => entity.currentUserLevelBarProgress.Value,
                game.ReplaceCurrentUserLevelBarProgress
            )
        );
        Add(
            new SavedComponentSystem<GameEntity, int>(
                game,
                GameMatcher.UserLevelBar,
                RankSaves.Rank,
                static entity => entity.userLevelBar.Value,
                game.ReplaceUserLevelBar
            )
        );
        Add(
            new SavedComponentSystem<GameEntity, int>(
                game,
                GameMatcher.AmountOfMovesOnStartRank,
                RankSaves.StartMoves,
                static entity => entity.amountOfMovesOnStartRank.Value,
                game.ReplaceAmountOfMovesOnStartRank
            )
        );
        Add(new UpdateRankSystem(contexts));
    }
}
