namespace Tormel.Game.SpecialBlocks.TrappedCharacters;

public sealed record TrappedCharacterData(
    string Id,
    AssetReference IconRef,
    AssetReference ModelRef
);
