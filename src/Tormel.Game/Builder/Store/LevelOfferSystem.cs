using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Tickets;

namespace Tormel.Game.Builder.Store;

/// <summary>
/// Opens offers by themselves when the player has reached their level. Each new level brings one at most, and so does each
/// visit: whoever has come far isn't met by all of them at once.
/// </summary>
sealed class LevelOfferSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.PlayerLevel.Added()
    ),
        IInitializeSystem
{
    /// <summary>The new level is celebrated first.</summary>
    const double Pause = 2.5;

    readonly BrisquellContext builder = contexts.brisquell;
    bool isDue;

    public void Initialize()
    {
        // What tickets are for comes before the offer of more.
        AddOpener(
            () => FreeSkipTicketsPopup.CanOpen(builder),
            () => builder.Open<FreeSkipTicketsPopup>()
        );
        foreach (var offer in StoreOffers.All)
            AddOpener(() => offer.CanOpen, () => offer.Show(builder));
    }

    void AddOpener(Func<bool> canOpen, Action open) =>
        BoardOpeners.Add(
            50,
            () => isDue && canOpen(),
            () =>
            {
                isDue = false;
                open();
            }
        );

    protected override void Trigger() =>
        BrisquellService.Instance.Scope.After(Pause, () => isDue = true, slot: "level offer");
}
