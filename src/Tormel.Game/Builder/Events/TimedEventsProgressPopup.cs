using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Events;

/// <summary>The event: what it is, how long it stays, its prizes, and the way there or back.</summary>
[ViewAsset("TimedEventsProgressPopup")]
public sealed class TimedEventsProgressPopup : SimplePopup
{
    const int Columns = 4;

    UiLabel left = null!;
    UiButton enter = null!;

    protected override void Build()
    {
        var shown = TimedEventsService.Config!.GetTimedEvent(
            this.BuilderEntity().visualAsset.Value
        )!;
        left = Kit.Text("", UiLabelStyle.Caption);
        var isThere = TimedEventsService.IsOnEventBoard(Contexts);
        enter = MainAnswer(
            isThere ? Localization.KeyBuilderEventBack : Localization.KeyBuilderEventEnter,
            () =>
            {
                if (isThere)
                    TimedEventsService.GoToWorld(Contexts);
                else
                    TimedEventsService.GoToEvent(Contexts);
            }
        );
        Figure(shown.Emblem, 460);
        Add(
            Kit.Heading(Kit.Title(shown.Name), Kit.Subtitle(shown.Description)),
            Kit.Row(Kit.Icon("clock", 52, Tones.Accent), left),
            Prizes(shown),
            enter
        );
        CloseButton();
    }

    Grid Prizes(TimedEventConfig shown)
    {
        var claimed =
            TimedEventsService.Running(Contexts) == shown
                ? Contexts.brisquell.timedEvent.PointsClaimed
                : 0;
        var grid = new Grid(Columns) { Spacing = 18, RowSpacing = 22 };
        foreach (var prize in shown.Rewards)
            grid.Put(
                new PrizeTile(
                    prize.IconIn(Contexts),
                    "+" + ConversionUtils.ToAA(prize.IntAmount),
                    size: 84
                )
                {
                    Caption = Kit.Grouped(prize.Points),
                    State = claimed >= prize.Points ? PrizeState.Taken : PrizeState.Locked,
                }
            );
        return grid.Wide(784);
    }

    protected override void OnUpdate()
    {
        if (!IsLinked || !TimedEventsService.IsThere(Contexts))
            return;
        var isOpen = TimedEventsService.IsOpen(Contexts);
        var time = TimeText.Countdown(TimedEventsService.TimeLeft(Contexts));
        left.LocalizeTextKey = isOpen
            ? Localization.Current.BuilderEventCloses(time)
            : Localization.Current.BuilderEventOpens(time);
        enter.Active = isOpen;
    }
}
