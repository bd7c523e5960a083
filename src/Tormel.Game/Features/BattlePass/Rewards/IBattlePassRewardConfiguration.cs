namespace Tormel.Game.Features.BattlePass.Rewards;

/// <summary>A prize of a season. A new kind is a class of its own, named here.</summary>
[Kinds(
    typeof(CoinsReward),
    typeof(BombsReward),
    typeof(PuzzleReward),
    typeof(MysteryBoxReward),
    typeof(SkinReward)
)]
public interface IBattlePassRewardConfiguration
{
    /// <summary>Names the reward in events.</summary>
    string RewardName { get; }

    /// <summary>What its tile shows.</summary>
    RewardFace Face { get; }

    /// <summary>Coins for who has it already; 0 = the player can still use it.</summary>
    int CoinsInstead => 0;

    /// <summary>Hands it over.</summary>
    void Grant(GrantBattlePassRewardRequest request);
}

/// <param name="Text">A short text, or its key.</param>
public readonly record struct RewardFace(string Picture, string Text)
{
    public static RewardFace Coins(int amount) => new("coin", $"{amount}");
}
