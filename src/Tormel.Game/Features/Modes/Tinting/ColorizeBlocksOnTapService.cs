using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Tinting;

/// <summary>Blocks show by their colour what a tap led to, where this is switched on.</summary>
static class ColorizeBlocksOnTapService
{
    static readonly List<IColorableBlock> parts = [];

    static IColorizeBlockOnTapConfig Config => Configs.ColorizeBlockOnTap;

    public static bool Enabled
    {
        get
        {
            var contexts = Contexts.sharedInstance;
            return Config.BlockColoringEnabled
                && contexts.game
                    is not { hasLevelType: true, levelType.Value: LevelService.Challenge }
                && (
                    !contexts.gameMode.hasActiveMode
                    || contexts.gameMode
                        is {
                            hasGameModeConfig: true,
                            gameModeConfig.Value.ColorizeBlocksOnTapActive: true
                        }
                );
        }
    }

    public static Color InvalidMoveColor => Config.UseOnlyGreens ? Config.green : Config.red;

    public static void ColorizeBlock(GameEntity block, Color color)
    {
        if (!block.hasView)
            return;
        parts.Clear();
        block.view.Value.Node.CollectInChildren(parts);
        foreach (var part in parts)
            part.SetColor(color);
    }

    /// <summary>
    /// Pushed blocks are left as they are unless the whole line is to be coloured. What stands before a block that sets
    /// off a reaction is no fault.
    /// </summary>
    public static void ColorizeStuckBlock(GameEntity block)
    {
        if (!block.hasInvalidMove && !(block.hasBump && Config.ColorizeBumpChain))
            return;
        if (
            !BlockService.TryGetFirstBlockingBlockEntity(block, out var first)
            || !first.isColorReactionBlock
        )
            ColorizeBlock(block, InvalidMoveColor);
    }

    /// <summary>Each block gets back the colour that it had.</summary>
    public static void ReturnToOriginalColor(GameEntity block)
    {
        if (block.hasForcedColor)
            ColorizeBlock(block, block.forcedColor.Value);
        else if (block is { hasView: true, view.Value: BlockView view })
            ColorizeBlock(block, view.Visuals.Color);
    }
}
