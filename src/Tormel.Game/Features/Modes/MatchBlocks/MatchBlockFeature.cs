/*
 * Adds the match mode and decides when the main track offers it. Blocks that leave the pile are
 * added up in Count, which then asks the opener; IsDue compares the sum with the one at the last
 * offer, and Offer moves that mark.
 */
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
    readonly Opener offer;

    static ITormelMatchBlockConfig Config => Configs.TormelMatchBlock;

    /// <summary>It is offered after every so many blocks; where something else came first it waits.</summary>
    static bool IsDue =>
        IsOffered
        && LevelOpeners.Crossed(
            lastOffer.Value,
            cleared.Value,
            Config.MovedOutBlockCountToShowOffer
        );

    static bool IsOffered =>
        Config.Enabled
        && Unlocks.Reached(Config.UnlockLevel + 1)
        && Configs.GameModeBlocks.GameModeDataVariant != RotationWithMode;

    public MatchBlockFeature(Contexts contexts)
    {
        game = contexts.game;
        var mode = new MatchMode(contexts);
        Add(mode);
        offer = LevelOpeners.Add(40, static () => IsDue, Offer);
        Add(game.On(GameMatcher.MovedOut.Added(), Count));
        Add(
            game.On(
                GameMatcher.MovedOut.Added(),
                mode.While<GameEntity>(static left => VellfairService.CountMoves(left.Count))
            )
        );
        // MatchBlockView clears the moving flag when a flight or slide ends, and this hands the
        // block over to the mode's Land.
        Add(game.On(GameMatcher.MatchBlockMoving.Removed(), mode.While<GameEntity>(mode.Land)));
    }

    void Count(List<GameEntity> left)
    {
        // Small piles do not count: with a MinBlockAmountToCount of 10, blocks count only while at
        // least 11 are in the group.
        if (
            !LevelService.IsMainTrack
            || !IsOffered
            || BlockService.BlockGroup.Count <= Config.MinBlockAmountToCount
        )
            return;
        // Blocks flagged as destroyed by a game mode block are left out of the sum.
        cleared.Value += left.Count(static block => !block.isGameModeBlockDestroyed);
        game.ReplaceMatchBlockMovedOutBlocksCount(cleared.Value);
        offer.Ask();
    }

    static void Offer()
    {
        // Moved only when the offer is really made, so one that had to wait keeps its old mark.
        lastOffer.Value = cleared.Value;
        GameModeOffers.Offer("MatchBlocks");
    }
}
