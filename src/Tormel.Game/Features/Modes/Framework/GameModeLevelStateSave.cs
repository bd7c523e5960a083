using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>What is left of a mode's level in progress.</summary>
public sealed record GameModeLevelStateSave(BlockData[] RemainingBlocks);
