namespace Tormel.Game.Features.SpecialBlocks.TrappedCharacters;

public sealed record TrappedCharacterData(
    string Id,
    AssetReference IconRef,
    AssetReference ModelRef
);
