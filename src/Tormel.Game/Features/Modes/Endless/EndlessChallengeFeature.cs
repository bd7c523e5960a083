/*
 * Connects the parts of the endless mode, which talk to each other through components. Blocks that
 * moved out reach EndlessMode.Clear, which raises the count of cleared blocks; that count in turn
 * brings level progress through Gain and a save through EndlessRun. New progress leads to Check,
 * which may schedule a level up. The saved run is loaded once at the start, before any of this has
 * values to work with.
 */
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.Modes.Endless.LayerClear;
using Tormel.Game.Features.SpecialBlocks.CoinBlocks;

namespace Tormel.Game.Features.Modes.Endless;

/// <summary>A pile that never ends: new layers rise from below.</summary>
sealed class EndlessChallengeFeature : Feature
{
    public EndlessChallengeFeature(Contexts contexts)
    {
        var game = contexts.game;
        var mode = new EndlessMode(contexts);
        var levels = new EndlessLevels(contexts);
        Add(new AtStart(() => Prepare(contexts)));
        Add(mode);
        TapRules.Add(30, block => PayCoins(contexts, block));
        Add(game.On(GameMatcher.MovedOut.Added(), mode.While<GameEntity>(mode.Clear)));
        Add(
            game.On(
                GameMatcher.EndlessClearedBlocks.Added(),
                mode.While<GameEntity>(_ => levels.Gain())
            )
        );
        // The removal of a blocker is watched too, because a level up that finds one gives up
        // without trying again by itself.
        Add(
            game.On(
                GameMatcher.EndlessLevelProgress.Added(),
                GameMatcher.LevelCompleteBlocker.Removed(),
                mode.While<GameEntity>(_ => levels.Check())
            )
        );
        // Keeps the sum that EndlessRun.Save writes: level 3 with progress 0.25 gives 3.25. It
        // isn't tied to the running mode, unlike its neighbours.
        Add(
            game.On(GameMatcher.EndlessLevel.Added(), GameMatcher.EndlessLevelProgress.Added(), _ =>
                game.ReplaceEndlessLevelWithProgress(
                    game.endlessLevel.Value + game.endlessLevelProgress.Value
                )
            )
        );
        Add(new LayerClearFeature(contexts, mode));
        Add(
            game.On(
                GameMatcher.TouchedBlock.Added(),
                mode.While<GameEntity>(static _ => EndlessLevelTrackingExtension.CountMove())
            )
        );
        // Clear writes the count as its last step and once for a whole batch, so the layers have
        // already moved up here and five blocks leaving together cause one save.
        Add(
            game.On(
                GameMatcher.EndlessClearedBlocks.Added(),
                mode.While<GameEntity>(static _ => EndlessRun.Save())
            )
        );
    }

    static void Prepare(Contexts contexts)
    {
        contexts.config.ReplaceEndlessModeGameModeConfig(Configs.TormelEndless.GameModeConfig);
        EndlessRun.Load();
    }

    /// <summary>Blocks of coins stay where they are and pay when they are tapped, in every mode.</summary>
    static bool PayCoins(Contexts contexts, GameEntity block)
    {
        // A coin block that has moved out pays nothing, and true comes back only after a payment.
        if (block.isMovedOut || !BlockService.IsCoinBlock(block))
            return false;
        BlockService.RewardCoinBlock(block, contexts, rumble: true);
        return true;
    }
}
