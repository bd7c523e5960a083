using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.Progression.Lives;

/// <summary>Lives on the main track. They are off: the move limit does their work.</summary>
[Config("LivesOnMainTrack")]
public interface ILivesOnMainTrackConfig
{
    /// <summary>Which of the kinds of lives it uses.</summary>
    string LifeCategoryId { get; }

    [Remote]
    bool Enabled { get; }

    /// <summary>Lives for each level.</summary>
    [Remote]
    int MaxLives { get; }

    /// <summary>Without effect: the kind of lives says whether hearts have halves.</summary>
    [Remote]
    bool HalfLivesEnabled { get; }

    /// <summary>Golden blocks bring lives.</summary>
    [Remote]
    bool RewardLifeWithGoldenBlocks { get; }

    /// <summary>What multiplies their coins multiplies the lives too.</summary>
    [Remote]
    bool IncludeLivesToCoinMultipliers { get; }

    /// <summary>Lives in a golden block.</summary>
    [Remote]
    int GoldenBlockLifeRewardAmount { get; }

    /// <summary>Lives can be bought.</summary>
    [Remote]
    bool LifeForCoinsEnabled { get; }

    /// <summary>Coins for them.</summary>
    [Remote]
    int LifeForCoinsCost { get; }

    /// <summary>Hearts that one gets for it.</summary>
    [Remote]
    int LifeForCoinsAmount { get; }

    /// <summary>A new rank brings lives.</summary>
    [Remote]
    bool LifeOnLevelUp { get; }

    /// <summary>Hearts that it brings.</summary>
    [Remote]
    int LifeOnLevelUpAmount { get; }

    /// <summary>The film that explains them.</summary>
    VideoTutorialData VideoTutorialData { get; }
}
