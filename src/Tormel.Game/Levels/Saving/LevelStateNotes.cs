using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Levels.Saving;

/// <summary>Notes what is left of a main-track level, to be written soon.</summary>
static class LevelStateNotes
{
    static readonly Matcher<GameEntity> blocksInPlay = GameMatcher
        .AllOf(GameMatcher.BlockType, GameMatcher.Orientation)
        .NoneOf(GameMatcher.MovedOut);

    static GameContext Game => Contexts.sharedInstance.game;

    /// <param name="movesDue">Moves that were made but are not taken off the count yet.</param>
    public static void Take(int movesDue = 0)
    {
        var blocks = Game.GetGroup(blocksInPlay);
        if (blocks.Count == 0)
            return;
        var state = new LevelStateSave { RemainingBlocks = [.. blocks.Select(Record)] };
        if (Configs.Tormel.MainMovesEnabled && Game.hasChallengeRemainingMoves)
            state.MovesRemaining = Game.challengeRemainingMoves.Value - movesDue;
        Game.ReplaceLevelStateSave(state);
    }

    static BlockData Record(GameEntity block) =>
        new(block.orientation.Position, block.blockType.Value)
        {
            Rotation = block.orientation.Rotation,
        };
}
