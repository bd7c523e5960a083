namespace Tormel.Game.Features.Challenges.Levels;

[Config("Challenge", IsPreset = true)]
public interface IChallengeConfig
{
    /// <summary>Each challenge has a hard twin.</summary>
    bool HardChallengesEnabled { get; }

    /// <summary>First level of the main track that shows them.</summary>
    [Remote]
    int HardChallengeUnlockLevel { get; }

    /// <summary>Closed challenges that the screen shows ahead.</summary>
    int PreviewLevels { get; }

    /// <summary>Challenges in a group.</summary>
    int ChallengeDivisionSize { get; }

    /// <summary>A lost challenge costs a life.</summary>
    bool LivesEnabled { get; }

    /// <summary>Seconds until a life comes back.</summary>
    int RechargeSeconds { get; }
    int MaxLifeAmount { get; }

    /// <summary>Levels from one challenge to the next, at first.</summary>
    [Remote]
    int LevelIncrement { get; }

    /// <summary>So much dearer each is than the one before, at first.</summary>
    [Remote]
    int CostIncrement { get; }

    /// <summary>So much more each brings, at first.</summary>
    [Remote]
    int RewardIncrement { get; }

    /// <summary>The same three steps at the last challenge; in between they change evenly.</summary>
    [Remote]
    int EndLevelIncrement { get; }

    [Remote]
    int EndCostIncrement { get; }

    [Remote]
    int EndRewardIncrement { get; }

    /// <summary>Without effect: the text below counts.</summary>
    int[] UnlockLevels { get; }

    /// <summary>Levels that open the first challenges; the steps go on from there.</summary>
    [Remote]
    string RemoteUnlockLevels { get; }

    /// <summary>Without effect: the text below counts.</summary>
    int[] Costs { get; }

    /// <summary>Coins that the first ones cost.</summary>
    [Remote]
    string RemoteCosts { get; }

    /// <summary>Without effect: the text below counts.</summary>
    int[] Rewards { get; }

    /// <summary>Coins that the first ones bring.</summary>
    [Remote]
    string RemoteRewards { get; }
}
