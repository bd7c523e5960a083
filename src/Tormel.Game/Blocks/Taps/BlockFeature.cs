using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Teaching;

namespace Tormel.Game.Blocks.Taps;

/// <summary>From a touch to a move, and from the last block to the end of the level.</summary>
sealed class BlockFeature : Feature
{
    public BlockFeature(Contexts contexts)
    {
        Add(new BlockFadeInCompleteSystem(contexts));
        Add(new ShowGameMechanicsTutorialPopupSystem(contexts));
        Add(new BlockTouchedSystem(contexts));
        Add(new AimSystem(contexts));
        Add(new SkyTapSystem(contexts));
        Add(new MoveBlockOnInputUpSystem(contexts));
        Add(new MoveBlockOnInputPressedSystem(contexts));
        Add(new ShowTouchSystem(contexts));
        Add(new BlockClickedSystem(contexts));
        Add(new BlockCompletionSystem(contexts));
    }
}
