/*
 * Carries the endless pile between the saved game and the components. Load runs at the start and
 * fills the components from the stored run, or from a fresh one if nothing can be read. Save
 * gathers the blocks in play by layer, writes them with the counters and keeps the same run in
 * EndlessUserData, from which EndlessMode builds the pile on the next visit.
 */
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Endless;

/// <summary>What the saved game knows of the endless pile.</summary>
static class EndlessRun
{
    const string Key = "Game.Endless.State";

    static GameContext Game => Contexts.sharedInstance.game;

    public static void Load()
    {
        var config = Configs.TormelEndless;
        var run = SafeJson.Read(Key, out EndlessUserData? saved) ? saved : new();
        // One faulty block discards all layers, and EndlessMode then fills a new box. Level and
        // counters of the run are kept.
        if (run.Layers == null || !Array.TrueForAll(run.Layers, IsSound))
        {
            Log.Error("The endless pile can't be read: a new one begins");
            run.Layers = [];
        }
        Game.ReplaceEndlessUserData(run);
        // Splits the one stored number: 3.25 becomes level 3 and progress 0.25.
        Game.ReplaceEndlessLevel((int)run.LevelWithProgress);
        Game.ReplaceEndlessLevelProgress(run.LevelWithProgress % 1);
        Game.ReplaceEndlessLevelWithProgress(run.LevelWithProgress);
        Game.ReplaceEndlessClearedBlocks(run.ClearedBlocks);
        Game.ReplaceEndlessClearedLayers(run.ClearedLayers);
        Game.ReplaceEndlessLevelSize(config.EndlessLevelSize);
        Game.ReplaceEndlessMaxLayer(config.EndlessLayerDepth);
        Game.ReplaceLastGiftBoxEndlessLayer(run.LastGiftBoxLayer);
        // The time away from the game must not count as progress.
        Game.ReplaceEndlessLastLevelProgressGain(Host.Current.Clock.UtcNow);
    }

    /// <summary>
    /// Missing blocks make a layer unsound; an empty list passes.
    /// </summary>
    static bool IsSound(LevelDataContainer layer) =>
        layer.Blocks is { } blocks
        && Array.TrueForAll(blocks, static block => LevelCheck.FindFault(block) == null);

    public static void Save()
    {
        // The layer number itself isn't stored. On loading, the place in this array becomes the
        // layer, so the order matters.
        var layers = Game.GetGroup(EndlessService.LayeredBlocksMatcher)
            .GroupBy(static block => block.endlessLayer.Value)
            .OrderBy(static layer => layer.Key)
            .Select(static layer => new LevelDataContainer([
                .. layer.Select(BlockService.GetRecord),
            ]))
            .ToArray();
        // With no blocks in play nothing is written, and the previous save stays as it was.
        if (layers.Length == 0)
        {
            Log.Warn("writing endless data aborted");
            return;
        }
        var run = new EndlessUserData
        {
            ClearedBlocks = Game.endlessClearedBlocks.Value,
            ClearedLayers = Game.endlessClearedLayers.Value,
            LevelWithProgress = Game.endlessLevelWithProgress.Value,
            Layers = layers,
            LastGiftBoxLayer = Game.lastGiftBoxEndlessLayer.Value,
        };
        SafeJson.WriteLater(Key, run);
        Game.ReplaceEndlessUserData(run);
    }
}
