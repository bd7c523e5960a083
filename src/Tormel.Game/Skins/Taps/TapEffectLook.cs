using Tormel.Game.Blocks.Effects;

namespace Tormel.Game.Skins.Taps;

/// <summary>What is seen where the player taps.</summary>
/// <param name="Ring">Width of a ring that runs outwards, in cells; 0 for none.</param>
/// <param name="Bits">Thrown from the place of the tap.</param>
public sealed record TapEffectLook(float Ring = 0, BitsLook? Bits = null);
