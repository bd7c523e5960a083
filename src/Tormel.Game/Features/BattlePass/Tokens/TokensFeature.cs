/*
 * Turns received tokens into progress on the pass. AddUp applies the booster and makes one grant
 * per season, LevelUp adds up the grants and Fill spends them level by level, and a changed level
 * triggers Unlock. Fill also creates the entity whose steps TokenScreen animates. Report comes
 * last, tracks what was received and marks those entities as destroyed.
 */
using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass.Tokens;

/// <summary>
/// Puts tokens into the pass. Whoever gives some makes an entity for them; what came in one step fills the levels together, and a
/// running booster multiplies it.
/// </summary>
sealed class TokensFeature : Feature
{
    readonly BattlePassContext passes;

    public TokensFeature(Contexts contexts)
    {
        passes = contexts.battlePass;
        Add(passes.On(BattlePassMatcher.TokensReceived.Added(), AddUp));
        Add(passes.On(BattlePassMatcher.BattlePassGrantTokens.Added(), LevelUp));
        Add(passes.On(BattlePassMatcher.BattlePassLevel.Added(), Unlock));
        // Shares its trigger with AddUp but must stay behind it: it reports the boosted amounts
        // and the level reached, and then gives the entities up.
        Add(passes.On(BattlePassMatcher.TokensReceived.Added(), Report));
    }

    void AddUp(List<BattlePassEntity> received)
    {
        // The amount is changed on the entity itself, so both the sum below and Report see it
        // boosted. This must be done before the sums are taken.
        foreach (var tokens in received)
            if (Find(tokens) is { hasBattlePassTokensBooster: true } pass)
                tokens.tokensReceived.ReceivedTokens *= pass.battlePassTokensBooster.Value;
        foreach (var season in received.GroupBy(static tokens => tokens.battlePassId.Value))
        {
            var grant = passes.CreateEntity();
            grant.AddBattlePassId(season.Key);
            grant.AddBattlePassGrantTokens(
                season.Sum(static tokens => tokens.tokensReceived.ReceivedTokens)
            );
        }
    }

    void LevelUp(List<BattlePassEntity> grants)
    {
        // Grants whose season has no pass are passed over.
        foreach (var season in grants.GroupBy(static grant => grant.battlePassId.Value))
            if (passes.GetBattlePassById(season.Key) is { } pass)
                Fill(pass, season.Sum(static grant => grant.battlePassGrantTokens.Value));
    }

    /// <summary>One level after the other; what is left over after the last one is lost.</summary>
    void Fill(BattlePassEntity pass, int tokens)
    {
        if (tokens <= 0 || pass.IsFull)
            return;
        var levels = pass.battlePassConfig.Value.Levels;
        var level = pass.battlePassLevel.Value;
        var start = pass.battlePassPreviousTokenAmount.Value;
        var amount = pass.battlePassTokenAmount.Value + tokens;
        var steps = new List<BattlePassTokenAwardLevelStep>();
        // With costs 10 and 15, 8 tokens on level 0 and 20 more, amount starts at 28. The steps
        // are 8 to 10, then 0 to 15, and 3 remain. level is the index of the level being filled;
        // when it equals levels.Count, all are complete.
        while (level < levels.Count && amount >= levels[level].LevelUpCost)
        {
            var cost = levels[level].LevelUpCost;
            Tracking.Instance.TrackRewardStageOnNewLevelUnlock(pass.battlePassConfig.Value, level);
            steps.Add(new(start, cost, level, levels.Count, level + 1));
            (start, amount) = (0, amount - cost);
            level++;
        }
        // The unfinished level gets a closing step with both levels equal, even if nothing is left
        // over for it.
        if (level < levels.Count)
            steps.Add(new(start, amount, level, levels.Count, level));
        else
            amount = 0;
        var awarded = passes.CreateEntity();
        awarded.AddBattlePassId(pass.battlePassId.Value);
        awarded.AddBattlePassTokensAwarded(steps, tokens);
        pass.ReplaceBattlePassTokenAmount(amount);
        // Kept equal to the amount, so the next award's first step begins where this one ended.
        pass.ReplaceBattlePassPreviousTokenAmount(amount);
        // Replacing the level triggers Unlock even with an equal value, so it is only done after a
        // real change.
        if (level != pass.battlePassLevel.Value)
            pass.ReplaceBattlePassLevel(level);
        pass.Save();
    }

    static void Unlock(List<BattlePassEntity> levelled) =>
        levelled.ForEach(BattlePassService.UnlockRewards);

    void Report(List<BattlePassEntity> received)
    {
        foreach (var tokens in received)
        {
            // The level is reported as 0 if the pass can't be found.
            Tracking.Instance.TrackBattlePassTokensReceived(
                tokens.battlePassConfig.Value,
                tokens.tokensReceived.Source,
                tokens.tokensReceived.ReceivedTokens,
                Find(tokens)?.battlePassLevel.Value ?? 0
            );
            tokens.isBattlePassDestroyed = true;
        }
    }

    BattlePassEntity? Find(BattlePassEntity tokens) =>
        passes.GetBattlePassById(tokens.battlePassId.Value);
}
