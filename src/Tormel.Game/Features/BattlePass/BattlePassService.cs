using Tormel.Game.Features.BattlePass.Booster;
using Tormel.Game.Features.BattlePass.Popups;
using Tormel.Game.Features.BattlePass.Rewards;
using Tormel.Game.Features.BattlePass.Screens;
using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass;

/// <summary>Opens the screens of a season, tells how long it lasts, and hands over its rewards.</summary>
public static class BattlePassService
{
    static GameContext Game => Contexts.sharedInstance.game;

    static BattlePassContext Passes => Contexts.sharedInstance.battlePass;

    static Clock Clock => Host.Current.Clock;

    /// <summary>The season that is on.</summary>
    public static BattlePassEntity? Current => Passes.GetFirstActiveBattlePass();

    /// <summary>The season that a screen or popup is about: the one that is on, unless it was opened for another.</summary>
    /// <exception cref="InvalidOperationException">There is none. Only the view closes for it.</exception>
    internal static BattlePassEntity Of(GameEntity view) =>
        (view.hasBattlePassBridge ? view.battlePassBridge.Value : Current)
        ?? throw new InvalidOperationException($"{view.asset.Value}: No BattlePass info found.");

    public static BattlePassEntity? GetBattlePassFromRewardEntity(BattlePassEntity reward) =>
        Passes.GetBattlePassById(reward.battlePassId.Value);

    /// <summary>What the season's button does: the first time it explains the season.</summary>
    public static void Open(BattlePassEntity pass)
    {
        if (pass.isBattlePassScreenSeen)
            ShowMainScreen(pass, "open_button");
        else
            ShowIntroPopup(pass);
    }

    public static void ShowIntroPopup(BattlePassEntity pass) =>
        Game.Open<BattlePassIntroPopup>().AddBattlePassBridge(pass);

    /// <param name="location">What led there, for the event log.</param>
    /// <returns>False when it is open already.</returns>
    public static bool ShowMainScreen(BattlePassEntity pass, string location)
    {
        if (IsMainScreenOpen)
            return false;
        Game.Open<BattlePassMainScreenView>().AddBattlePassBridge(pass);
        Tracking.Instance.TrackBattlePassRewardsScreenView(location);
        return true;
    }

    public static bool IsMainScreenOpen =>
        ModalService.Instance.HasModal<BattlePassMainScreenView>();

    /// <summary>How long a season would last for a player who began it now.</summary>
    public static TimeSpan GetDuration(BattlePassEntity pass)
    {
        var config = pass.battlePassConfig.Value;
        if (config.ActiveUntilEndDate)
        {
            if (config.End is { } end)
                return Clock.ToUtc(end) - Clock.UtcNow;
            Log.Error("Can't parse EndDate");
        }
        return TimeSpan.FromSeconds(config.DurationSeconds);
    }

    /// <summary>Each token of the season counts more for a while.</summary>
    public static void GiveBooster(BattlePassEntity pass) => TokensBooster.Grant(pass);

    /// <summary>The player takes a reward. It is handed over and marked in one step, and so in one save.</summary>
    /// <returns>False when there was nothing to take.</returns>
    public static bool ClaimReward(GrantBattlePassRewardRequest request)
    {
        var reward = request.RewardEntity;
        if (reward.battlePassRewardState.Value != RewardState.Claimable)
            return false;
        var data = reward.battlePassRewardData.Value;
        BattlePassSaves.SaveCoinsInstead(reward, data.CoinsInstead);
        data.Grant(request);
        SetState(reward, RewardState.Claimed);
        Tracking.Instance.TrackBattlePassRewardCollect(request.Season, reward);
        var pass = GetBattlePassFromRewardEntity(reward)!;
        if (
            Passes
                .GetBattlePassRewards(reward.battlePassId.Value)
                .All(static other => other.battlePassRewardState.Value == RewardState.Claimed)
        )
            pass.areBattlePassAllRewardsClaimed = true;
        pass.Save();
        return true;
    }

    /// <summary>What the player will get, or has got.</summary>
    public static RewardFace FaceOf(BattlePassEntity reward)
    {
        var data = reward.battlePassRewardData.Value;
        var coins =
            reward.battlePassRewardState.Value == RewardState.Claimed
                ? BattlePassSaves.LoadCoinsInstead(reward)
                : data.CoinsInstead;
        return coins > 0 ? RewardFace.Coins(coins) : data.Face;
    }

    /// <summary>What the player has reached can be taken.</summary>
    internal static void UnlockRewards(BattlePassEntity pass)
    {
        foreach (var reward in Passes.GetBattlePassRewards(pass.battlePassId.Value).ToArray())
            if (
                reward.battlePassRewardLevel.Value < pass.battlePassLevel.Value
                && reward.battlePassRewardState.Value == RewardState.Locked
            )
                SetState(reward, RewardState.Claimable);
    }

    static void SetState(BattlePassEntity reward, RewardState state)
    {
        reward.ReplaceBattlePassRewardState(state);
        BattlePassSaves.SaveState(reward);
        ShowAvailable(reward);
    }

    /// <summary>A finger points at the very first one as long as it waits, and lets a new player look around before.</summary>
    internal static void ShowAvailable(BattlePassEntity reward)
    {
        var isOpen = reward.battlePassRewardState.Value == RewardState.Claimable;
        reward.isBattlePassRewardAvailable = isOpen;
        var pass = GetBattlePassFromRewardEntity(reward)!;
        reward.isBattlePassTutorialTarget =
            isOpen
            && reward.battlePassRewardLevel.Value == 0
            && reward.battlePassType.Value == BattlePassTrackType.Free
            && pass.battlePassConfig.Value.TutorialEnabled;
        if (reward.isBattlePassTutorialTarget && !pass.isBattlePassScreenSeen)
            reward.ReplaceBattlePassTutorialTargetDelay(1.6f);
    }
}
