namespace Tormel.Game.Progression.Moves;

static class GameContextMovesExtension
{
    public static void UseMoves(this GameContext game, int count) =>
        game.ReplaceChallengeRemainingMoves(
            Math.Max(game.challengeRemainingMoves.Value - count, 0)
        );
}
