/*
 * Registers the systems that migrate, select and create a board, in this order, and inserts the
 * remembering of boards under SavingBarrier.
 */
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Board;

/// <summary>Brings boards onto the screen.</summary>
sealed class BoardFeature : Feature
{
    public BoardFeature(Contexts contexts)
    {
        Add(new MigrateBoardSystem());
        Add(new SelectBoardSystem(contexts));
        Add(new CreateBoardSystem(contexts));
        Insert(new RememberBoardSystem(contexts), folder: typeof(SavingBarrier));
    }
}
