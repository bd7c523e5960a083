namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>Lets a level end only when nothing holds its end back any more.</summary>
sealed class LevelCompleteBlockerFeature : Feature
{
    public LevelCompleteBlockerFeature(Contexts contexts)
    {
        Add(new ResetLevelCompleteRequestSystem(contexts));
        Add(new LevelCompleteRequestSystem(contexts));
    }
}
