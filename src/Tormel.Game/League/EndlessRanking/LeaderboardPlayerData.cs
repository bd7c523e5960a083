namespace Tormel.Game.League.EndlessRanking;

public sealed record LeaderboardPlayerData(string Name, int Score, string? Icon);
