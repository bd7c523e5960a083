using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Looks;

/// <summary>The colours of a skin on one level; the levels take its sets in turn.</summary>
/// <param name="ArrowColorGradient">Colours of the arrows by the way out, for bodies on which white is not seen.</param>
public readonly record struct ColorSet(
    Color BackgroundColor,
    AccentType AccentType,
    ColorGradient AccentColorGradient,
    TypeColorOverride[]? BlockTypeOverrides = null,
    ColorGradient? ArrowColorGradient = null
);

/// <summary>A colour for one type of block, wherever it stands.</summary>
public readonly record struct TypeColorOverride(BlockType Type, Color Color);
