using Tormel.Game.Blocks.Camera;
using Tormel.Game.Features.MainTrack.Reports;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Endless;

/// <summary>
/// A box of layers in each other, of which the outermost is played. Once it is empty the next one grows in its place, and
/// another begins in the middle. The pile is saved with every block, so each visit goes on where the last one ended.
/// </summary>
sealed class EndlessMode(Contexts contexts) : GameMode(contexts, "Endless")
{
    const float CleanUpSeconds = 2;

    readonly Group<GameEntity> blocks = contexts.game.GetGroup(EndlessService.LayeredBlocksMatcher);
    readonly Group<GameEntity> left = contexts.game.GetGroup(GameMatcher.MovedOut);

    /// <summary>What lies between the blocks.</summary>
    readonly Group<GameEntity> others = contexts.game.GetGroup(
        GameMatcher
            .AnyOf(GameMatcher.EndlessLayer)
            .NoneOf(GameMatcher.BlockType, GameMatcher.Destroyed, GameMatcher.MovedOut)
    );

    static ITormelEndlessConfig Config => Configs.TormelEndless;

    /// <summary>As on the main track: the dock stays.</summary>
    public override (float Top, float Bottom)? PileRoom => null;

    public override bool IsEndless => true;

    protected internal override void OnModeStart()
    {
        KeepGoldenCount();
        Game.ReplaceEndlessLevelExitTrackingData(new());
        Game.endlessLevelExitTrackingDataEntity!.isCleanUpWithLevel = true;
    }

    /// <summary>Gold comes as often on the main track as if the player had never been here.</summary>
    void KeepGoldenCount()
    {
        if (!Game.hasGoldenBlockCurrentFrequency)
            return;
        var frequency = Game.goldenBlockCurrentFrequency.Frequency;
        var count = Game.interactiveCoinMultiplierRemovedBlocksCounter.Value;
        Game.ReplaceGoldenBlockCurrentFrequency(
            Configs.GoldenBlock.NumberOfMovedBlocksToSpawnGoldenBlock
        );
        Scope.OnEnd(() =>
        {
            Game.ReplaceGoldenBlockCurrentFrequency(frequency);
            Game.ReplaceInteractiveCoinMultiplierRemovedBlocksCounter(count);
        });
    }

    protected internal override void OnLevelStart()
    {
        LevelService.Build(() =>
        {
            FillBox();
            Game.ReplaceCurrentLevelMaximumNumberOfBlocks(blocks.Count);
            if (LevelBox.Around(blocks) is { } box)
                Game.ReplaceLevelBounds(box);
            EndlessService.StartEndlessLevel(Game);
        });
        Tracking.Instance.TrackEndlessLevelStart(LevelService.CompletedLevels, "endless");
        Game.isCameraReset = true;
        // Those who look out for new layers have had their turn in this step.
        LevelService.Scope.After(0, () => Game.isEndlessLayerCreated = true);
        Game.ReplaceEndlessLastLevelProgressGain(Host.Current.Clock.UtcNow);
        // The last visit may have ended in the middle of a clearing.
        Game.isEndlessLayerClearRequested = false;
        Game.ReplaceEndlessLayerClearProgress(0);
    }

    void FillBox()
    {
        var saved = Game.endlessUserData.Value.Layers;
        if (saved is not [{ Blocks.Length: > 0 }, ..])
        {
            FillUp(0);
            return;
        }
        for (var layer = 0; layer < saved.Length; layer++)
            foreach (var block in saved[layer].Blocks)
                EndlessService.CreateEndlessBlock(Game, block, layer);
    }

    void FillUp(int firstLayer)
    {
        for (var layer = firstLayer; layer < Config.EndlessMinLayers; layer++)
            EndlessService.CreateEndlessLayer(Contexts, layer, createCoinBlocks: true);
    }

    /// <summary>Blocks have left: an empty layer makes way for the next one.</summary>
    public void Clear(List<GameEntity> cleared)
    {
        cleared.RemoveAll(static block => !block.hasEndlessLayer || block.isDestroyed);
        if (cleared.Count == 0)
            return;
        var deepest = cleared.Max(static block => block.endlessLayer.Value);
        // A cleared layer may leave an empty one below it.
        while (blocks.All(static block => block.endlessLayer.Value != 0))
            Shift();
        if (
            deepest + 1 <= Config.EndlessLayerDepth
            && blocks.All(block => block.endlessLayer.Value <= deepest)
        )
            EndlessService.CreateEndlessLayer(Contexts, deepest + 1, createCoinBlocks: true);
        Game.ReplaceEndlessClearedBlocks(Game.endlessClearedBlocks.Value + cleared.Count);
    }

    void Shift()
    {
        var deepest = 0;
        foreach (var block in blocks.GetEntities())
        {
            deepest = Math.Max(deepest, block.endlessLayer.Value);
            block.ReplaceEndlessLayer(block.endlessLayer.Value - 1);
        }
        CleanUpSoon();
        Game.ReplaceEndlessClearedLayers(Game.endlessClearedLayers.Value + 1);
        FillUp(deepest);
        foreach (var other in others.GetEntities())
            other.ReplaceEndlessLayer(other.endlessLayer.Value - 1);
        Game.endlessLevelExitTrackingData.Value.LayersClear++;
        Sounds.Play(Sound.ItemFound);
    }

    void CleanUpSoon()
    {
        var gone = left.GetEntities();
        LevelService.Scope.After(
            CleanUpSeconds,
            () =>
            {
                foreach (var block in gone)
                    if (block.isEnabled)
                        block.isDestroyed = true;
            },
            slot: "endless clean-up",
            unscaled: true
        );
    }

    protected internal override void OnModeEnd(GameModeEndType how) =>
        TormelLevelTrackingExtension.ReportAs("Endless", () =>
            Tracking.Instance.TrackEndlessExit(Game.endlessLevelExitTrackingData.Value)
        );
}
