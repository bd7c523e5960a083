using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Progression.Rank;

namespace Tormel.Game.Features.Progression.Moves;

/// <summary>
/// Every tap on a block uses a move, in whatever level counts them. What a power-up takes out makes no move, nor does a tap
/// that a colour reaction stops.
/// </summary>
sealed class UseMovesSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.Move.Added(),
        GameMatcher.InvalidMove.Added()
    )
{
    readonly Group<GameEntity> powerUps = contexts.game.GetGroup(GameMatcher.ActivePowerUp);

    /// <summary>A bomb that still hangs there does nothing.</summary>
    bool IsToolAtWork => powerUps.Any(static tool => !tool.isBlockBomb || tool.hasThrowData);

    protected override void Execute(List<GameEntity> entities)
    {
        if (!contexts.game.hasChallengeRemainingMoves || IsToolAtWork)
            return;
        var moves = CountMoves(entities);
        contexts.game.UseMoves(moves);
        if (!Configs.Tormel.MainMovesEnabled || !LevelService.IsMainTrack)
            return;
        MovesSaves.UsedOnLevel[contexts.game.currentLevelMetaData.Level] += moves;
        RankSaves.MovesOnThisRank.Value += moves;
    }

    internal static int CountMoves(List<GameEntity> blocks) =>
        blocks.Count(static block => !BlockService.HasColorReactionBlockInFront(block));
}
