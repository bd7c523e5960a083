namespace Tormel.Game.Features.Modes.Offers;

/// <summary>A mode that is offered, and the look of the block that leads to it.</summary>
public sealed record GameModeData(string GameModeId, AssetReference GameModeBlockAssetReference);
