/*
 * Fills a simple popup with a clock emblem, a title, a line of advice and one OK answer, handed
 * over in that order.
 */
using Tormel.Game.Ui.Popups;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Ui.ServicePopups;

/// <summary>There is no break to watch just now.</summary>
[ViewAsset("NoAdsPopup")]
public sealed class NoAdsAvailablePopupView : SimplePopup
{
    protected override void Build() =>
        Add(
            Emblem("clock"),
            Title("No break right now"),
            Copy("Please try again in a little while."),
            MainAnswer("OK")
        );
}
