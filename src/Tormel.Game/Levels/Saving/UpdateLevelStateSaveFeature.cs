namespace Tormel.Game.Levels.Saving;

sealed class UpdateLevelStateSaveFeature : Feature
{
    public UpdateLevelStateSaveFeature(Contexts contexts)
    {
        Add(new EndAttemptSystem(contexts));
        Add(new UpdateLevelStateSaveSystem(contexts));
        Add(new SaveLevelStateSystem());
        Add(new SaveWinAsOneSystem(contexts));
        Add(BlocksLeft.Follow(contexts));
    }
}
