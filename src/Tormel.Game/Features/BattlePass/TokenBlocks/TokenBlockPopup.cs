/*
 * Shows the coins and tokens found in collected token blocks and pays them out. Build copies both
 * amounts from components into fields and lays out the card; Pay works from those copies,
 * multiplied by times. TokenBlocksFeature sets up the linked entity beforehand and records the
 * debts that Pay clears.
 */
using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.BattlePass.Tokens;
using Tormel.Game.Features.SpecialBlocks.CoinMultiplier;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.BattlePass.TokenBlocks;

/// <summary>Tokens and coins that were in a block. The level can't end while the player decides.</summary>
public sealed class TokenBlockPopup : RewardPopup
{
    internal const string Source = "token_block";
    internal const string TokenSource = "Normal_Block_coin_multiplier";

    BattlePassEntity pass = null!;
    int coins;
    int tokens;

    protected override void Build()
    {
        LinkedEntity.isLevelCompleteBlocker = true;
        pass = BattlePassService.Of(LinkedEntity);
        coins = LinkedEntity.interactiveCoinMultiplierCoinReward.Value;
        tokens = Contexts.game.tokensForSpecialBlock.Value;
        var look = pass.battlePassConfig.Value.Look;
        var count = LinkedEntity.currencyRewardSourceCount.Value;
        ShowCoins();
        Add(
            Title(look.Title),
            Subtitle(
                count > 1 ? Localization.Current.BattlePassTokensFoundMany($"{count}")
                : ProgressiveService.IsProgressiveEnabled ? Localization.KeyGoldenBlockFoundOne
                : Localization.KeyBattlePassTokensFoundOne
            ),
            Row(Pop(0.4f, Tile("coin", $"+{coins}")), Pop(0.6f, Tile(look.Token, $"+{tokens}")))
        );
        AddMultiplier(
            coins,
            new("coin_multiplier", CoinMultiplierTracking.Place, Source),
            besides: (look.Token, tokens)
        );
    }

    protected override void Pay(int times)
    {
        // Looked up by the same source and creationIndex under which TokenBlocksFeature.Reward
        // recorded the coins. With both debts cleared here, the next start doesn't pay them again.
        Grants.Take(Source, LinkedEntity.creationIndex);
        BlockTokens.Settle();
        // Worked out before the coins are collected, because it adds them itself: 100 gold and 20
        // coins taken 3 times give 160.
        var balance = CurrencyService.GetGoldCurrencyBalance() + coins * times;
        Contexts.game.CollectCurrencyAt(
            CurrencyService.GoldCurrencyId,
            Card.ScreenRect.Center,
            coins * times
        );
        Tracking.Instance.TrackCoins(coins * times, balance, times, Source);
        var season = pass.battlePassConfig.Value;
        // Carries the multiplied tokens; the last argument only tells by how much, with 0 for a
        // plain payout. TokensFeature puts them into the pass.
        Contexts.battlePass.CreateTokensReceivedEntity(
            season,
            tokens * times,
            TokenSource,
            times > 1 ? times : 0
        );
        if (Contexts.game.hasTokensForSpecialBlock)
            Contexts.game.RemoveTokensForSpecialBlock();
        Tracking.Instance.TrackCoinMultiplierEnd(
            season.EventId,
            times,
            besides: BattlePassTrackingExtensions.TokenOf(season)
        );
    }
}
