using Tormel.Game.Levels.Counters;
using Tormel.Game.Levels.Ending;
using Tormel.Game.Levels.Records;

namespace Tormel.Game.Levels.Flow;

/// <summary>The main track: from one level to the next.</summary>
sealed class LevelFeature : Feature
{
    public LevelFeature(Contexts contexts)
    {
        Add(new LevelUserDataMigrationSystem(contexts));
        Add(new SwitchLevelProviderSystem(contexts));
        Add(new LevelProgressSavesFeature(contexts));
        Add(new CurrentLevelMetaDataUserDataSystem(contexts));
        Add(new InitializeLevelProviderSystem(contexts));
        Add(new LevelCompleteCurrencySystem(contexts));
        Add(new LevelTimerSystem(contexts));
        Add(new StartLevelSystem(contexts));
        Add(new HighestLevelSystem(contexts));
        Add(new LevelBlockAdsSystem(contexts));
        Add(new LevelFailedSystem(contexts));
        Add(new LevelCompleteSystem(contexts));
        Add(new LevelTotalsFeature(contexts));
        Add(new SaveWonLevelAtEndSystem(contexts));
        Add(new LevelCompleteRequestedSystem(contexts));
        Add(new LevelMetadataFeature(contexts));
    }
}
