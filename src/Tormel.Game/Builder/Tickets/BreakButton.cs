using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Tickets;

/// <summary>Pays with a short break; who has tickets may choose one instead.</summary>
sealed class BreakButton : UiButton
{
    readonly string adLocation;
    readonly Action paid;

    /// <param name="text">Beside the sign for a break.</param>
    public BreakButton(string adLocation, Action paid, string text = "")
        : base(
            Kit.Icon("video", 76),
            Kit.Text(text, new(60, FontWeight.Black, Tones.Ink)).Shown(text.Length > 0)
        )
    {
        (this.adLocation, this.paid) = (adLocation, paid);
        Style = UiButtonStyle.Mint;
        AddClickListener(_ => Ask());
    }

    void Ask()
    {
        if (!TicketService.HasAny)
        {
            WatchBreak();
            return;
        }
        Contexts
            .sharedInstance.brisquell.Open<ConsumeTicketConfirmationPopup>()
            .AddTicketConfirmationPopupCallback(choice =>
            {
                if (choice == TicketConfirmationPopupCallbackComponent.Result.RvSelected)
                    WatchBreak();
                else if (
                    choice == TicketConfirmationPopupCallbackComponent.Result.TicketSelected
                    && TicketService.TryUse("items_chest", "items_chest")
                )
                    paid();
            });
    }

    void WatchBreak() =>
        RewardOffer.Ask(this, new AdCallParameters("brisquell", adLocation, ""), paid);
}
