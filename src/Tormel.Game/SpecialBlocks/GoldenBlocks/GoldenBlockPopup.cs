using Tormel.Game.Progression.Lives;
using Tormel.Game.SpecialBlocks.CoinMultiplier;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.SpecialBlocks.GoldenBlocks;

/// <summary>What was in a golden block. The level can't end while the player decides.</summary>
[ViewAsset("GoldenBlockInteractiveCoinMultiplier")]
[ViewAsset("GoldenBlockICMWithLives")]
public sealed class GoldenBlockPopup : RewardPopup
{
    internal const string Source = "golden_block";

    int coins;

    /// <summary>Golden blocks hold lives, too, where the main track has them.</summary>
    GoldenBlockWithLifePopupComponent? Lives =>
        LinkedEntity.hasGoldenBlockWithLifePopup ? LinkedEntity.goldenBlockWithLifePopup : null;

    protected override void Build()
    {
        LinkedEntity.isLevelCompleteBlocker = true;
        coins = LinkedEntity.hasInteractiveCoinMultiplierCoinReward
            ? LinkedEntity.interactiveCoinMultiplierCoinReward.Value
            : 0;
        var count = LinkedEntity.hasCurrencyRewardSourceCount
            ? LinkedEntity.currencyRewardSourceCount.Value
            : 1;
        ShowCoins();
        Add(
            Title(Localization.KeyGoldenBlockTitle),
            Subtitle(
                count > 1
                    ? Localization.Current.GoldenBlockFoundMany($"{count}")
                    : Localization.KeyGoldenBlockFoundOne
            ),
            Pop(0.4f, Coins(coins, isGain: true, size: 110))
        );
        if (Lives is { } lives)
            Add(Pop(0.6f, Tile("heart", $"+{lives.LifeRewardAmount}")));
        AddMultiplier(coins, new("coin_multiplier", CoinMultiplierTracking.Place, Source));
    }

    protected override void Pay(int times)
    {
        Grants.Take(Source, LinkedEntity.creationIndex);
        var tracking = Tracking.Instance;
        var balance = CurrencyService.GetGoldCurrencyBalance();
        Contexts.game.CollectCurrencyAt(
            CurrencyService.GoldCurrencyId,
            Card.ScreenRect.Center,
            coins * times
        );
        tracking.TrackCoins(coins * times, balance + coins * times, times, Source);
        if (Lives is { LifeRewardAmount: var hearts } lives)
            LivesOnMainTrackService.Pay(
                hearts * (lives.IncludeLifeToMultiplier ? times : 1),
                owed: hearts
            );
        tracking.TrackCoinMultiplierEnd(Source, times, besides: Lives == null ? "" : "Lives");
    }
}
