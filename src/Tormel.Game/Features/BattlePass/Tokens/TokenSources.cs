/*
 * Creates token entities for TokensFeature from sources other than blocks. At the start it pays
 * what LevelTokens and BlockTokens saved as owed; later it reacts to a completed daily challenge
 * or goal through Give. Give picks the active season that rewards the event and draws an amount
 * from that season's range.
 */
using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass.Tokens;

/// <summary>What brings tokens besides the blocks: won levels, goals and the challenge of the day.</summary>
sealed class TokenSources : Feature
{
    readonly BattlePassContext passes;

    public TokenSources(Contexts contexts)
    {
        // The lambda is needed because a method with an optional parameter doesn't convert to a
        // plain action; times stays 1.
        passes = contexts.battlePass;
        // What the last run still owes.
        Add(new AtStart(static () => LevelTokens.Pay()));
        Add(new AtStart(BlockTokens.PayLeft));
        Add(
            contexts.game.On(GameMatcher.DailyChallengeCompleted.Added(), _ =>
                Give(
                    "DailyChallenge",
                    static season => season.ReceiveTokensFromDailyChallenge,
                    static season =>
                        (
                            season.TokenFromDailyChallengeCompleteMin,
                            season.TokenFromDailyChallengeCompleteMax
                        )
                )
            )
        );
        Add(
            contexts.game.On(GameMatcher.GoalComplete.Added(), _ =>
                Give(
                    "DailyGoal",
                    static season => season.ReceiveTokensFromDailyReward,
                    static season =>
                        (
                            season.TokenFromDailyRewardCompleteMin,
                            season.TokenFromDailyRewardCompleteMax
                        )
                )
            )
        );
    }

    /// <summary>Several goals reached in one step bring tokens once.</summary>
    void Give(
        string source,
        Func<IBattlePassConfig, bool> isOn,
        Func<IBattlePassConfig, (int Least, int Most)> amount
    )
    {
        // Nothing is given when no active season rewards this source or its pass needs no more
        // tokens.
        if (passes.GetFirstActiveBattlePass(isOn) is not { } pass || !pass.NeedsTokens())
            return;
        var season = pass.battlePassConfig.Value;
        passes.CreateTokensReceivedEntity(season, Draw(amount(season)), source, multiplier: 0);
    }

    /// <summary>Both ends can come up.</summary>
    public static int Draw((int Least, int Most) range) =>
        RandomService.Game.Int(range.Least, Math.Max(range.Least, range.Most) + 1);
}
