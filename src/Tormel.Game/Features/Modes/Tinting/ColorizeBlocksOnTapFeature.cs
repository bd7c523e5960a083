namespace Tormel.Game.Features.Modes.Tinting;

/// <summary>A block on its way out turns green, one that is stuck red, until it is at rest again.</summary>
sealed class ColorizeBlocksOnTapFeature : Feature
{
    public ColorizeBlocksOnTapFeature(Contexts contexts)
    {
        Add(
            new TintSystem(
                contexts,
                static block =>
                    ColorizeBlocksOnTapService.ColorizeBlock(
                        block,
                        Configs.ColorizeBlockOnTap.green
                    ),
                GameMatcher.MovedOut.Added()
            )
        );
        Add(
            new TintSystem(
                contexts,
                ColorizeBlocksOnTapService.ColorizeStuckBlock,
                GameMatcher.Bump.Added(),
                GameMatcher.InvalidMove.Added()
            )
        );
        Add(
            new TintSystem(
                contexts,
                ColorizeBlocksOnTapService.ReturnToOriginalColor,
                GameMatcher.Move.Removed(),
                GameMatcher.Bump.Removed()
            )
        );
    }
}
