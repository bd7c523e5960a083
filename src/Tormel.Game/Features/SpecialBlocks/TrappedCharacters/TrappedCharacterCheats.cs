using Tormel.Game.Base.Developer;

namespace Tormel.Game.Features.SpecialBlocks.TrappedCharacters;

public sealed class TrappedCharacterCheats : ICorvaneDebugOption
{
    /// <summary>Takes away what stands around the cages of the level.</summary>
    public void FreeTrappedCharacter()
    {
        var cages = Contexts.sharedInstance.game.GetGroup(GameMatcher.TrappedCharacter);
        foreach (var cage in cages.GetEntities())
        foreach (var next in TrappedCharactersService.FindAround(cage))
            next.isMovedOut = next.isDestroyed = true;
    }

    /// <summary>To see how the last one is found.</summary>
    public void FreeAllButOneCharacter() => TrappedCharactersService.FreeAllButOne();
}
