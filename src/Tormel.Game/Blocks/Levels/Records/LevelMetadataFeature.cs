namespace Tormel.Game.Blocks.Levels.Records;

/// <summary>Which levels of the track are won.</summary>
sealed class LevelMetadataFeature : Feature
{
    public LevelMetadataFeature(Contexts contexts)
    {
        Add(new MetadataCompleteSystem(contexts));
        Add(new CompletedLevelUserDataSystem(contexts));
        Add(new HighestCompletedLevelUserDataSystem(contexts));
    }
}
