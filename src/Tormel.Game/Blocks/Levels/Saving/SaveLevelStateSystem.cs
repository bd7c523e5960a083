namespace Tormel.Game.Blocks.Levels.Saving;

/// <summary>
/// Writes what is left in the same step that saves what the blocks have counted for, so that after a power cut no block
/// counts twice. The store sees to it that the disk isn't asked too often.
/// </summary>
sealed class SaveLevelStateSystem : IExecuteSystem, ITearDownSystem
{
    public void Execute() => LevelStateNotes.Write();

    public void TearDown() => LevelStateNotes.Write();
}
