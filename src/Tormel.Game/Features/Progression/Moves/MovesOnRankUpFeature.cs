using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Features.Progression.Rank;

namespace Tormel.Game.Features.Progression.Moves;

/// <summary>A new rank brings more moves.</summary>
sealed class MovesOnRankUpFeature : Feature
{
    readonly GameContext game;

    public MovesOnRankUpFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(new ExplainSystem(game));
        Add(game.On(GameMatcher.StartLevel.Added(), SetMoves));
        Add(game.On(GameMatcher.ChallengeRemainingMoves.Added(), SaveMoves));
        Add(
            game.On(GameMatcher.LevelComplete.Added(), static _ =>
                MovesOnRankUpService.CompleteRank()
            )
        );
    }

    void SetMoves(List<GameEntity> entities)
    {
        if (!MovesOnRankUpService.Enabled)
            return;
        game.ReplaceChallengeRemainingMoves(MovesOnRankUpService.LoadMovesCount());
        // The first rank begins with the first level that plays like this.
        if (game.amountOfMovesOnStartRank.Value < 0)
            NormalLevelUpBarService.SaveStartMovesOnRankUp();
    }

    void SaveMoves(List<GameEntity> entities)
    {
        if (MovesOnRankUpService.Enabled)
            MovesOnRankUpService.SaveMovesCount(game.challengeRemainingMoves.Value);
    }

    sealed class ExplainSystem(GameContext game) : IInitializeSystem
    {
        public void Initialize() =>
            LevelOpeners.Add(
                order: 10,
                canOpen: static () =>
                    MovesOnRankUpService.Enabled && !MovesOnRankUpService.TutorialSeen.Value,
                open: () =>
                {
                    MovesOnRankUpService.TutorialSeen.Value = true;
                    game.Open<MovesOnRankUpTutorial>();
                }
            );
    }
}
