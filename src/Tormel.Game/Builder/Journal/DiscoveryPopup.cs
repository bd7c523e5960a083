using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Journal;

/// <summary>The portrait of something that the player has never had before.</summary>
[ViewAsset("DiscoveryPopup")]
public sealed class DiscoveryPopup : SimplePopup
{
    BoardObjectConfig thing = null!;

    protected override Sound OpeningSound => Sound.None;

    protected override void Build()
    {
        thing = Contexts.brisquell.configMap.BoardObjectConfigs[
            this.BuilderEntity().visualAsset.Value
        ];
        Tracking.Instance.TrackItemDiscovery(thing.Type);
        Figure(thing.Picture, 680);
        Add(
            Kit.Heading(
                Kit.Title(thing.Name),
                Kit.Subtitle(Localization.KeyBrisquellDiscoveryPopupSubtitle)
            )
        );
        if (thing.DiscoveryReward > 0)
        {
            var reward = Kit.Row(
                Kit.Icon("gem", 88),
                Kit.Number("+" + Kit.Grouped(thing.DiscoveryReward))
            );
            Add(Pop(0.5f, Kit.Reward(reward)));
            At(0.8f, () =>
                Contexts.brisquell.AnimateHardCurrency(
                    thing.DiscoveryReward,
                    new(reward.ScreenRect.Center, 0)
                )
            );
        }
        var goOn = MainAnswer(Localization.KeyBrisquellDiscoveryPopupButton, () =>
            Track("continue")
        );
        Add(goOn, Answer(Localization.KeyBrisquellDiscoveryPopupDetailsButton, OpenJournal));
        // The quiet answer leads on, not back.
        WayBack = goOn;
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
    }

    void OpenJournal()
    {
        Track("open_journal");
        Contexts.brisquell.Open<DiscoveryMainScreen>().AddVisualAsset(thing.Type);
    }

    void Track(string result) =>
        Tracking.Instance.TrackPopupFlow(PopupFlowType.Discovery, thing.Id, result);
}
