namespace Tormel.Game.Features.Progression.DailyRewards;

[Config("DailyRewards")]
public interface IDailyRewardsConfig
{
    /// <summary>Days next to each other on the screen.</summary>
    int MaxElementsPerRow { get; }

    /// <summary>One for each day; after the last it starts again.</summary>
    DailyReward[] Rewards { get; }

    /// <summary>Counts one day more than has passed, to try the next reward.</summary>
    bool ForceTomorrow { get; }

    /// <summary>Completed levels before the first reward; below 0 = no rewards.</summary>
    int MinLevel { get; }
}
