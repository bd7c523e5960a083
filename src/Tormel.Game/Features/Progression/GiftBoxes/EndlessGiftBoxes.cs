using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Modes.Endless;

namespace Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>Every now and then a new layer of the endless pile brings a gift box, which opens at a tap.</summary>
sealed class EndlessGiftBoxes(Contexts contexts)
{
    readonly GameContext game = contexts.game;
    readonly Group<GameEntity> blocks = contexts.game.GetGroup(EndlessService.LayeredBlocksMatcher);

    static ITormelGiftBoxConfig Config => Configs.TormelGiftBox;

    /// <summary>A layer has come up: the next box hides there if it is its turn.</summary>
    public void Hide()
    {
        if (
            GiftBoxService.GetGiftBoxes(game).Count > 0
            || !EndlessService.IsEndlessModeActive(contexts)
        )
            return;
        var (start, interval) = game.isGiftBoxForceEnabled
            ? (0, 2)
            : (Config.EndlessLayerStart, Config.EndlessLayerInterval);
        if (start < 0 || interval < 1)
            return;
        var cleared = game.endlessClearedLayers.Value;
        var layer = Next(start, interval) - cleared;
        var around = blocks.Where(block => block.endlessLayer.Value == layer).ToArray();
        if (around.Length == 0)
            return;
        var box = GiftBoxService.CreateGiftBox(
            game,
            RoomInPile.FindInLayer(around, game.endlessLevelSize.Value),
            setupLevelCompleteBlocker: false
        );
        box.AddEndlessLayer(layer);
        box.isTapToCollect = true;
    }

    /// <summary>The number of the first layer from now on that has a box.</summary>
    int Next(int start, int interval)
    {
        var first = game.endlessClearedLayers.Value;
        if (game.hasLastGiftBoxEndlessLayer)
            first = Math.Max(first, game.lastGiftBoxEndlessLayer.Value + 1);
        return first <= start
            ? start
            : start + (first - start + interval - 1) / interval * interval;
    }

    /// <summary>Whoever clears the layer around a box gets it at once.</summary>
    public void CollectLeftBehind()
    {
        foreach (var box in GiftBoxService.GetGiftBoxes(game).GetEntities())
            if (box is { hasEndlessLayer: true, endlessLayer.Value: < 0 })
            {
                box.RemoveEndlessLayer();
                box.isGiftBoxForceCollect = true;
            }
    }

    /// <summary>A tapped box counts as a cleared block, and the next one comes some layers later.</summary>
    public static void Count(GameContext game, GameEntity box)
    {
        if (!box.hasEndlessLayer)
            return;
        game.ReplaceLastGiftBoxEndlessLayer(
            Math.Max(0, box.endlessLayer.Value) + game.endlessClearedLayers.Value
        );
        game.ReplaceEndlessClearedBlocks(game.endlessClearedBlocks.Value + 1);
    }
}
