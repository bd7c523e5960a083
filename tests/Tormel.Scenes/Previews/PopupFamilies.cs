using Tormel.Game.Base.Ads;
using Tormel.Game.Base.Ui.Popups;
using Tormel.Game.Features.MainTrack.Ending;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Scenes.Previews;

/// <summary>One popup of each family.</summary>
static class PopupFamilies
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("popups/reward", host => new UiStage(host).Open<Reward>()),
            new("popups/offer", host => new UiStage(host).Open<Offered>()),
            new("popups/fail", host => new UiStage(host).Open<Failed>()),
        ];

    sealed class Reward : RewardPopup
    {
        protected override void Build()
        {
            Figure("chest");
            Add(
                Title("New rank!"),
                Subtitle("You have reached rank 8"),
                Row(Tile("coin", "+60"), Tile("bomb", "+2"), Tile("gem", "+5")),
                Collect(),
                CollectMore(3, new("rank", "rank_up"))
            );
        }

        protected override void Pay(int times) { }
    }

    sealed class Offered : OfferPopup
    {
        protected override void Build() =>
            Offer(
                "mascot",
                "A race!",
                "Be faster than nine others. The first three win a chest.",
                () => { }
            );
    }

    sealed class Failed : FailPopup
    {
        protected override void Build() =>
            Fail(
                "Out of moves",
                "Only 4 blocks were left.",
                restart: () => { },
                revive: () => { },
                "5 more moves",
                new AdCallParameters("level", "moves")
            );
    }
}
