namespace Tormel.Game.Features.Modes.Race;

/// <summary>How well a made-up rival plays.</summary>
/// <param name="MoveOutSuccessRate">Share of its taps that hit a free block.</param>
/// <param name="MinDecisionDuration">Seconds between its taps, at least.</param>
public sealed record PvpAiOpponentAlgorithmData(
    float MoveOutSuccessRate,
    float MinDecisionDuration,
    float MaxDecisionDuration
);
