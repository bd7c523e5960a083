using System.Globalization;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Events;

/// <summary>A prize of the event. It is the player's already: what flies when the popup closes is only its picture.</summary>
[ViewAsset("TimedEventsRewardPopup")]
public sealed class TimedEventsRewardPopup : SimplePopup
{
    const float Wait = 0.25f;

    TimedEventRewardConfig? prize;

    protected override void Build()
    {
        // An event that ends has its prizes still to show.
        var running = TimedEventsService.Running(Contexts);
        prize = running?.Rewards.ElementAtOrDefault(
            int.Parse(this.BuilderEntity().visualAsset.Value, CultureInfo.InvariantCulture)
        );
        if (prize == null)
        {
            Close();
            return;
        }
        Figure(running!.Emblem, 460);
        Add(
            Kit.Heading(
                Kit.Title(Localization.KeyBuilderEventPrize),
                Kit.Subtitle(Localization.Current.BuilderEventPoints(Kit.Grouped(prize.Points)))
            ),
            Pop(
                0.3f,
                Kit.Reward(
                    Kit.Row(
                        Kit.Icon(prize.IconIn(Contexts), 120),
                        Kit.Number("+" + ConversionUtils.ToAA(prize.IntAmount))
                    )
                )
            ),
            MainAnswer(Localization.KeyAnswerCollect)
        );
    }

    public override void OnDestroyed(GameEntity entity)
    {
        if (prize is { } won && Contexts.brisquell.IsPlayed)
            BrisquellService.Instance.Scope.After(
                Wait,
                () =>
                    Contexts.brisquell.AnimateCurrency(
                        won.Type,
                        won.IntAmount,
                        new(Screen.ColumnWidth / 2, Screen.ColumnHeight / 2, 0)
                    ),
                unscaled: true
            );
        base.OnDestroyed(entity);
    }
}
