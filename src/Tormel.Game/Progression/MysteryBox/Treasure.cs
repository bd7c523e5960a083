using Tormel.Game.Progression.Rank;

namespace Tormel.Game.Progression.MysteryBox;

/// <summary>What was in a box, handed over already.</summary>
/// <param name="Name">A text or its key: "+25", or what a skin is called.</param>
/// <param name="SkinId">Which skin it is, if it is one.</param>
public sealed record Treasure(
    LevelUpRewardType Type,
    string Picture,
    string Name,
    string? SkinId = null
);
