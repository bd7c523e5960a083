namespace Tormel.Game.Builder.Evolution;

/// <summary>What making an object of a level brings: experience on a world's board, points on an event's.</summary>
/// <param name="DiscoveryReward">Gems for making one for the first time.</param>
/// <param name="CopyPrice">Gems for a second one, where a full stack of materials may leave a copy.</param>
public sealed record EvolutionRewardConfig(
    int Level,
    int Xp,
    int Points,
    int DiscoveryReward = 0,
    int? CopyPrice = null
);
