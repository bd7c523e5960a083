namespace Tormel.Game.Builder.Evolution;

/// <summary>What making an object of a level brings: experience on a world's board, points on an event's.</summary>
public sealed record EvolutionRewardConfig(int Level, int Xp, int Points);
