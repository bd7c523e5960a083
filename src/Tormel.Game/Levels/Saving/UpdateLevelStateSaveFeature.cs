namespace Tormel.Game.Levels.Saving;

sealed class UpdateLevelStateSaveFeature : Feature
{
    public UpdateLevelStateSaveFeature(Contexts contexts)
    {
        Add(new RemoveLevelSaveOnLevelCompletedSystem(contexts));
        Add(new UpdateLevelStateSaveSystem(contexts));
        Add(new SaveLevelStateSystem());
        Add(new SaveWinAsOneSystem(contexts));
    }
}
