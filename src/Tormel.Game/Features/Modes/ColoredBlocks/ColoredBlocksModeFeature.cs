using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.ColoredBlocks;

/// <summary>So many blocks of each colour are to be cleared.</summary>
sealed class ColoredBlocksModeFeature : Feature
{
    public ColoredBlocksModeFeature(Contexts contexts)
    {
        var game = contexts.game;
        var mode = new ColoredMode(contexts);
        Add(mode);
        Add(new ModeEntry(mode.ModeId, Place.Colours, "blocks", OpensAt));
        // A move that brings the last block wins, even if it is the last move.
        Add(game.On(GameMatcher.MovedOut.Added(), mode.While<GameEntity>(mode.Count)));
        Add(new UseColorMovesSystem(contexts, mode));
    }

    static int? OpensAt() =>
        Configs.ColorMode.ColoredBlocksModeActive
            ? Configs.ColorMode.ColoredBlocksModeStartLevel
            : null;
}
