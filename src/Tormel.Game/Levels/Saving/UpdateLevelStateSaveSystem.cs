using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Flow;

namespace Tormel.Game.Levels.Saving;

/// <summary>Notes what is left of a main-track level whenever a block leaves.</summary>
sealed class UpdateLevelStateSaveSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.MovedOut.Added())
{
    readonly Group<GameEntity> blocks = contexts.game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.BlockType, GameMatcher.Orientation)
            .NoneOf(GameMatcher.MovedOut)
    );

    protected override bool Filter(GameEntity entity) =>
        entity is { isMovedOut: true, hasBlockType: true, hasOrientation: true }
        && contexts.game is { hasLevelType: true, levelType.Value: LevelService.MainTrack };

    protected override void Execute(List<GameEntity> entities)
    {
        var state = contexts.game.hasLevelStateSave
            ? contexts.game.levelStateSave.Value
            : new LevelStateSave();
        if (Configs.Tormel.MainMovesEnabled && contexts.game.hasChallengeRemainingMoves)
            state.MovesRemaining = contexts.game.challengeRemainingMoves.Value - 1;
        if (blocks.Count <= 1)
            return;
        state.RemainingBlocks = [.. blocks.Select(Record)];
        contexts.game.ReplaceLevelStateSave(state);
    }

    static BlockData Record(GameEntity block) =>
        new(block.orientation.Position, block.blockType.Value)
        {
            Rotation = block.orientation.Rotation,
        };
}
