/*
 * Shows the coins, and perhaps lives, of collected golden blocks and pays them once the player has
 * decided on a factor. Build reads the amounts from the popup's entity, where the collecting code
 * put them, and hands the plain sum to AddMultiplier. Pay gets the factor, 1 meaning no
 * multiplication, settles the debt noted in Grants, pays coins and lives and reports both. While
 * the popup is open its entity keeps the level from completing.
 */
using Tormel.Game.Features.Progression.Lives;
using Tormel.Game.Features.SpecialBlocks.CoinMultiplier;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

/// <summary>What was in a golden block. The level can't end while the player decides.</summary>
[ViewAsset("GoldenBlockInteractiveCoinMultiplier")]
[ViewAsset("GoldenBlockICMWithLives")]
public sealed class GoldenBlockPopup : RewardPopup
{
    /// <summary>
    /// Half of the key of a debt: Owe and Take must name the same source and creation index.
    /// </summary>
    internal const string Source = "golden_block";

    /// <summary>
    /// The sum before it is multiplied, kept from Build until Pay.
    /// </summary>
    int coins;
    /// <summary>
    /// Kept so that ShowMultiplied can swap its content for the new sum.
    /// </summary>
    Row amount = null!;

    /// <summary>Golden blocks hold lives, too, where the main track has them.</summary>
    GoldenBlockWithLifePopupComponent? Lives =>
        LinkedEntity.hasGoldenBlockWithLifePopup ? LinkedEntity.goldenBlockWithLifePopup : null;

    protected override float SecondsToSee => 1.5f;

    protected override void Build()
    {
        LinkedEntity.isLevelCompleteBlocker = true;
        // Without these components the popup shows 0 coins from one block.
        coins = LinkedEntity.hasInteractiveCoinMultiplierCoinReward
            ? LinkedEntity.interactiveCoinMultiplierCoinReward.Value
            : 0;
        var count = LinkedEntity.hasCurrencyRewardSourceCount
            ? LinkedEntity.currencyRewardSourceCount.Value
            : 1;
        ShowCoins();
        amount = Row(Found(1));
        Add(
            Title(Localization.KeyGoldenBlockTitle),
            Subtitle(
                count > 1
                    ? Localization.Current.GoldenBlockFoundMany($"{count}")
                    : Localization.KeyGoldenBlockFoundOne
            ),
            Pop(0.4f, amount)
        );
        var lives = Lives;
        if (lives != null)
            Add(Pop(0.6f, Tile("heart", $"+{lives.LifeRewardAmount}")));
        AddMultiplier(
            coins,
            new("coin_multiplier", CoinMultiplierTracking.Place, Source),
            besides: lives is { IncludeLifeToMultiplier: true }
                ? ("heart", lives.LifeRewardAmount)
                : null,
            refuseAfter: Configs.GoldenBlock.GoldenBlockDelayToShowCancelButtonInSeconds,
            mayShowAdvert: Contexts.game.hasCurrentLevel
                && LevelService.CurrentLevel + 1
                    >= Configs.GoldenBlock.MinGoldenBlockInterstitialLevel
        );
    }

    Row Found(int times) => Coins(coins * times, isGain: true, size: 110);

    protected override void Pay(int times)
    {
        // The debt is struck off together with the payment; if it stayed, the same coins would
        // still be noted as owed.
        Grants.Take(Source, LinkedEntity.creationIndex);
        var tracking = Tracking.Instance;
        // Read before the coins are added, as the new balance is worked out below: 100 with 20
        // coins times 3 is reported as 60 received and a balance of 160.
        var balance = CurrencyService.GetGoldCurrencyBalance();
        Contexts.game.CollectCurrencyAt(
            CurrencyService.GoldCurrencyId,
            Card.ScreenRect.Center,
            coins * times
        );
        tracking.TrackCoins(coins * times, balance + coins * times, times, Source);
        if (Lives is { } lives)
            Pay(lives, times);
        if (times > 1)
            ShowMultiplied(times);
        tracking.TrackCoinMultiplierEnd(Source, times, besides: Lives == null ? "" : "Lives");
    }

    void ShowMultiplied(int times)
    {
        // The children are copied first, since destroying one may change the list.
        foreach (var old in amount.Children.ToArray())
            old.Destroy();
        amount.Put(Found(times));
        Timeline.In(Scope).Then(Tweens.PunchScale(amount, new(0.1f, 0.1f, 0), 0.5f, 7)).Unscaled =
            true;
    }

    /// <summary>Never more than there is room for.</summary>
    void Pay(GoldenBlockWithLifePopupComponent lives, int times)
    {
        var left = LivesFeatureService.GetLives(lives.LifeCategoryId);
        // With room for 5 lives, 4 left and 1 times 3 to give, the gain is 1. At the maximum or
        // above it is 0.
        var gain = Math.Clamp(
            Configs.LivesOnMainTrack.MaxLives - left,
            0,
            lives.LifeRewardAmount * times
        );
        // What was owed is the amount before the factor, as noted when the popup was made, and not
        // the gain.
        LivesOnMainTrackService.Pay(gain, owed: lives.LifeRewardAmount);
        Tracking.Instance.TrackCoins(gain, left, times, Source, currencyType: "Lives");
    }
}
