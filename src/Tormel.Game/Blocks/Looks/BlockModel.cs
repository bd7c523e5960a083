using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>The look of one type of block within a skin. A type may have several: each block takes one of them.</summary>
public sealed record BlockModel(string Name, BlockType Type, ModelAsset Model)
{
    public override string ToString() => $"{Model} ({Name} | {Type})";
}
