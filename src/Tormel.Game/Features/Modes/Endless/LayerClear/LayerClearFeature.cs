using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.SpecialBlocks.CoinBlocks;

namespace Tormel.Game.Features.Modes.Endless.LayerClear;

/// <summary>
/// The player can have the whole top layer fly off at once. Whoever offers it asks for it with
/// <see cref="Request"/>; until the wave is over nobody else can.
/// </summary>
sealed class LayerClearFeature : Feature
{
    const float WaveSeconds = 0.7f;
    const float ResetSeconds = 0.77f;
    const string TrackingType = "EndlessClearLayer";
    const string TrackingDetails = "Endless_Endless";

    readonly Contexts contexts;
    readonly GameContext game;
    readonly Group<GameEntity> blocks;

    public LayerClearFeature(Contexts contexts, EndlessMode mode)
    {
        this.contexts = contexts;
        game = contexts.game;
        blocks = game.GetGroup(EndlessService.LayeredBlocksMatcher);
        Add(
            game.On(GameMatcher.EndlessClearedBlocks.Added(), mode.While<GameEntity>(_ => Charge()))
        );
        Add(
            game.On(
                GameMatcher.EndlessLayerClearRequested.Added(),
                mode.While<GameEntity>(_ => Clear())
            )
        );
    }

    /// <summary>False while one is under way.</summary>
    public static bool Request()
    {
        var game = Contexts.sharedInstance.game;
        if (game.isEndlessLayerClearRequested)
            return false;
        game.isEndlessLayerClearRequested = true;
        return true;
    }

    /// <summary>Once for whatever left together.</summary>
    void Charge()
    {
        var config = Configs.TormelEndless;
        if (EndlessService.GetLayerClearType(config) != EndlessLayerClearType.Progress)
            return;
        var charge =
            config.PowerUpProgressSpeed
            + (game.hasEndlessLayerClearProgress ? game.endlessLayerClearProgress.Value : 0);
        game.ReplaceEndlessLayerClearProgress(charge);
        if (charge > 1 && !game.hasPowerUpAvailableTime)
            game.ReplacePowerUpAvailableTime(Host.Current.Clock.Now);
        else if (charge <= 1 && game.hasPowerUpAvailableTime)
            game.RemovePowerUpAvailableTime();
    }

    void Clear()
    {
        var middle = game.levelBounds.Value.Center;
        var top = blocks.Count(static block => block.endlessLayer.Value == 0);
        var deepest = top > Configs.TormelEndless.DoubleLayerClearThreshold ? 0 : 1;
        var targets = blocks
            .Where(block => block.endlessLayer.Value <= deepest)
            .OrderByDescending(block => Vector3.Distance(block.orientation.Position, middle))
            .ToArray();
        for (var i = 0; i < targets.Length; i++)
        {
            var block = targets[i];
            if (BlockService.IsCoinBlock(block))
                BlockService.RewardCoinBlock(block, contexts, rumble: true);
            else if (i == 0)
                Send(block);
            else
                LevelService.Scope.After(
                    i * WaveSeconds / targets.Length,
                    () => Send(block),
                    unscaled: true
                );
        }
        LevelService.Scope.After(ResetSeconds, Reset, unscaled: true);
        game.ReplacePowerUpsUsed(game.hasPowerUpsUsed ? game.powerUpsUsed.Value + 1 : 1);
        Track();
    }

    static void Send(GameEntity block)
    {
        if (block is not { isEnabled: true, isDestroyed: false, isMovedOut: false })
            return;
        if (block.isGoldenBlock)
        {
            block.isDestroyed = true;
            return;
        }
        block.isMovedOut = true;
        block.ReplaceMove(block.orientation.Position + BlockService.GetWorldMoveDirection(block));
    }

    void Reset()
    {
        game.isEndlessLayerClearRequested = false;
        game.ReplaceEndlessLayerClearProgress(0);
    }

    void Track()
    {
        game.endlessLevelExitTrackingData.Value.PowerUpsUsed++;
        EndlessLevelTrackingExtension.PowerUpsUsed.Value++;
        Tracking.Instance.Track(
            "currency_receive",
            ("currency_type", TrackingType),
            ("amount", 1),
            ("balance", 1),
            ("location", "extra_booster"),
            ("details", TrackingDetails)
        );
        Tracking.Instance.Track(
            2,
            "currency_spend",
            ("currency_type", TrackingType),
            ("amount", 1),
            ("balance", 0),
            ("location", "level_mid"),
            ("blocks_left", blocks.Count),
            ("details", TrackingDetails)
        );
    }
}
