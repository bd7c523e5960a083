namespace Tormel.Game.Blocks.Looks;

/// <summary>A part of a model that takes the block's colour.</summary>
public interface IColorableBlock
{
    void SetColor(Color color);
}
