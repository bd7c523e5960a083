namespace Tormel.Game.Blocks.Levels.Recording;

/// <summary>What a player did, step by step, for playing it back.</summary>
public sealed record InputDataContainer(List<SingleInputData> InputData);
