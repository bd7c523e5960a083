/*
 * Shows the building that was just filled with the coins owed for it, and pays them out. The debt
 * is made when the building fills, before this popup opens, so Build only reads it and Pay takes
 * it. Pay then raises the flag on which the screen beneath goes on.
 */
using Tormel.Game.Features.SpecialBlocks.CoinMultiplier;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>A building has all its colours: here are the coins for it. Whoever never sees this gets them at the next start.</summary>
[ViewAsset("ObjectFillCompletePopupView")]
public sealed class PaintballsObjectFilledOverlay : RewardPopup
{
    const string Advert = "building_meta_coin_mulitplier";

    /// <summary>Counted from 1 in its world.</summary>
    int building;

    protected override void Build()
    {
        var game = Contexts.game;
        LinkedEntity.isLevelCompleteBlocker = true;
        // The index has already moved on to the next building, so it is the number, counted from
        // 1, of the one just filled: after the third it is 3, and the model is entry 2.
        building = game.paintballsCurrentItemIndex.Value;
        var filled = game.CurrentBuildings()[Math.Max(0, building - 1)];
        var coins = Grants.Owed(PaintballsExtensions.Place);
        Celebrate();
        Figure(filled.Model, 840);
        ShowCoins();
        Add(
            Heading(
                At(TitleTime, Title(Localization.KeyPaintballsFilledTitle)),
                At(
                    SublineTime,
                    Subtitle(
                        Localization.Current.PaintballsFilledCopy(
                            $"{building}",
                            $"{game.CurrentBuildings().Count}"
                        )
                    )
                )
            ),
            Pop(0.6f, Coins(coins, isGain: true, size: 110))
        );
        AddMultiplier(coins, new("coin_multiplier", Advert, ""));
    }

    /// <summary>
    /// Each owed prize is multiplied by times: 50 coins with 3 pay 150.
    /// </summary>
    protected override void Pay(int times)
    {
        var from = Card.ScreenRect.Center;
        foreach (var prize in Grants.Take(PaintballsExtensions.Place))
            CurrencyService.Pay(prize.Coins * times, $"item_{building}", from);
        Tracking.Instance.TrackCoinMultiplierEnd(
            "paintballs_object_filled",
            times,
            stage: (PaintballsExtensions.Place, building)
        );
        // Comes after the coins were taken, because the screen answers by looking whether some are
        // still owed.
        Contexts.game.isPaintballInteractiveCoinMultiplierPopupClosed = true;
    }
}
