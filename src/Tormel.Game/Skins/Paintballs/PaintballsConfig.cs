namespace Tormel.Game.Skins.Paintballs;

/// <summary>Paint that is won in levels colours in little worlds, building by building.</summary>
[Config("Paintballs", IsPreset = true)]
public interface IPaintballsConfig
{
    [Remote]
    bool Enable { get; }

    /// <summary>First level of the main track with paint, counted from 1.</summary>
    [Remote]
    int UnlockLevel { get; }

    [Remote]
    int NormalLevelPrice { get; }

    [Remote]
    int BossChallengeLevelPrice { get; }

    /// <summary>Paint for each building; worlds stand between semicolons.</summary>
    [Remote]
    string AllObjectPrices { get; }

    /// <summary>Coins for each building. The very first number is never paid.</summary>
    [Remote]
    string AllDioramaCoinRewards { get; }

    /// <summary>The little worlds in their order; all have as many buildings.</summary>
    string[] Dioramas { get; }

    /// <summary>Paint to win before the first world can be coloured.</summary>
    int NumberOfBallsNeedToBeCollectedToUnlockTheFeature { get; }

    /// <summary>How fast a building takes on colour.</summary>
    float BuildingFillSpeed { get; }

    /// <summary>Seconds from the finished building to its coins.</summary>
    float CoinRewardPopupShowDelay { get; }
}
