using Tormel.Game.Features.League.Rewards;

namespace Tormel.Game.Features.League.Week;

/// <summary>
/// What a league asks for and brings. Pairs are bounds of a random number, which stays below the second one.
/// </summary>
/// <param name="MinMaxMoveToLeagueUp">Moves in the week until the next league.</param>
/// <param name="FakeDecreaseFrequency">Every so many moves others overtake the player for a moment.</param>
/// <param name="MinMaxPlayerPercentage">Percent of all players who are said to be here.</param>
/// <param name="CoinRewardAmount">Coins for reaching the league.</param>
public sealed record LeaderboardLeagueAttributes(
    LeaderboardLeagueType LeagueType,
    Vector2Int MinMaxMoveToLeagueUp,
    int FakeDecreaseFrequency,
    Vector2Int MinMaxFakeDecreaseAmountPerMove,
    Vector2Int MinMaxPlayerPercentage,
    int CoinRewardAmount,
    bool IsEndlessLeague = false,
    OssweekReward? SpecialReward = null
);
