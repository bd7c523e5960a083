using Tormel.Game.Blocks.Levels;
using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.League;
using Tormel.Game.Features.Modes.Offers;

namespace Tormel.Game.Features.Modes.MatchBlocks;

/// <summary>Three of a kind in the tray.</summary>
sealed class MatchBlockFeature : Feature
{
    /// <summary>That rotation of offer blocks holds the mode, so it needs no offer of its own.</summary>
    const int RotationWithMode = 1;

    static readonly Saved<int> cleared = new("MATCH_BLOCKS_MOVED_OUT_BLOCK_COUNT", 0);
    static readonly Saved<int> lastOffer = new("MATCH_BLOCKS_LAST_SPAWNED_BLOCK_COUNT", 0);

    readonly GameContext game;

    public MatchBlockFeature(Contexts contexts)
    {
        game = contexts.game;
        var mode = new MatchMode(contexts);
        Add(mode);
        Add(game.On(GameMatcher.MovedOut.Added(), Count));
        Add(
            game.On(
                GameMatcher.MovedOut.Added(),
                mode.While<GameEntity>(static left => VellfairService.CountMoves(left.Count))
            )
        );
        Add(game.On(GameMatcher.MatchBlockMoving.Removed(), mode.While<GameEntity>(mode.Land)));
    }

    void Count(List<GameEntity> left)
    {
        var config = Configs.TormelMatchBlock;
        if (
            !LevelService.IsMainTrack
            || !config.Enabled
            || !Unlocks.Reached(config.UnlockLevel + 1)
            || Configs.GameModeBlocks.GameModeDataVariant == RotationWithMode
            || BlockService.BlockGroup.Count <= config.MinBlockAmountToCount
        )
            return;
        var before = cleared.Value;
        cleared.Value += left.Count(static block => !block.isGameModeBlockDestroyed);
        game.ReplaceMatchBlockMovedOutBlocksCount(cleared.Value);
        if (!LevelOpeners.Crossed(before, cleared.Value, config.MovedOutBlockCountToShowOffer))
            return;
        lastOffer.Value = cleared.Value;
        GameModeOffers.Offer("MatchBlocks");
    }
}
