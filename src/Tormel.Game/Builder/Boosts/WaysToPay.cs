using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Store;
using Tormel.Game.Builder.Tickets;

namespace Tormel.Game.Builder.Boosts;

/// <summary>How the player pays for help: with a short break, a ticket in its place, or gems. Each button takes once.</summary>
sealed class WaysToPay
{
    /// <summary>Offers open by themselves: a tap that was meant for the board buys nothing.</summary>
    const double Guard = 0.5;

    readonly double shown = Host.Current.Clock.UnscaledTime;
    bool isTaken;

    public required AdCallParameters Break { get; init; }

    /// <summary>What is paid for, in the event log.</summary>
    public required string Details { get; init; }
    public string Source { get; init; } = "popup_activate_workers";

    /// <summary>In gems.</summary>
    public required int Price { get; init; }

    /// <summary>On the main button.</summary>
    public required string Call { get; init; }

    /// <summary>Hands it over. It hears how it was paid: "watch_rv", "use_ticket", "purchase" or "free_click".</summary>
    public required Action<string> Grant { get; init; }

    /// <summary>The player has gone to where there are more gems.</summary>
    public required Action Left { get; init; }

    static BrisquellContext Builder => Contexts.sharedInstance.brisquell;

    public UiButton ForNothing() => Make(UiButtonStyle.Sun, () => Take("free_click"), Word());

    public UiButton ForBreak()
    {
        UiButton button = null!;
        button = Make(
            UiButtonStyle.Sun,
            () => RewardOffer.Ask(button, Break, () => Take("watch_rv")),
            Kit.Icon("video", 84),
            Word()
        );
        return button;
    }

    public UiButton ForTicket(bool isMain = true) =>
        Make(
            isMain ? UiButtonStyle.Sun : UiButtonStyle.Light,
            PayTicket,
            Kit.Icon("ticket", 84),
            isMain ? Word() : Kit.Number("1"),
            Kit.Caption(
                Localization.Current.BuilderTicketsLeft(
                    $"{Builder.GetCurrency(BrisquellCurrencyType.Ticket)}"
                )
            )
        );

    public UiButton ForGems() =>
        Make(UiButtonStyle.Light, PayGems, Kit.Icon("gem", 76), Kit.Number(Kit.Grouped(Price)));

    UiLabel Word() => Kit.Text(Call, new(64, FontWeight.Black, Tones.Ink));

    UiButton Make(UiButtonStyle style, Action click, params ReadOnlySpan<Element> face) =>
        Kit.Button(
                () =>
                {
                    if (!isTaken && Host.Current.Clock.UnscaledTime - shown > Guard)
                        click();
                },
                style,
                face
            )
            .Sized(720, style == UiButtonStyle.Sun ? 172 : 140);

    void Take(string how)
    {
        if (isTaken)
            return;
        isTaken = true;
        Grant(how);
    }

    void PayTicket()
    {
        if (TicketService.TryUse(Source, Details))
            Take("use_ticket");
    }

    void PayGems()
    {
        if (Builder.SpendCurrency(BrisquellCurrencyType.HardCurrency, Source, Details, Price))
        {
            Take("purchase");
            return;
        }
        StoreNavigation.Open(Contexts.sharedInstance, StoreUiTab.Offers);
        Left();
    }
}
