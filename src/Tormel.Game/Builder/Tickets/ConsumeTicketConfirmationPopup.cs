using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Tickets;

/// <summary>A ticket or a short break? Whoever opened it hears the answer.</summary>
[ViewAsset("ConsumeTicketConfirmationPopupView")]
public sealed class ConsumeTicketConfirmationPopup : SimplePopup
{
    /// <summary>Both take presses half a second after it has opened.</summary>
    const float AnswersAt = 0.36f;

    Action<TicketConfirmationPopupCallbackComponent.Result>? answer;

    protected override void Build()
    {
        answer = this.BuilderEntity().ticketConfirmationPopupCallback.Value;
        var tickets = Contexts.brisquell.GetCurrency(BrisquellCurrencyType.Ticket);
        Add(
            Kit.Icon("ticket", 220),
            Kit.Title(Localization.KeyBuilderTicketQuestion),
            Kit.Copy(Localization.Current.BuilderTicketsLeft($"{tickets}")),
            At(
                AnswersAt,
                MainAnswer(Localization.KeyBuilderTicketUse, () =>
                    Say(TicketConfirmationPopupCallbackComponent.Result.TicketSelected)
                )
            ),
            At(
                AnswersAt,
                Answer(Localization.KeyBuilderTicketBreak, () =>
                    Say(TicketConfirmationPopupCallbackComponent.Result.RvSelected)
                )
            )
        );
        CloseButton();
    }

    void Say(TicketConfirmationPopupCallbackComponent.Result result)
    {
        var asked = answer;
        answer = null;
        asked?.Invoke(result);
    }

    /// <summary>Closed without an answer.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        Say(TicketConfirmationPopupCallbackComponent.Result.Dismissed);
        base.OnDestroyed(entity);
    }
}
