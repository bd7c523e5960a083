namespace Tormel.Game.Features.Progression.Moves;

static class GameContextMovesExtension
{
    public static void UseMoves(this GameContext game, int count)
    {
        if (count > 0)
            game.ReplaceChallengeRemainingMoves(
                Math.Max(game.challengeRemainingMoves.Value - count, 0)
            );
    }
}
