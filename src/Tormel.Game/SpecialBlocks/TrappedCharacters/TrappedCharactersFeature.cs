namespace Tormel.Game.SpecialBlocks.TrappedCharacters;

/// <summary>Little characters in cages who wait to be freed.</summary>
sealed class TrappedCharactersFeature : Feature
{
    public TrappedCharactersFeature(Contexts contexts) { }
}
