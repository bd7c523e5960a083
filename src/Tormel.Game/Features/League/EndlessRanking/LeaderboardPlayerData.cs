/*
 * Holds one line of the all-time list, the player's or a rival's.
 */
namespace Tormel.Game.Features.League.EndlessRanking;

public sealed record LeaderboardPlayerData(string Name, int Score, string? Icon);
