/*
 * Looks up and creates the entities of the battle pass context. A season is one entity and each of
 * its rewards another, tied together by battlePassId, so the lookups filter groups by that id.
 * CreateBattlePassEntity builds the whole set from a config and the saves, and FindBattlePass
 * falls back on it when the id is not in the context. BattlePassService works on the results when
 * it unlocks, claims and shows rewards.
 */
using Tormel.Game.Features.BattlePass.Rewards;
using Tormel.Game.Features.BattlePass.Season;
using Tormel.Game.Features.BattlePass.Tokens;

namespace Tormel.Game.Features.BattlePass;

/// <summary>Finds seasons and their rewards.</summary>
public static class BattlePassContextExtensions
{
    public static IEnumerable<BattlePassEntity> GetAllBattlePasses(
        this BattlePassContext context
    ) => context.GetGroup(Contexts.BattlePassesMatcher).GetEntities();

    public static BattlePassEntity? GetBattlePassById(this BattlePassContext context, string id)
    {
        foreach (var pass in context.GetGroup(Contexts.BattlePassesMatcher))
            if (pass.battlePassId.Value == id)
                return pass;
        return null;
    }

    /// <summary>Also one whose time is over.</summary>
    public static BattlePassEntity? FindBattlePass(this BattlePassContext context, string id) =>
        context.GetBattlePassById(id)
        ?? (Seasons.Find(id) is { } old ? context.CreateBattlePassEntity(old) : null);

    /// <summary>The season that is on.</summary>
    public static BattlePassEntity? GetFirstActiveBattlePass(this BattlePassContext context) =>
        context.GetFirstActiveBattlePass(static _ => true);

    /// <summary>The season that is on, if its rules say so.</summary>
    public static BattlePassEntity? GetFirstActiveBattlePass(
        this BattlePassContext context,
        Func<IBattlePassConfig, bool> takesTokens
    )
    {
        // The rule is asked only of active seasons, and the first match in the group's order wins.
        // Null means that no season is on or none agrees.
        foreach (var pass in context.GetGroup(Contexts.BattlePassesMatcher))
            if (pass.isBattlePassActive && takesTokens(pass.battlePassConfig.Value))
                return pass;
        return null;
    }

    /// <summary>It is on, and not all of its levels are reached.</summary>
    public static bool NeedsTokens(this BattlePassEntity pass) =>
        pass.isBattlePassActive && !pass.IsFull;

    extension(BattlePassEntity pass)
    {
        // battlePassLevel counts the levels reached: with 30 levels, the pass is full at 30, when
        // even the last reward, level 29, is below it.
        public bool IsFull =>
            pass.battlePassLevel.Value >= pass.battlePassConfig.Value.Levels.Count;
    }

    /// <summary>Both tracks.</summary>
    public static IEnumerable<BattlePassEntity> GetBattlePassRewards(
        this BattlePassContext context,
        string id
    ) =>
        context
            .GetGroup(BattlePassMatcher.BattlePassRewardData)
            .Where(reward => reward.battlePassId.Value == id);

    /// <summary>Reached and not yet taken.</summary>
    public static IEnumerable<BattlePassEntity> GetAvailableRewards(
        this BattlePassContext context,
        string id
    ) =>
        context
            .GetGroup(BattlePassMatcher.BattlePassRewardAvailable)
            .Where(reward => reward.battlePassId.Value == id);

    public static bool HasAnyAvailableRewards(this BattlePassContext context, string id) =>
        context.GetAvailableRewards(id).Any();

    /// <summary>A season with its rewards, as the player left it.</summary>
    public static BattlePassEntity CreateBattlePassEntity(
        this BattlePassContext context,
        IBattlePassConfig config
    )
    {
        // Make a season only when its id isn't there yet. A second call would double its rewards,
        // while GetBattlePassById would still return just one of the passes.
        var pass = context.CreateEntity();
        pass.isBattlePass = true;
        pass.AddBattlePassConfig(config);
        pass.AddBattlePassId(config.EventId);
        pass.AddBattlePassFlyingParticleType(new(config.Look.Token));
        // The config and id are set before the saves are read into the pass. The rewards come
        // after it, because ShowAvailable finds their pass by id and counts on getting one.
        BattlePassSaves.Load(pass);
        for (var level = 0; level < config.Levels.Count; level++)
        {
            // Levels count from 0, and a level without a reward on a track gets no entity there.
            Create(level, BattlePassTrackType.Free, config.Levels[level].Free);
            Create(level, BattlePassTrackType.Premium, config.Levels[level].Premium);
        }
        return pass;

        void Create(int level, BattlePassTrackType track, IBattlePassRewardConfiguration? data)
        {
            if (data == null)
                return;
            var reward = context.CreateEntity();
            reward.AddBattlePassId(config.EventId);
            reward.AddBattlePassRewardLevel(level);
            reward.AddBattlePassType(track);
            reward.AddBattlePassRewardData(data);
            // The id, level and track that tell this reward from the others are set before its
            // saved state is looked up.
            reward.AddBattlePassRewardState(BattlePassSaves.LoadState(reward));
            // This needs the state and the data on the entity, and must come before ShowAvailable,
            // which marks the reward by its state. Only the entity changes; nothing is saved here.
            if (IsAnotherPrizeNow(reward))
                reward.ReplaceBattlePassRewardState(RewardState.Claimable);
            BattlePassService.ShowAvailable(reward);
        }
    }

    /// <summary>A later version may give another skin there than the one that was taken.</summary>
    static bool IsAnotherPrizeNow(BattlePassEntity reward) =>
        reward
            is {
                // ClaimReward saves the coins paid in place of a prize. A skin reward claimed for
                // 200 coins therefore stays claimed, while one with 0 saved opens again if its
                // data offers no coins now.
                battlePassRewardState.Value: RewardState.Claimed,
                battlePassRewardData.Value: { CoinsInstead: 0 } and SkinReward
            }
        && BattlePassSaves.LoadCoinsInstead(reward) == 0;

    /// <summary>The player has won tokens: <see cref="TokensFeature"/> puts them into the pass in the same step.</summary>
    /// <param name="multiplier">What the player has multiplied them with; 0 = nothing.</param>
    public static void CreateTokensReceivedEntity(
        this BattlePassContext context,
        IBattlePassConfig config,
        int tokens,
        string source,
        int multiplier
    )
    {
        // An entity of its own carries the win. Tokens and multiplier are stored side by side, not
        // multiplied here, and without reward data it stays out of the reward lookups.
        var received = context.CreateEntity();
        received.AddTokensReceived(tokens, source, multiplier);
        received.AddBattlePassConfig(config);
        received.AddBattlePassId(config.EventId);
    }
}
