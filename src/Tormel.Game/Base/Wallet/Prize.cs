namespace Tormel.Game.Base.Wallet;

/// <summary>Something that the player has won.</summary>
/// <param name="Place">Where in the game, for the event log.</param>
/// <param name="Coins">What it is worth; paid when there is nothing else of its type left to give.</param>
/// <param name="Number">Tells apart what the same place owes: the rank that was reached.</param>
public sealed record Prize(string Place, LevelUpRewardType Type, int Coins, int Number = 0);
