using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Boosts;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Store;
using Tormel.Game.Builder.Tickets;

namespace Tormel.Game.Builder.Stamina;

/// <summary>Stamina for a short break or a ticket, or for gems. More than the tank holds can be had so.</summary>
[ViewAsset("StaminaRefillPopup")]
public sealed class StaminaRefillPopup : SimplePopup
{
    UiLabel next = null!;

    static int Amount => Configs.Brisquell.StaminaPerVideo;

    protected override void Build()
    {
        next = Kit.Text("", UiLabelStyle.Caption);
        var have = Contexts.brisquell.GetCurrency(BrisquellCurrencyType.Stamina);
        var most = Configs.Brisquell.MaxStaminaAmount;
        Add(
            Kit.Icon("bolt", 230),
            Kit.Title(Localization.KeyBuilderStaminaTitle),
            Kit.Well(
                new Bar((float)have / most) { From = Tones.Azure }.Growing(),
                Kit.Text($"{have} / {most}", UiLabelStyle.SmallNumber)
            ),
            next
        );
        var ways = new WaysToPay
        {
            Break = new("brisquell", "bql_stamina_refill", ""),
            Source = "stamina_refill",
            Details = "",
            Price = Configs.Brisquell.StaminaHardCurrencyCost,
            Call = $"+{Amount}",
            Grant = Refill,
            Left = WaitForStore,
        };
        Put(ways.ForBreak());
        Put(TicketService.HasAny ? ways.ForTicket(isMain: false) : ways.ForGems());
        CloseButton();

        void Put(UiButton button)
        {
            button.IsEnabled = have < most;
            button.WhyNot = static () => Localization.KeyBuilderStaminaFull;
            Add(button);
        }
    }

    /// <summary>Whoever has bought gems comes back to the question.</summary>
    void WaitForStore()
    {
        Close();
        ComeBack(Contexts).FireAndForget();
    }

    static async Task ComeBack(Contexts contexts)
    {
        // By its name: the store has been asked for, but isn't there yet.
        await BrisquellService.Instance.Scope.Until(static () =>
            !ModalService.Instance.HasModal(ViewAssets.NameOf<StoreMainScreen>())
        );
        if (contexts.brisquell is { hasLoadedBoard: true, loadedBoard.IsEvent: true })
            contexts.brisquell.Open<StaminaRefillPopup>();
    }

    void Refill(string how)
    {
        Contexts.brisquell.Hand(
            BrisquellCurrencyType.Stamina,
            "stamina_refill",
            how == "purchase" ? "hard_currency" : "rewarded",
            Amount
        );
        Close();
    }

    protected override void OnUpdate()
    {
        if (IsLinked && Contexts.brisquell.hasStaminaTimer)
            next.LocalizeTextKey = Localization.Current.BuilderStaminaNext(
                TimeText.Countdown(TimeSpan.FromSeconds(Contexts.brisquell.staminaTimer.Value))
            );
    }
}
