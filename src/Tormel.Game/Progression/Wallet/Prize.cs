using Tormel.Game.Progression.Rank;

namespace Tormel.Game.Progression.Wallet;

/// <summary>Something that the player has won.</summary>
/// <param name="Place">Where in the game, for the event log.</param>
/// <param name="Coins">What it is worth; paid when there is nothing else of its type left to give.</param>
public sealed record Prize(string Place, LevelUpRewardType Type, int Coins);
