namespace Tormel.Game.Blocks.Effects;

/// <summary>What a block on the move leaves behind it.</summary>
/// <param name="Ribbons">Number of ribbons; 0 for none.</param>
/// <param name="Length">Of the ribbons, in cells.</param>
/// <param name="Color">Of the ribbons; none = the block's own.</param>
/// <param name="Colors">Of the ribbons, which then lie side by side.</param>
/// <param name="Bits">Dropped along the way; their count is for each cell.</param>
public sealed record TrailLook(
    int Ribbons = 0,
    float Length = 4,
    float Width = 0.1f,
    Color? Color = null,
    Color[]? Colors = null,
    BitsLook? Bits = null
);
