/*
 * Shows the owed AwayPay and turns it into soft currency when the player collects. Build only
 * reads the record; Pay multiplies it, deletes it and hands out the coins. The record is saved
 * apart from the popup, so closing the popup without paying loses nothing.
 */
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Away;

/// <summary>"While you were away": how long the houses worked, and the coins that they made.</summary>
[ViewAsset("OfflineEarningsPopup")]
public sealed class OfflineEarningsPopup : RewardPopup
{
    protected override void Build()
    {
        var pay = AwayPay.Owed.Value;
        // Full length of the bar and the figure on its right. With a limit of 480, 120 minutes
        // fill a quarter; the cast to float below keeps the division from being cut down to 0.
        var most = Configs.BrisquellOfflineEarning.MaxOfflinePayoutMinutes;
        Figure("builder/home-3", 640);
        Add(
            Kit.Heading(
                Kit.Title(Localization.KeyOfflineEarningsPopupTitle),
                Kit.Subtitle(Localization.KeyOfflineEarningsPopupSubtitle)
            ),
            Kit.Well(
                Kit.Icon("clock", 64, Tones.Accent),
                new Bar(pay.Minutes / (float)most) { From = Tones.Sun, To = Tones.Sun }.Growing(),
                Kit.Text($"{Time(pay.Minutes)} / {Time(most)}", UiLabelStyle.Caption)
            ),
            Pop(
                0.5f,
                Kit.Reward(
                    Kit.Row(
                        Kit.Icon("coin", 88),
                        Kit.Number("+" + ConversionUtils.ToAA(pay.Amount))
                    )
                )
            ),
            CollectMore(2, new("brisquell", "bql_offline_earnings", "")),
            Collect()
        );
    }

    /// <summary>"7h 10m", but "8h".</summary>
    static string Time(int minutes) =>
        TimeText.Units(TimeSpan.FromMinutes(minutes), minutes > 60 && minutes % 60 > 0 ? 2 : 1);

    /// <summary>
    /// Pays the owed coins as often as times says: 150 owed and times 2 give 300.
    /// </summary>
    protected override void Pay(int times)
    {
        var builder = Contexts.brisquell;
        // Whoever leaves the builder in front of it finds it again at the next visit.
        if (!builder.IsPlayed)
            return;
        // Read before the record is deleted, as the amount comes from it. Deleting comes before
        // paying, so the same record can't be paid out by a second call.
        var amount = AwayPay.Owed.Value.Amount * times;
        AwayPay.Owed.Delete();
        builder.ReceiveCurrency(BrisquellCurrencyType.SoftCurrency, "offline_earnings", "", amount);
        builder.AnimateSoftCurrency(amount, new(Card.ScreenRect.Center, 0));
    }
}
