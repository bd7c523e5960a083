using Tormel.Game.Blocks.Effects;

namespace Tormel.Game.Blocks.Skins;

/// <summary>What is seen where the player taps.</summary>
/// <param name="Rings">Number of rings that run outwards.</param>
/// <param name="Radius">Their size at the end, in pixels.</param>
/// <param name="Bits">Thrown up from the place of the tap.</param>
public sealed record TapEffectLook(
    int Rings = 0,
    float Radius = 90,
    float Seconds = 0.4f,
    BitsLook? Bits = null
);
