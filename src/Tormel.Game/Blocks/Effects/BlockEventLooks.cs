namespace Tormel.Game.Blocks.Effects;

/// <summary>What is seen and heard beside a block when something happens to it: it tells what the block is made of.</summary>
/// <param name="Spawning">The block begins to appear.</param>
/// <param name="Bumped">It hits another one or is hit.</param>
/// <param name="Tapped">A finger touches it.</param>
/// <param name="Moved">It sets off, wherever to.</param>
/// <param name="Solved">It leaves the pile.</param>
/// <param name="Exhaust">What comes out of its back on the move, beside the player's trail.</param>
/// <param name="Glows">On the move it lights up the blocks around it.</param>
public sealed record BlockEventLooks(
    BlockEffect? Spawning = null,
    BlockEffect? Bumped = null,
    BlockEffect? Tapped = null,
    BlockEffect? Moved = null,
    BlockEffect? Solved = null,
    TrailLook? Exhaust = null,
    bool Glows = false
);

/// <param name="Bits">Thrown from the side of the block where it happens.</param>
public sealed record BlockEffect(BitsLook? Bits = null, Sound? Sound = null);
