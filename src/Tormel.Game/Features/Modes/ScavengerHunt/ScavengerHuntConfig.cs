using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.Modes.ScavengerHunt;

/// <summary>Near the end of some levels things hide behind the blocks: find them in time.</summary>
[Config("ScavengerHunt")]
public interface IScavengerHuntConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>A hunt can start again in the same level, to try it out.</summary>
    bool LevelDesignMode { get; }

    /// <summary>First level with a hunt, counted from 0.</summary>
    [Remote]
    int UnlockLevel { get; }

    /// <summary>Which of the tables below is in use, counted from 0.</summary>
    [Remote]
    int ActiveConfigurationSet { get; }

    /// <summary>Seconds that a break adds.</summary>
    int RewardedVideoAwardedSeconds { get; }

    /// <summary>Seconds until one can give up.</summary>
    float ContinueButtonShowDelay { get; }

    /// <summary>Seconds in which a thing flies to its counter.</summary>
    float CollectionAnimationDuration { get; }

    /// <summary>Coins for the first hunt.</summary>
    int BaseReward { get; }

    /// <summary>So much more for each further one.</summary>
    int RewardIncreaseAmount { get; }

    /// <summary>At most this.</summary>
    int RewardCap { get; }

    /// <summary>Tables: the hunts by level, counted from 1.</summary>
    Dictionary<int, ScavengerHuntLevelSetting>[] ScavengerHuntConfigurationSet { get; }
    string[] CollectableSprites { get; }
    VideoTutorialData VideoTutorialData { get; }
}
