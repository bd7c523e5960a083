using Tormel.Game.Blocks.Levels.Counters;
using Tormel.Game.Blocks.Levels.Records;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.MainTrack.Hints;
using Tormel.Game.Features.MainTrack.Reports;

namespace Tormel.Game.Features.MainTrack;

/// <summary>Leads along the main track, level by level.</summary>
sealed class LevelFeature : Feature
{
    public LevelFeature(Contexts contexts)
    {
        Add(new CountWinAtEndSystem(contexts, this));
        Add(new SwitchLevelProviderSystem(contexts));
        Add(new CurrentLevelMetaDataUserDataSystem(contexts));
        Add(new InitializeLevelProviderSystem(contexts));
        Add(new LevelCompleteCurrencySystem(contexts));
        Add(new LevelHintFeature(contexts));
        Add(new LevelTimerSystem(contexts));
        Add(new StartLevelSystem(contexts));
        Add(new HighestLevelSystem(contexts));
        Add(new LevelBlockAdsSystem(contexts));
        Add(new LevelFailedSystem(contexts));
        Add(new LevelCompleteSystem(contexts));
        Add(new CountLevelsSystem(contexts));
        Add(new LevelCompleteRequestedSystem(contexts));
        Add(new LevelMetadataFeature(contexts));
        Add(new TrackLevelSetSystem());
    }
}
