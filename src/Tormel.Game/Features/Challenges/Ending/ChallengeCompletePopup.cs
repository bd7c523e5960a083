/*
 * Shows the coins owed for a won challenge and pays them in one of two ways. If coins are owed and
 * the multiplier is available, it replaces both the usual way on and the timed payment. Otherwise
 * the coins are paid once, by themselves, shortly after they appear. Going on leaves the running
 * challenge.
 */
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Progression.Goals;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Challenges.Ending;

/// <summary>A challenge is won: its coins, and back to the list.</summary>
[ViewAsset("Tormel ChallengeCompletePopup")]
public sealed class ChallengeCompletePopup : LevelCompletePopup
{
    const float RewardTime = 0.7f;

    int coins;
    Element reward = null!;

    bool CanMultiply => coins > 0 && Contexts.game.isInteractiveCoinMultiplierAvailable;

    protected override AdCallParameters Place =>
        new("challenge", ChallengeTrackingExtension.Complete);

    /// <summary>
    /// The figure shrinks to make room; with both the goals open and a multiplier, the goals decide
    /// and it is 370.
    /// </summary>
    protected override float FigureSize =>
        GoalsPanel.IsOpen ? 370
        : CanMultiply ? 480
        : base.FigureSize;

    protected override string Subline => Localization.KeyChallengeCompletePopupDescription;

    protected override bool IsNewWork => ChallengeReward.IsFull;

    protected override void Build()
    {
        // Set before the base class builds, since the overrides below read it: at 0 they leave out
        // the reward and its payment.
        coins = ChallengeReward.Owed;
        base.Build();
    }

    protected override void AddRewards()
    {
        if (coins > 0)
            AddReward();
        AddGoals();
    }

    void AddReward()
    {
        ShowCoins();
        reward = Coins(coins, isGain: true);
        Add(Pop(RewardTime, Reward(reward)));
        // Falls at 1.1, when the coins have been in view for a moment.
        if (!CanMultiply)
            At(RewardTime + 0.4f, () => PayOnce(1));
    }

    protected override void AddWayOn()
    {
        if (CanMultiply)
            AddMultiplier(coins, new("coin_multiplier", "Challenge_coin_multiplier", Kind), 1);
        else
            base.AddWayOn();
    }

    /// <summary>What the event log calls it.</summary>
    static string Kind =>
        ChallengesService.CurrentType switch
        {
            ChallengeType.Time => "time",
            ChallengeType.Moves => "moves",
            ChallengeType.Memory => "memory",
            _ => "",
        };

    protected override void Pay(int times)
    {
        // The reward element is made only when coins are owed, so this check also keeps a null
        // from being read.
        if (coins > 0)
            ChallengeReward.Pay(reward.ScreenRect.Center, times);
    }

    protected override void GoOn() => RunningChallenge.Leave();
}
