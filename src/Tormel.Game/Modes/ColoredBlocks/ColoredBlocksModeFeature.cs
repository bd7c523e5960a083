namespace Tormel.Game.Modes.ColoredBlocks;

/// <summary>A pile without colours, painted block by block in the colour that is asked for.</summary>
sealed class ColoredBlocksModeFeature : Feature
{
    public ColoredBlocksModeFeature(Contexts contexts) { }
}
