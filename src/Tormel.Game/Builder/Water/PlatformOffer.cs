/*
 * Shows the price of a platform over its water tile and opens when that tile is activated. Build
 * lays out the label and the button; Refresh greys the button while the player can't pay.
 */
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Water;

/// <summary>What a raft or pier costs. A press on the water opens it.</summary>
sealed class PlatformOffer() : BoardPanel("platform offer"), IActivatedTileObjectListener
{
    UiButton buy = null!;

    protected override float Elevation => 0.3f;

    protected override void Build()
    {
        Scope.Listen<IActivatedTileObjectListener>(this, Thing);
        var cost = Thing.upgradeCost;
        // A press only flags the tile with a build request; nothing is paid or built here.
        buy = Kit.Button(
            () => Thing.isRequestPlatformBuild = true,
            UiButtonStyle.Mint,
            Kit.Icon(Contexts.brisquell.GetCurrencyConfig(cost.Type).Icon ?? "coin", 56),
            Kit.Text(ConversionUtils.ToAA(cost.Value), new(48, FontWeight.Black, Tones.Ink))
        );
        Put(
            Kit.Text(Localization.KeyBuilderPlatformBuild, UiLabelStyle.Small, TextAlign.Center),
            buy.Sized(250, 104)
        );
    }

    protected override void Refresh()
    {
        // The cost can be gone while the panel still stands; the button then keeps its last state.
        if (Thing.hasUpgradeCost)
            buy.IsEnabled = Contexts.brisquell.CanAfford(
                Thing.upgradeCost.Type,
                Thing.upgradeCost.Value
            );
    }

    public void OnActivatedTileObject(BrisquellEntity entity)
    {
        Sounds.Play(Configs.BrisquellEffects.PlatformTapAudio);
        Open();
    }
}
