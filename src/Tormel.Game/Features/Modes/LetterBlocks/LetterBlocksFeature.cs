/*
 * Wires the letter mode into the game: it adds the mode, its entry and two reactions, which pass
 * rank-ups and life changes on to the mode through mode.While.
 */
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>Letters on the blocks, and a word to spell.</summary>
sealed class LetterBlocksFeature : Feature
{
    public LetterBlocksFeature(Contexts contexts)
    {
        var game = contexts.game;
        var mode = new LetterBlocksMode(contexts);
        Add(mode);
        Add(new ModeEntry(mode.ModeId, Place.Letters, "book", OpensAt));
        Add(game.On(GameMatcher.UserLevelBar.Added(), mode.While<GameEntity>(mode.CountRankUp)));
        Add(game.On(GameMatcher.LivesLeft.Added(), mode.While<GameEntity>(mode.CheckLives)));
    }

    /// <summary>
    /// With an UnlockLevel of 20 the entry gets 21; null stands for a mode that the config switches
    /// off.
    /// </summary>
    static int? OpensAt() =>
        Configs.LetterBlocks.Enabled ? Configs.LetterBlocks.UnlockLevel + 1 : null;
}
