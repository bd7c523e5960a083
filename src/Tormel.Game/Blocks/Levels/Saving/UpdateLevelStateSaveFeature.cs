namespace Tormel.Game.Blocks.Levels.Saving;

sealed class UpdateLevelStateSaveFeature : Feature
{
    readonly UpdateLevelStateSaveSystem notes;

    public UpdateLevelStateSaveFeature(Contexts contexts)
    {
        notes = new(contexts);
        Add(new EndAttemptSystem(contexts));
        Add(notes);
        Add(new SaveAsOneSystem(contexts));
        Add(BlocksLeft.Follow(contexts));
    }

    /// <summary>
    /// Stands behind all features: that a block is gone is saved together with what it has counted for, so that after a power cut
    /// none counts twice.
    /// </summary>
    public ISystem Write =>
        new EachStep(() =>
        {
            notes.Execute();
            LevelStateNotes.Write();
        });
}
